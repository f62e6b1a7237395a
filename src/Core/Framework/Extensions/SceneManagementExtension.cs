namespace Kroxy.Framework;

/// <summary>Lets a scene that is started on its own find the managers and the shared interface.</summary>
public static class SceneManagementExtension
{
    public const string SystemSceneName = "System", CommonSceneName = "Common";

    /// <summary>Brings up the managers, unless they are there.</summary>
    public static void LoadSystemScene()
    {
        if (!Scenes.IsLoaded(SystemSceneName)) Scenes.Load(SystemSceneName);
    }

    public static void LoadCommonScenes()
    {
        LoadSystemScene();
        if (!Scenes.IsLoaded(CommonSceneName)) Scenes.Load(CommonSceneName);
    }
}
