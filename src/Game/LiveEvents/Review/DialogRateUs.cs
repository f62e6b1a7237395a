namespace Kroxy.LiveEvents;

/// <summary>Asks for a review, and offers help instead. Closing it stores nothing.</summary>
public sealed class DialogRateUs : TDialog
{
    /// <summary>What the mentor says where the installation names nobody to write to.</summary>
    public string _LIDHelp = "";

    public void OnButtonRateUsPressed()
    {
        AskForReviewManager.AskForReview();
        HideDialog();
    }

    public void OnButtonSupportPressed()
    {
        if (Backend.Deployment.HasSupportMail) Device.SendMail($"Kroxy Park {AskForReviewManager.Version}", "");
        else DialogManager.ShowMentor(_LIDHelp);
    }

    public override void CloseDialog() => HideDialog();
}
