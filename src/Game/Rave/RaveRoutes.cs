/*
 * Connects the rave's static events to the rest of the game: a starting party quiets the music
 * cues and sends the top panel away, and a press on the DJ or a slot opens its dialog, initialised
 * with the sender.
 */
namespace Kroxy.Rave;

/// <summary>The dialogs of the party and its DJ, and the events that open them.</summary>
public sealed class RaveRoutes : Component
{
    public static readonly Route RaveParty = new("DialogRaveParty");
    public static readonly Route RaveDinoSelector = new("DialogRaveDinoSelector");

    protected override void OnCreated()
    {
        KroxyParkCell_RaveParty.EventStartParty.Listen(this, _ =>
        {
            MusicCues.Hush();
            TopPanelCues.SendAway();
        });
        // Reverses both calls above, whether the song was completed or not.
        KroxyParkCell_RaveParty.EventStopParty.Listen(this, (_, _) =>
        {
            MusicCues.Unhush();
            TopPanelCues.CallBack();
        });
        KroxyParkCell_RaveParty.EventDjPressed.Listen(this,
            (party, dj) => RaveParty.Open<DialogRaveParty>(it => it.InitDialog(party, dj)));
        KroxyParkCellObject_RaveSlot.EventPressed.Listen(this,
            slot => RaveDinoSelector.Open<DialogRaveDinoSelector>(it => it.InitDialog(slot)));
    }
}
