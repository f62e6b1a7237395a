/*
 * Registers the common scene and fills it with the managers, panels and dialog stage that screens
 * share. Each part adds itself through its own AddTo.
 */
namespace Kroxy.Content;

/// <summary>What every screen shares, and what therefore outlives them all.</summary>
public static class CommonScene
{
    public const string Name = SceneManagementExtension.CommonSceneName;

    public static void Register() => Scenes.Register(Name, Build);

    static void Build(Scene scene)
    {
        Sounds.BuildEffects(scene.Add(nameof(KroxySfxManagerPark)));
        scene.Add("PowerUps").Add(new PowerUpsManager { _PowerUps = Economy.All<PowerUpSO>() });
        TopPanel.AddTo(scene);
        FlyingCurrency.AddTo(scene);
        DialogStage.AddTo(scene);
        SaveNotices.AddTo(scene);
        Navigator.AddTo(scene);
        // Rooms come last, so the shared parts already stand when a room adds its own.
        foreach (var room in GameContent.Rooms) room.AddToCommon(scene);
    }
}
