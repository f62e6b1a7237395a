namespace Kroxy.Workshop;

/// <summary>The screen on which bones become a dinosaur.</summary>
public sealed class KroxyReconstructionPage : Component
{
    /// <summary>A rebuilt dinosaur, in its cage's record already, goes to the park. The flag marks the first one.</summary>
    public static QelEvent<bool, DinosaurSO, SaveFile.cZooDino> EventDinoCompleted;
}
