namespace Kroxy.Content;

/// <summary>The ways into the game: from the beginning, or straight to one scene or dialog with all it needs around it.</summary>
public static class Opening
{
    public static IEnumerable<string> SceneNames => Scenes.Registered;

    public static IEnumerable<string> DialogNames =>
        Resources.Paths.Where(path => path.StartsWith(DialogManager.Folder + "/", StringComparison.Ordinal))
            .Select(Path.GetFileName)!;

    /// <summary>Has the largest pictures of the title painted, which takes longer than reading all content does.</summary>
    public static void PaintTitle() =>
        Pictures.Order((Sprite[])["title;loading", "title;loading_left", "title;loading_right", "title;sign"]);

    /// <summary>As a player starts it.</summary>
    public static void Game() => Scene(RodoUI.SceneName);

    public static void Scene(string name)
    {
        // The first two scenes bring up the rest themselves.
        if (name is RodoUI.SceneName or Loader.SceneName) Scenes.Load(SystemScene.Name);
        else SceneManagementExtension.LoadCommonScenes();
        if (name == Place.SpectatorPark.SceneName)
        {
            KroxySpectatorManager._FriendAlias = "Kroxy";   // stands in for the friend, over the own park
            Scenes.Load(KroxyParkManager.SceneName);
        }
        if ((Scenes.Get(name) ?? Scenes.Load(name)) is { } scene) Scenes.Active = scene;
    }

    /// <summary>Opens a dialog over whatever scene is up.</summary>
    public static void Dialog(string name)
    {
        SceneManagementExtension.LoadCommonScenes();
        Dialogs.ShowSample(name);
    }
}
