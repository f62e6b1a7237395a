/*
 * Builds the DJ's dialog: a picture of the stage on top and, below it, the message and buttons of
 * each state. Build puts the root of every state into a field of the dialog and hides none of
 * them, so choosing what is visible is left to the dialog. Offer, Playing, NoDancers and
 * ParkClosed lie inside Present, next to the DJ, while Away stands beside Present.
 */
namespace Kroxy.Content;

/// <summary>The looks of the word with the DJ.</summary>
static class RaveDialog
{
    const float PictureHeight = 380;

    public static void Build(DialogRaveParty dialog)
    {
        var body = Economy.Fill(dialog).AddFrame("ID_RAVE_TITLE", height: 900, dialog.HideDialog, Hue.Purple);
        var view = body.AddCard("Card", Cards.Width(), PictureHeight).Pin(Anchor.Top, 0, 6).AddScenery("View");
        view.AddSheet("Night", Color.Rgb(0x2b2168));
        var stage = view.Add("Stage").At(Anchor.Bottom, 0, -30);
        stage.Add("Show")
            .Add(new Puppet { Figure = "buildings;rave-stage", Motion = "stage", DefaultClip = "beat", PixelsPerUnit = 1 });

        var present = dialog._StateDjActive = body.Add("Present").Fill();
        // Comes to -338, which is 42 above PictureHeight, so the booth follows the picture's lower
        // edge. It belongs to Present and not to the view, so the DJ and desk vanish with that
        // state while the stage plays on.
        var booth = present.Add("Booth").At(Anchor.Top, 0, 22 - PictureHeight + 20);
        dialog._Dj = booth.Add("Dj").At(0, 20).Scaled(0.85f)
            .Add(new Puppet { Figure = "people;dj1", Motion = "people", DefaultClip = "dance_1", PixelsPerUnit = 1 });
        booth.Add("Desk").Scaled(1.1f).Add(new SpriteRenderer { Sprite = "buildings;dj-desk", PixelsPerUnit = 1 });

        dialog._PartyNotActiveRoot = AddState(present, "Offer", "ID_RAVE_OFFER");
        dialog._Price = dialog._PartyNotActiveRoot
            .AddFootButton("ButtonStart", Hue.Orange, Words.None, dialog.OnStartPartyButton, width: 340)
            .WithIcon("icons;gem", seated: false).Priced(inGems: true);
        dialog._PartyActiveRoot = AddState(present, "Playing", "ID_RAVE_PLAYING");
        dialog._PartyActiveRoot.AddButton("ButtonStop", Hue.Red, "ID_RAVE_STOP", dialog.OnStopPartyButton, width: 420)
            .At(Anchor.Bottom, 0, 70);
        dialog._PartyNoDinos = AddState(present, "NoDancers", "ID_RAVE_NO_DANCERS");
        dialog._ParkClosedRoot = AddState(present, "ParkClosed", "ID_RAVE_PARK_CLOSED");
        foreach (var advice in new[] { dialog._PartyNoDinos, dialog._ParkClosedRoot })
            advice.AddFootButton("ButtonOk", Hue.Green, "ID_RAVE_OK", dialog.HideDialog).OnEnter();

        var away = dialog._StateDjNotActive = AddState(body, "Away", "ID_RAVE_AWAY");
        away.AddIcon("Calendar", "icons;calendar", 130).At(Anchor.Top, 0, -230);
        // The chain ends in AddLabel, so the field gets the time label on the bar; the bar's
        // progress comes out through the out parameter.
        dialog._TextWaitingTime = away.AddBar("Bar", Hue.Purple, out dialog._WaitingProgressBar, width: 560)
            .At(Anchor.Bottom, 0, 80)
            .AddLabel("Time", Words.None, Styles.Outlined).Fill(20, 10, 20, 12);
    }

    static SceneObject AddState(SceneObject parent, string name, Words message)
    {
        var state = parent.Add(name).Fill();
        // The message starts at the picture's height, so it stays clear of the picture in every
        // state.
        state.AddMessage(message, top: PictureHeight);
        return state;
    }
}
