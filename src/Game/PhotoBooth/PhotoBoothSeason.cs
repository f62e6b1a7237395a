namespace Kroxy.PhotoBooth;

/// <summary>What the player has seen of a season's things in the booth. It is noted on this computer, not in the save.</summary>
public sealed class PhotoBoothSeason(string name, BoolVariable active) : IShared
{
    public bool IsOn => active.Value;

    public bool BackgroundsVisited { get => Visited("Bgr"); set => Note("Bgr", value); }
    public bool DecorationsVisited { get => Visited("Dec"); set => Note("Dec", value); }

    public bool HasNews => !BackgroundsVisited || !DecorationsVisited && Preferences.GetInt($"Purchased_{name}_dec") == 1;

    bool Visited(string list) => Preferences.GetInt($"Photo_{list}_{name}_Visited") == 1;
    void Note(string list, bool visited) => Preferences.SetInt($"Photo_{list}_{name}_Visited", visited ? 1 : 0);
}
