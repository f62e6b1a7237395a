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
        ShowGround(arena);
        OnlinePanels.Add(screen, arena);
        OnlinePreparation.Add(screen, arena);
    }

    /// <summary>The stadium, which wears the colour of the player's league, has a crowd of its own.</summary>
    static void ShowGround(ArenaNetworkManager arena)
    {
        var (flow, friendly, tournament) = (arena._Flow, QelNetworkManager.IsFriendlyBattle, QelNetworkManager.IsTournamentBattle);
        var layers = ArenaScene.AddBackdrop(flow.Object);
        if (!friendly && !tournament)
        {
            arena._Backdrops = layers;
            return;
        }
        foreach (var layer in layers) layer.Sprite = friendly ? "arena;bg_online_friendly" : "arena;bg_online_tournament";
        ArenaCrowd.Add(flow.Object.Add("Crowd"), flow);
    }
}
