namespace Kroxy.LiveEvents;

/// <summary>The park's birthday greeting, with gems. Closed without them, it can be opened again.</summary>
public sealed class DialogAnniversary : TDialog
{
    public static QelEvent EventButtonCollectPressed;

    public CurrencyVariable _GemsNo = null!;
    public int _NumGems = 20;
    public Text _NumGemsValue = null!, _Text = null!, _TextName = null!;

    /// <summary>In these "{0}" is the year, and "{1}" the player's name.</summary>
    public string _LIDAnniversary = "", _LIDName = "";

    public void InitDialog(int year)
    {
        var texts = LocalizationManager.singleton;
        _NumGemsValue.Set(_NumGems);
        _TextName.Value = texts.Format(_LIDName, year);
        _Text.Value = texts.Format(_LIDAnniversary, year, HerokuSessionManager.UserName);
    }

    public void EvBtnCollectPressed()
    {
        if (!IsActive) return;
        _GemsNo.Give(_NumGems, _NumGemsValue.Transform.Position);
        EventButtonCollectPressed.FastInvoke();
        SaveGame.Save();
        HideDialog();
    }

    public void Close() => HideDialog();
}
