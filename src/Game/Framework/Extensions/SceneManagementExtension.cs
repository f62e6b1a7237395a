namespace Kroxy.Framework;

/// <summary>Lets a scene that is started on its own find the managers and the shared interface.</summary>
public static class SceneManagementExtension
{
    public static void LoadCommonScenes()
    {
        if (!Scenes.IsLoaded("System")) Scenes.Load("System");
        if (!Scenes.IsLoaded("Common")) Scenes.Load("Common");
    }
}
