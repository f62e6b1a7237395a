/*
 * Picks a quality level when the singleton is created and applies that level's frame rate to
 * SystemManager. SelectQuality can change it later.
 */
namespace Kroxy.Services;

/// <summary>
/// Chooses how many pictures a second the computer is asked for. Their sharpness follows the window's size by itself.
/// </summary>
public sealed class QualityManager : TSingleton<QualityManager>
{
    public enum QualityLevel { VeryLow, Low, Medium, High }

    public sealed record QualitySetting(QualityLevel _QualityLevel, int _TargetFramerate = 60);

    const long LittleMemory = 512L << 20;

    public QualitySetting[] _QualitySettings = [];
    public QualityLevel _DefaultQualityLevel = QualityLevel.High;

    public QualityLevel SelectedQuality { get; private set; } = QualityLevel.High;

    public void SelectQuality(QualityLevel level)
    {
        // The first entry for a level counts. Without one, both the selected level and the frame
        // rate stay as they were.
        if (Array.Find(_QualitySettings, setting => setting._QualityLevel == level) is not { } chosen)
        {
            Log.Error($"<QualityManager> There is no setting for {level}.");
            return;
        }
        SelectedQuality = level;
        SystemManager.targetFrameRate = chosen._TargetFramerate;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        DontDestroyOnLoad();
        // A memory figure of 0 does not count as weak; 512 MiB exactly does. Few processors matter
        // only when the default is Low: with High, two processors still get High.
        bool isWeak = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes is > 0 and <= LittleMemory
            || (_DefaultQualityLevel == QualityLevel.Low && Environment.ProcessorCount <= 3);
        SelectQuality(isWeak ? QualityLevel.VeryLow : _DefaultQualityLevel);
    }
}
