namespace Kroxy.Engine;

/// <summary>What a player would see of an object. Each question is answered with what is wrong, or with none.</summary>
static class Sight
{
    public static string? Visible(string path) => WhyUnseen(path) is { } reason ? $"{reason}; {Instead(path)}" : null;

    public static string? Hidden(string path) => WhyUnseen(path) is null ? $"{Scenes.Find(path)} is visible" : null;

    /// <summary>Whether the object, or any text shown on it, says exactly this.</summary>
    public static string? Reads(string path, string wanted)
    {
        if (Visible(path) is { } unseen) return unseen;
        var texts = Scenes.Find(path)!.GetAllInChildren<Text>().Where(text => text.Enabled).Select(text => text.Value).ToList();
        return texts.Contains(wanted) ? null
            : texts.Count == 0 ? $"{Scenes.Find(path)} shows no text"
            : $"{Scenes.Find(path)} reads \"{string.Join("\", \"", texts)}\"";
    }

    /// <summary>Whether a tap on its middle would reach the object, a part of it, or what it is a part of.</summary>
    public static string? Reachable(string path)
    {
        if (Visible(path) is { } unseen) return unseen;
        if (!Input.Enabled) return "input is switched off";
        var wanted = Scenes.Find(path)!;
        bool reached = Stage.Pick(Screen.PointOf(wanted)) is { } hit && (hit.IsInside(wanted) || wanted.IsInside(hit));
        return reached ? null : $"{wanted} cannot be tapped; {Instead(path)}";
    }

    public static Vector2 PointOf(string path) =>
        Visible(path) is { } unseen ? throw new VisitException(unseen) : Screen.PointOf(Scenes.Find(path)!);

    static string? WhyUnseen(string path)
    {
        if (Scenes.Find(path) is not { } wanted) return $"there is no {path}";
        for (var level = wanted; level is not null; level = level.Parent)
        {
            if (!level.IsActiveSelf || level.Get<Canvas>() is { Enabled: false }) return $"{level} is switched off";
            if (level.Get<Group>() is { Enabled: true, Alpha: <= 0 }) return $"{level} is faded out";
            if (level.Transform.Scale.X * level.Transform.Scale.Y == 0) return $"{level} is scaled to nothing";
        }
        return Screen.Shown.Contains(Screen.PointOf(wanted)) ? null : $"{wanted} is off the screen";
    }

    static string Instead(string path)
    {
        var point = Scenes.Find(path) is { } wanted && Screen.PointOf(wanted) is var its && Screen.Shown.Contains(its)
            ? its : Screen.Center;
        string front = Stage.Pick(point)?.Path ?? "nothing that takes a tap";
        return $"at {point.X:0} {point.Y:0} lies {front} (scenes: {string.Join(", ", Scenes.Loaded)})";
    }
}
