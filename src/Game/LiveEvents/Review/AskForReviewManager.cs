namespace Kroxy.LiveEvents;

/// <summary>Sends the player to the store's page to rate the game, once for every version, and picks the moment to ask.</summary>
public sealed class AskForReviewManager : Component
{
    const string VersionKey = "RateUsVersion", AskedKey = "AskForReview";

    /// <summary>The player has had the makers' gift, and has closed the last dialog since.</summary>
    public static QelEvent EventDeveloperGiftCollected;

    /// <summary>The offer after which the player is asked.</summary>
    public string _OfferID = "";

    public static string Version => AppInfo.VersionText;

    /// <summary>The player has not been sent there with this version.</summary>
    public static bool IsAvailable
    {
        get => Preferences.GetString(VersionKey) != Version;
        set => Preferences.SetString(VersionKey, value ? "" : Version);
    }

    /// <summary>The player has been sent there with any version, and is never asked again.</summary>
    public static bool AskForReviewActivated
    {
        get => Preferences.GetInt(AskedKey) > 0;
        set => Preferences.SetInt(AskedKey, value ? 1 : 0);
    }

    public static void AskForReview()
    {
        Device.OpenStorePage();
        (AskForReviewActivated, IsAvailable) = (true, false);
    }

    protected override void OnCreated() => StartRoutine(AskAfterGift());

    IEnumerator<Wait> AskAfterGift()
    {
        while (true)
        {
            yield return QelInAppGameSpecific.EventSpecialOfferPurchased.Next(offer =>
                offer._ID == _OfferID && !AskForReviewActivated && IsAvailable);
            yield return DialogManager.EventDialogEndHiding.Next((dialogs, _) =>
                dialogs.NumOpenedDialogs == 0 && KroxyParkFader.Underway is null);
            EventDeveloperGiftCollected.FastInvoke();
        }
    }
}
