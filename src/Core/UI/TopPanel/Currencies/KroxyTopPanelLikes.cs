namespace Kroxy.UI;

/// <summary>The likes; a press has the mentor explain them.</summary>
public sealed class KroxyTopPanelLikes : KroxyTopPanelValue
{
    public static QelEvent EventPressed;

    [LocalizationID] public string _MentorDialog = "";

    public void OnPressed()
    {
        DialogManager.ShowMentor(_MentorDialog);
        EventPressed.FastInvoke();
    }
}
