namespace Kroxy.ArenaOnline;

/// <summary>Takes the two players along from their battle to its result, where they can still wave to each other.</summary>
public sealed class ArenaNetworkPlayersLayer : Component
{
    /// <summary>One part of it, with its place and size in the arena and beside a result.</summary>
    public sealed record Part(Transform _Root, Vector2 _InArena, Vector2 _AtResult, float _SizeAtResult);

    public static readonly Sorting InArena = new(SortingLayers.Screen, 1), AboveResult = new(SortingLayers.HUDAboveDialogs, -1);

    public Part[] _Parts = [];

    /// <summary>What would be too small to read beside a result.</summary>
    public SceneObject[] _OnlyInArena = [];

    /// <summary>From one place to the other: no longer than the result takes to appear.</summary>
    public float _SecondsToMove = 0.25f;

    BattleSummary? m_pResult;
    float m_fWay;

    protected override void Tick()
    {
        var dialogs = DialogManager.IsSingletonCreated ? DialogManager.singleton.OpenedDialogs : [];
        var top = dialogs is [.., BattleSummary result] ? result : null;
        Object.Sorting = top is null ? InArena : AboveResult;
        m_pResult = top ?? m_pResult;
        float way = m_pResult is { IsAlive: true } ? 1 : 0;
        if (m_fWay == way) return;
        m_fWay = Maths.MoveTowards(m_fWay, way, Time.UnscaledDelta / _SecondsToMove);
        foreach (var detail in _OnlyInArena) detail.SetActive(way == 0);
        foreach (var part in _Parts)
        {
            part._Root.AnchoredPosition = Maths.Lerp(part._InArena, part._AtResult, m_fWay);
            part._Root.Scale = new(Maths.Lerp(1, part._SizeAtResult, m_fWay));
        }
    }
}
