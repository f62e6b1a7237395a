using static Kroxy.Services.QualityManager.QualityLevel;

namespace Kroxy.Content;

/// <summary>
/// The managers that serve the whole run. Each stands before whoever needs it at creation, on an object of its own.
/// </summary>
public static class SystemScene
{
    public const string Name = SceneManagementExtension.SystemSceneName;

    public static void Register() => Scenes.Register(Name, Build);

    static void Build(Scene scene)
    {
        Online.AddTo(scene);
        scene.Add(nameof(LocalizationManager)).Add<LocalizationManager>();
        Sounds.BuildMusic(scene.Add(nameof(MusicManager)));
        Saving.AddTo(scene);
        scene.Add(nameof(SystemPlatformManager)).Add<SystemPlatformManager>();
        scene.Add(nameof(QualityManager)).Add(new QualityManager
        {
            _QualitySettings = [new(VeryLow, _TargetFramerate: 30), new(Low), new(Medium), new(High)],
        });
        IconLabels.AddTo(scene);
        MakersPanel.AddTo(scene);
    }
}
