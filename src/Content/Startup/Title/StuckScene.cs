namespace Kroxy.Content;

/// <summary>The title's morning with nothing in it but a box that says why there is no game, which ends with the box.</summary>
public static class StuckScene
{
    const string Name = "Stuck";

    public static void Show(string title, string text)
    {
        Scenes.Register(Name, Build);
        Scenes.Load(Name);
        string separator = $"{Path.DirectorySeparatorChar}", mayWrap = separator + '\u200b';   // a long path needs it
        NativeAlert.ShowAlert(title, text.Replace(separator, mayWrap), LocalizationManager.singleton["ID_OK"], App.Quit);
    }

    static void Build(Scene scene)
    {
        TitleScenery.Paint(scene, "Title").Sorting = default;   // below the box
        DialogStage.AddTo(scene);
    }
}
