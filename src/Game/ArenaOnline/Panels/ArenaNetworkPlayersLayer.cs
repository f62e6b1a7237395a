namespace Kroxy.ArenaOnline;

/// <summary>Lifts the two players above the result of their battle, where they can still wave to each other.</summary>
public sealed class ArenaNetworkPlayersLayer : Component
{
    public static readonly Sorting InArena = new(SortingLayers.Screen, 1), AboveResult = new(SortingLayers.HUDAboveDialogs, -1);

    protected override void Tick()
    {
        bool isResultOnTop = DialogManager.IsSingletonCreated && DialogManager.singleton.OpenedDialogs is [.., BattleSummary];
        Object.Sorting = isResultOnTop ? AboveResult : InArena;
    }
}
