namespace Kroxy.Visitors;

/// <summary>A timed event of the park: somebody to find, or a small game to play.</summary>
public class ZooEventsSO : Asset
{
    public enum eEventType
    {
        FindVIP, FindDinoVisitor, FindDinoEscaped, CageFightWithVIP, VisitorInCage, FindDinoHiding, Minigame,
    }

    public QelEvent<ZooEventsSO> EventActivated, EventDeactivated;

    public eEventType _Type;
    public int _UnlockXP;

    /// <summary>Whether the event comes only to a player who cannot pay for any dig.</summary>
    public bool _LowCoins;

    /// <summary>Whether the event comes only while the bank is filled to the share below at most.</summary>
    public bool _LowBank;

    public float _LowBankValue;

    [LocalizationID] public string _Description = "";

    /// <summary>For each like.</summary>
    public int _CoinReward;

    /// <summary>More coins, as a share of what a full till holds: so a prize of skill grows with the park.</summary>
    public float _TillShare;

    public CurrencyVariable _LikesNo = null!;
    public string _IconResourcePath = "";

    /// <summary>Empty for an event that is played in the park.</summary>
    public string _MinigameScene = "";

    /// <summary>Whom to look for.</summary>
    public Sprite? _TargetIcon;

    /// <summary>What the last <see cref="Init"/> found.</summary>
    public bool CanBeActivated { get; private set; }

    public bool IsActive { get; private set; }
    public Sprite? Icon => ResourcesExtension.LoadSprite(_IconResourcePath);
    public bool HasMinigame => !string.IsNullOrEmpty(_MinigameScene);
    public int CoinsReward => _CoinReward * _LikesNo.RealValue
        + (_TillShare > 0 ? Maths.Ceiling(_TillShare * TicketIncome.FullTill()) : 0);

    protected static KroxyHumanManager Crowd => KroxyHumanManager.singleton;

    public void Init(KroxyParkManager park) =>
        CanBeActivated = CheckCanBeActivated(park) && CheckCanBeActivatedSelectedType(park);

    public bool CheckCanBeActivated(KroxyParkManager park) =>
        park._XPNo.RealValue >= _UnlockXP
        && !(_LowCoins && park.CanAffordToDig())
        && (!_LowBank || Maths.InverseLerp(0, park._CoinsNo.MaxValue, park._CoinsNo.RealValue) <= _LowBankValue);

    public virtual bool CheckCanBeActivatedSelectedType(KroxyParkManager park) => true;

    /// <summary>The event stays inactive if the park has nobody to play its part.</summary>
    public void Activate(KroxyParkManager park)
    {
        if (!IsActive && Start()) Begin();
    }

    /// <summary>Sets up again what was going on before the park was loaded, if that can still be done.</summary>
    public void Reactivate(KroxyParkManager park)
    {
        if (!IsActive && Restore()) Begin();
    }

    public void Deactivate()
    {
        if (!IsActive) return;
        IsActive = false;
        EventDeactivated.FastInvoke(this);
    }

    protected virtual bool Start() => true;
    protected virtual bool Restore() => false;

    void Begin()
    {
        IsActive = true;
        EventActivated.FastInvoke(this);
    }
}

/// <summary>A famous guest strolls among the visitors.</summary>
public sealed class ZooEventsSO_VIP : ZooEventsSO
{
    protected override bool Start() => Crowd.StartEventVip(this);
    protected override bool Restore() => Crowd.ReStartEventVip(this);
}

/// <summary>A dinosaur has wandered into the wrong cage.</summary>
public sealed class ZooEventsSO_DinoSwitchedCage : ZooEventsSO
{
    protected override bool Start() => Crowd.StartParkEventDinoSwitchedCage();
    protected override bool Restore() => Crowd.ReStartParkEventDinoSwitchedCage();
}

/// <summary>A dinosaur walks the paths.</summary>
public sealed class ZooEventsSO_DinoEscaped : ZooEventsSO
{
    protected override bool Start() => Crowd.StartEventDinoEscaped();
    protected override bool Restore() => Crowd.ReStartEventDinoEscaped();
}

/// <summary>A visitor has climbed into a cage.</summary>
public sealed class ZooEventsSO_HumanInCage : ZooEventsSO
{
    protected override bool Start() => Crowd.StartEventHumanInCage();
    protected override bool Restore() => Crowd.ReStartEventHumanInCage();
}

/// <summary>A dinosaur hides behind a bush.</summary>
public sealed class ZooEventsSO_DinoHiding : ZooEventsSO
{
    protected override bool Start() => Crowd.StartParkEventDinoHiding();
    protected override bool Restore() => Crowd.ReStartParkEventDinoHiding();
}

/// <summary>The quiz of shadows, for a park with species enough to ask about.</summary>
public sealed class ZooEventsSO_MinigameShadows : ZooEventsSO
{
    public int _MinNumCages = 12;

    public override bool CheckCanBeActivatedSelectedType(KroxyParkManager park) => park.NumCages >= _MinNumCages;
}
