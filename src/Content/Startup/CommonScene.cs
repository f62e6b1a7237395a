namespace Kroxy.Content;

/// <summary>What every screen shares, and what therefore outlives them all.</summary>
public static class CommonScene
{
    public const string Name = "Common";

    public static void Register() => Scenes.Register(Name, Build);

    static void Build(Scene scene)
    {
        Sounds.BuildEffects(scene.Add(nameof(KroxySfxManagerPark)));
        TopPanel.Build(scene);
        FlyingCurrency.Build(scene);
        DialogStage.Build(scene);
        Navigator.Build(scene);
    }
}
