namespace Kroxy.Content;

/// <summary>The notice of a place that needs other players: what it waits for, or why nobody can come in just now.</summary>
static class LockedPlaceLook
{
    /// <summary>The notice of one place, with its house before it opens, and the XP that it needs.</summary>
    public static void Register(string name, Sprite house, Words text, int unlockXP)
    {
        Dialogs.Register<DialogMultiplayerLocked>(dialog =>
        {
            var body = dialog.AddFrame("ID_INFO_PLACE_LOCKED", height: 860, dialog.Close);
            dialog._StateLocked = body.Add("Locked").Fill();
            dialog._StateLocked.AddDiorama("park", height: 320).AddBuiltHouse(house);
            dialog._StateLocked.AddMessage(text, top: 340);
            dialog._StateLocked.AddPlate("Needs", "icons;xp", out var needed, width: 150).At(Anchor.Top, 0, -300);
            needed.Set(unlockXP);
            dialog._StateUnderMaintenance = AddState("Maintenance", "portraits;mentor_worried", "ID_ONLINE_MAINTENANCE");
            dialog._StateParentalLock = AddState("ParentalLock", "ui;lock", "ID_ONLINE_PARENTAL");
            foreach (var state in (SceneObject[])
                [dialog._StateLocked, dialog._StateUnderMaintenance, dialog._StateParentalLock])
                state.AddFootButton("ButtonOk", Hue.Green, "ID_OK", dialog.Close).OnEnter();

            dialog._StateNeedUpdate = AddState("NeedUpdate", "portraits;mentor_explaining", "ID_ONLINE_UPDATE");
            dialog._StateNeedUpdate.AddFootButton("ButtonUpdate", Hue.Orange, "ID_START_UPDATE", dialog.EvButtonUpdatePressed);

            SceneObject AddState(string look, Sprite picture, Words says)
            {
                var state = body.Add(look).Fill();
                state.AddDiorama("park", height: 320).AddIcon("Picture", picture, 270).Pin(Anchor.Bottom, 0, -8);
                state.AddMessage(says, top: 340);
                return state;
            }
        }, name);
        Dialogs.Sample<DialogMultiplayerLocked>(dialog => dialog.InitDialogLocked(), name);
    }
}
