namespace Kroxy.DinoHome;

/// <summary>The dialog of the dinosaurs' home, and the event that opens it.</summary>
public sealed class DinoHomeRoutes : Component
{
    public static readonly Route LockedDinoDecoration = new("DialogLockedDinoDecoration");
}
