namespace Kroxy.Content;

/// <summary>What stays on the screen wherever the player goes.</summary>
public static class CommonScene
{
    public static void Register() => Scenes.Register("Common", Build);

    static void Build(Scene scene)
    {
        DialogStage.Build(scene);
    }
}
