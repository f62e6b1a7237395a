namespace Kroxy.Content;

/// <summary>The arena from back to front: backdrop, stands, the two rows, and over them all that tells of the battle.</summary>
public static class ArenaScene
{
    /// <summary>Within the layer of the zoo: all that lies behind the fighters and walkers, and the shade of a fury.</summary>
    public const int StandsOrder = -20, FuryShadeOrder = 200;

    /// <summary>The backdrop is a little larger than the screen, so that a shake shows no edge.</summary>
    const float Overscan = 1.04f;

    const float WallHeight = 398;

    /// <summary>In the world.</summary>
    public static float WallTop => (Screen.Center.Y + (WallHeight - Screen.Center.Y) * Overscan) / 100;

    public static void Register()
    {
        Economy.Finish<ArenaDinoPowerRange>(ArenaBarLook.Finish);
        Economy.Finish<ArenaNetworkBotSettingsContainer>(tiers => tiers._BotSettings = Economy.All<ArenaNetworkBotSettings>());
        Scenes.Register(Place.Arena.SceneName, Build);
        ArenaTutorialLook.Register();
    }

    /// <summary>A point of the backdrop in the world; pictures count from the upper left corner, in pixels.</summary>
    public static Vector2 Spot(float x, float y) => new Vector2(x, Screen.Height - y) / 100;

    /// <summary>A picture that stands with its own origin on a point of the backdrop.</summary>
    public static SpriteRenderer AddProp(this SceneObject parent, Sprite picture, float x, float y, int order)
    {
        var prop = parent.Add(picture.Name.Split(';')[1]);
        (prop.Transform.Position, prop.Sorting) = (Spot(x, y), new(SortingLayers.Zoo, order));
        return prop.Add(new SpriteRenderer { Sprite = picture });
    }

    /// <summary>What all arenas share: two rows on a field, the timing bar, and the panels, stars and sounds of a battle.</summary>
    public static BattleFlow BuildStage<T>(Scene scene, T enemy, out SceneObject screen) where T : BattleSide
    {
        var camera = scene.Add("Camera").Add(new Camera { ViewWidth = Screen.Width / 100f, FillsWindow = true });
        camera.Transform.Position = Screen.Center / 100;
        var field = scene.Add("Field");
        screen = scene.AddCanvas("Arena", SortingLayers.Screen);

        var player = field.Add("Player").Add(new ArenaDinosManager_Player { _AttackUI = ArenaBarLook.AddBar(screen) });
        field.Add("Enemy").Add(enemy);
        ArenaFighters.AddRow<ArenaPlayerDino>(player, screen, facing: 1, Shared.Perks);
        ArenaFighters.AddRow<ArenaEnemyDino>(enemy, screen, facing: -1, perks: null);
        var flow = field.Add(new BattleFlow { _Player = player, _Enemy = enemy });

        ArenaBarLook.AddControls(screen, flow, player);
        ArenaPanels.AddBattlePanels(screen, flow);
        ArenaEffectLooks.Add(field.Add("Effects"), screen, flow, camera);
        return flow;
    }

    static void Build(Scene scene)
    {
        var enemy = new ArenaDinosManager_EnemyAI();
        var flow = BuildStage(scene, enemy, out var screen);
        var arena = flow.Object.Add(new ArenaManager
        {
            _Gameplay = Shared.Gameplay,
            _TrainingnSharedData = TrainingContent.Training,
            _BattleSettings = ArenaContent.Arenas,
            _BotSettings = Economy.One<ArenaNetworkBotSettingsContainer>(),
            _PlayerRank = Shared.ArenaRank,
            _Flow = flow,
            _PlayerDinosManager = (ArenaDinosManager_Player)flow._Player,
            _EnemyAIDinosManager = enemy,
            _Backdrops = AddBackdrop(flow.Object),
        });
        ArenaCrowd.Add(flow.Object.Add("Crowd"), flow);
        ArenaPanels.AddProgress(screen, flow);
        ArenaPanels.AddPreparation(screen, arena);
    }

    /// <summary>
    /// The wall at its foot is drawn a second time, for the crowd to come out from behind. That happens in the middle only.
    /// </summary>
    public static Panorama[] AddBackdrop(SceneObject field)
    {
        Panorama[] layers = [Add("Backdrop", SortingLayers.Scenery, Screen.Height), Add("Wall", SortingLayers.Fences, WallHeight)];
        layers[^1].Object.Add<Mask>();
        return layers;

        Panorama Add(string name, int layer, float height)
        {
            var sheet = field.Add(name).Sized(Screen.Width, Screen.Height).Scaled(Overscan / 100);
            (sheet.Transform.Position, sheet.Sorting) = (Screen.Center / 100, new(layer));
            return sheet.Add(new Panorama { Fill = height / Screen.Height });
        }
    }
}
