namespace Kroxy.LiveEvents;

/// <summary>The place of the birthday cake, which comes when the services name the year that this game celebrates.</summary>
public sealed class AnniversaryManager : KroxyParkCellObject
{
    public string _RemoteSettingKey = "";
    public CurrencyVariable _XPNo = null!;
    public int _MinXPToUnlock = 9, _AnniversaryYear = 2;

    /// <summary>Where the cake's template lies.</summary>
    public string _AssetPath = "";

    /// <summary>The player has seen it come up, and finds it there again after every trip.</summary>
    static bool m_bHasRisen;

    /// <summary>As the services say; 0 if they do not.</summary>
    public int AnniversaryYear { get; private set; }

    public bool IsCollected => SaveGame.File._AnniversaryCollected >= AnniversaryYear;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        if (_XPNo.RealValue < _MinXPToUnlock) return;
        AnniversaryYear = RemoteSettings.GetInt(_RemoteSettingKey);
        if (AnniversaryYear != _AnniversaryYear) return;
        if (IsCollected || m_bHasRisen) MakeCake()?.SetAninversaryActive();
        else KroxyParkManager.EventIntroCompleted.Listen(this, _ => Rise());
    }

    void Rise()
    {
        m_bHasRisen = true;
        MakeCake()?.PlayIntro();
    }

    SpecialEventAnniversaryPlayer? MakeCake()
    {
        var cake = Resources.Load<Template<SpecialEventAnniversaryPlayer>>(_AssetPath)?.Instantiate(Object);
        cake?.Init(this);
        return cake;
    }
}
