namespace Kroxy.LiveEvents;

/// <summary>Picks the moment to ask for a review.</summary>
public sealed class AskForReviewManager : Component
{
    /// <summary>The player has had the makers' gift, and has closed the last dialog since.</summary>
    public static QelEvent EventDeveloperGiftCollected;

    /// <summary>The offer after which the player is asked.</summary>
    public string _OfferID = "";

    public static string Version => AppInfo.VersionText;

    /// <inheritdoc cref="StoreReview.IsAvailable"/>
    public static bool IsAvailable => StoreReview.IsAvailable;

    /// <inheritdoc cref="StoreReview.IsActivated"/>
    public static bool AskForReviewActivated => StoreReview.IsActivated;

    public static void AskForReview() => StoreReview.Open();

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
