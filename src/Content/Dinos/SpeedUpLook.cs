/*
 * Builds the dialogs that offer to end a wait for gems. Build lays out the shared parts and fills
 * the fields of DialogSpeedUp; Register uses it for two healing dialogs and adds a plaster to one.
 */
namespace Kroxy.Content;

/// <summary>Every dialog that ends a wait: what is waited for, how long still, and the price.</summary>
public static class SpeedUpLook
{
    const float PictureHeight = 330;

    public static void Register()
    {
        Dialogs.Register<DialogSpeedUpDino>(dialog => Build(dialog, "ID_HEAL_TITLE", "ID_HEAL_TEXT", "icons;health"));
        Dialogs.Register<DialogSpeedUpSaurvale>(dialog =>
        {
            dialog._Gameplay = Shared.Gameplay;
            Build(dialog, "ID_HEAL_TITLE", "ID_HEAL_TEXT", "icons;health")
                .AddIcon("Plaster", "wear;plaster", 64).At(24, -38);
        });
        // The sample is a level 4 dinosaur with four minutes left to wait.
        Dialogs.Sample<DialogSpeedUpSaurvale>(dialog => dialog.Describe(Shared.Gameplay.GetDino(eDinoID.Dino1)!,
            new() { _Level = 4, _ArenaRebornTime = UtilTime.SaveTime(TimeManager.Now.AddMinutes(4)) }));
    }

    /// <summary>Returns the view with the picture.</summary>
    public static SceneObject Build(DialogSpeedUp dialog, Words title, Words message, Sprite picture)
    {
        // The close button and the price button call the dialog's own handlers, so nothing is
        // decided here.
        var body = dialog.AddFrame(title, height: 820, dialog.EvBtnClosePressed, Hue.Blue);
        dialog._SfxSpeedUp = "sfx/ui/speed_up";

        var view = body.AddDiorama("park", PictureHeight);
        dialog._Picture = view.AddThing("Icon", picture, x: 0, size: 220);
        dialog._Picture.Object.Parent!.At(Anchor.Bottom, 0, 46);   // above the timer
        // The offset is -308, which puts the timer at the lower edge of the picture.
        body.AddTimer("Timer", out dialog._TimeLeft, width: 250).At(Anchor.Top, 0, 22 - PictureHeight);

        body.AddMessage(message, top: PictureHeight + 20);
        dialog._Price = body.AddPriceButton("ButtonSpeedUp", "icons;gem", dialog.OnSpeedUpButton, width: 300)
            .At(Anchor.Bottom, 0, 70).Priced(inGems: true);
        return view;
    }
}
