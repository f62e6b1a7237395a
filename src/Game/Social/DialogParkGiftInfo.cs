namespace Kroxy.Social;

/// <summary>Tells that friends have left gifts in the park.</summary>
public sealed class DialogParkGiftInfo : TDialog
{
    public static QelEvent EventButtonClosePresse;

    public void Close()
    {
        EventButtonClosePresse.FastInvoke();
        HideDialog();
    }
}

/// <summary>Tells the visitor that the gift has arrived.</summary>
public sealed class DialogGiftSuccess : TDialog;

/// <summary>Tells the visitor that the friend's park has no room for another gift.</summary>
public sealed class DialogMaxGifts : TDialog
{
    public Text _DialogMaxGiftsPlayerName = null!;
    [LocalizationID] public string _LIDDialogMaxGifts = "ID_GIFT_MAX_TEXT";

    public override void ShowDialog()
    {
        _DialogMaxGiftsPlayerName.Value =
            LocalizationManager.singleton.Format(_LIDDialogMaxGifts, KroxySpectatorManager._FriendAlias);
        base.ShowDialog();
    }
}
