/*
 * Builds the policeman's dialog and registers it together with a sample in the state of a new
 * task. Build fills the fields of DialogPoliceman with texts, sounds and parts of the layout, and
 * ties taps and buttons to the dialog's own handlers.
 */
namespace Kroxy.Content;

/// <summary>The policeman before the bank, with what he has to say below.</summary>
static class PolicemanDialog
{
    public static void Register()
    {
        Dialogs.Register<DialogPoliceman>(Build);
        Dialogs.Sample<DialogPoliceman>(dialog => dialog.InitDialog(KroxyHumanPoliceman.STATUS_NEW_TASK));
    }

    static void Build(DialogPoliceman dialog)
    {
        dialog._GemsNo = Shared.Gems;
        dialog._SfxTyping = ["sfx/ui/typewriter_1", "sfx/ui/typewriter_2", "sfx/ui/typewriter_3"];
        // The repeated texts keep the later ones in their places: without the second
        // ID_POLICEMAN_TASK, ID_POLICEMAN_THANKS would slip from index 3 to 2.
        dialog._Talk =
            ["ID_POLICEMAN_HELLO", "ID_POLICEMAN_TASK", "ID_POLICEMAN_TASK", "ID_POLICEMAN_THANKS", "ID_POLICEMAN_HELLO"];
        var body = dialog.AddFrame("ID_POLICEMAN_TITLE", height: 920, hue: Hue.Green);
        body.AddTapArea("Anywhere", dialog.OnSpeedUpText);

        var card = body.AddCard("Scene", Cards.Width(), 370).Pin(Anchor.Top);
        var scene = card.AddScenery("View", "booth;bg_jungle");
        scene.AddIcon("Bank", "buildings;bank2", 300).At(Anchor.Bottom, -120, 150);
        scene.AddPicture("Policeman", "portraits;policeman_happy").Sized(276, 322).Pin(Anchor.BottomRight, 0, -8);
        dialog._RewardRoot = scene.AddPlate("Reward", "icons;gem", out dialog._Reward, width: 160).Pin(Anchor.TopLeft, 20, -12);

        // The top inset of 372 clears the scene card, which is 370 high and pinned to the top;
        // change the two together.
        dialog._Description = body.AddParagraph("Talk", Words.None).Fill(12, 372, 12, Dialogs.FootRoom);
        dialog._OKButton = body.AddFootButton("ButtonOK", Hue.Green, "ID_OK", dialog.OnButtonOKPressed).OnEnter().Object;
        dialog._CollectButton = body
            .AddFootButton("ButtonCollect", Hue.Green, "ID_POLICEMAN_COLLECT", dialog.OnButtonCollectPressed).OnEnter().Object;
    }
}
