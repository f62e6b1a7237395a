namespace Kroxy.Tests.Park;

/// <summary>Notices, frame by frame, a state that may pass but must not last: a later restart would hide it.</summary>
sealed class StallWatch
{
    readonly Dictionary<string, int> m_vFrames = [];

    public StallWatch() => App.Settled += Look;

    /// <summary>The first that it has found.</summary>
    public string? Fault { get; private set; }

    /// <summary>The rankings stay in view until the curtain hides them on the way to a friend's park.</summary>
    static bool IsLeaving => KroxyParkFader.Underway is { From: not Place.Outside, To: not Place.SpectatorPark } journey
        && journey.From != journey.To;

    static bool IsAtTitle => Scenes.IsLoaded(Loader.SceneName);

    static bool IsOutOfSight(Spotlight light) => MathF.Abs(Screen.PointOf(light.Object).X - Screen.Center.X) > Screen.Width;

    void Look()
    {
        if (!DialogManager.IsSingletonCreated) return;
        var dialogs = DialogManager.singleton.OpenedDialogs;
        Limit("input is off", !KroxyGameInput.IsActive && (dialogs.Count == 0 || !KroxyGameInput.ReachesDialogs), seconds: 20);
        Limit("time stands still without a dialog", Time.Scale == 0 && dialogs.Count == 0, seconds: 1);
        Limit("the curtain is closed", KroxyParkFader.Underway is not null && !IsAtTitle, seconds: 12);
        Limit("a dialog travels along", IsLeaving && dialogs.Any(it => !it.IsHiding), seconds: 0.1f);
        var lights = Spotlight.IsAnyOn && Places.Current == Place.Park ? Scenes.FindAll<Spotlight>(includeInactive: true) : [];
        Limit("a lesson points out of sight", lights.Exists(IsOutOfSight), seconds: 3);
        Limit("two lessons point at once", lights.Count > 1, seconds: 1);
    }

    void Limit(string state, bool holds, float seconds)
    {
        m_vFrames[state] = holds ? m_vFrames.GetValueOrDefault(state) + 1 : 0;
        if (m_vFrames[state] > seconds * Time.StepsPerSecond) Fault ??=
            $"At frame {Time.Frame}, {state} for {seconds} s: {string.Join(", ", DialogManager.singleton.OpenedDialogs)}";
    }
}
