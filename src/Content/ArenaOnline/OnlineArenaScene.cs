namespace Kroxy.Content;

/// <summary>The online arena: the stage of all battles, in a stadium, on a meadow or in the tournament's hall.</summary>
static class OnlineArenaScene
{
    public static void Register() => Scenes.Register(Place.Multiplayer.SceneName, Build);

    static void Build(Scene scene)
    {
        var enemy = new ArenaNetworkDinosManager_EnemyAI();
        var flow = ArenaScene.BuildStage(scene, enemy, out var screen);
        var arena = OnlineBattle.Add(flow, enemy);
        ShowGround(flow);
        OnlinePanels.Add(screen, arena);
        OnlinePreparation.Add(screen, arena);
    }

    /// <summary>The stadium has a crowd of its own.</summary>
    static void ShowGround(BattleFlow flow)
    {
        var (friendly, tournament) = (QelNetworkManager.IsFriendlyBattle, QelNetworkManager.IsTournamentBattle);
        Sprite ground = $"arena;bg_online_{(friendly ? "friendly" : tournament ? "tournament" : "rated")}";
        foreach (var layer in ArenaScene.AddBackdrop(flow.Object)) layer.Sprite = ground;
        if (friendly || tournament) ArenaCrowd.Add(flow.Object.Add("Crowd"), flow);
    }
}
