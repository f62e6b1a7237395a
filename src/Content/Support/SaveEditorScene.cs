/*
 * Builds the save editor, a single page whose controls are stored in a SaveEditUI and whose
 * buttons call its methods. The rows are added from top to bottom in the order of the calls.
 * TrialSave is handed over as a method, so the component can ask for trial data when it needs
 * some.
 */
using Kroxy.Support;

namespace Kroxy.Content;

/// <summary>The save editor: one player's data as text, and trial data. Open it with <c>--scene SaveEditor</c>.</summary>
static class SaveEditorScene
{
    public static void Register() => Scenes.Register(SaveEditUI.SceneName, Build);

    static void Build(Scene scene)
    {
        var page = scene.AddFormPage("Editor", "Save editor", App.Quit);
        var it = page.Add(new SaveEditUI { _BackupSave = TrialSave });
        var form = page.AddForm();
        it._DinoId = form.AddField("DinoId", "Dino ID", "such as 15-3fa2-09bc");
        form.AddFormButtons(
            ("Load", Hue.Blue, it.onLoadPressed), ("Backup", Hue.Blue, it.onLoadBackupPressed),
            ("Remove", Hue.Red, page.AfterAsking(
                "The services forget this player and all backups. The game keeps its park, and gets a new Dino ID. Go on?",
                it.onDeletePressed)));
        it._PlayerIdx = Fact("Player no.");
        it._Status = Fact("Status");
        it._CloudSave = Fact("Cloud save");
        it._Crc = Fact("Check value");
        it._Save = form.AddFormLines("Save", height: 500);
        // The list holds no text of its own: FillRow writes each line when a row needs it.
        it._Save._Fill.Add(it.FillRow);
        it._Info = form.AddFormNote(height: 130);
        form.AddFormButtons(
            ("Send trial save", Hue.White, it.onSavePressed), ("Trial names", Hue.White, it.onSetAliasPressed),
            ("Trial scores", Hue.White, it.onSendScoresPressed));
        form.AddFormButtons(
            ("Name of player 1000", Hue.White, it.onGetAliasPressed), ("Board", Hue.White, it.onGetScoresPressed));

        // Makes the row that AddFormFact needs for itself, named after the caption without spaces.
        Text Fact(string caption) => form.Add(caption.Replace(" ", "")).Sized(690, 40).AddFormFact(caption);
    }

    static SaveFile TrialSave()
    {
        var save = SampleSaves.Grown().Save;
        // The sample gets the trial player's ID, encoded from the same TrialId that SaveEditUI
        // holds, so both speak of one player.
        save._DinoId = HerokuSessionManager.EncodeDinoID(SaveEditUI.TrialId);
        return save;
    }
}
