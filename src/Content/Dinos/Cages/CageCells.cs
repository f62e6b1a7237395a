using static Kroxy.Content.Cells;

namespace Kroxy.Content;

/// <summary>The cage of each species: a ground or a tank, with all that both kinds have in front of them.</summary>
public static class CageCells
{
    public static void Register()
    {
        foreach (var species in Economy.All<DinosaurSO>()) Resources.Register("Cages", species._KroxyCageTemplate!);
    }

    internal static Template For(DinosaurSO species) => new($"Cage{species._ID}", root => Build(root, species));

    static void Build(SceneObject root, DinosaurSO species)
    {
        var cage = Cell(root, new KroxyParkCell_Cage());
        cage._CommonSettings = Economy.One<KroxyCageCommonSettingsSO>();
        cage._EventOnFocus = CageDinos.ShowOf(species);
        cage._Look = root.Add(new CageLook { _WaitTimeToPlayUpgradeFX = 0.1f, _WaitTimeToSwitchUpgradeSprite = 0.3f });

        // The same species has the same reef at every visit, and its neighbours have others.
        if (species._LivesUnderwater) WaterCage.Build(cage, gardener: new Random((int)species._ID));
        else LandCage.Build(cage, species._Grounds![0]);

        cage._Look._UpgradeFX = UpgradeCloud(Layer(root, "UpgradeFX", SortingLayers.Effects));
        cage._InfoBoard = CageSigns.InfoBoard(root, 1.45f, -0.95f);
        HumanWalkways.Fence(cage);
        Slots(cage, onLand: !species._LivesUnderwater);
    }

    /// <summary>Gives a cage the area, in the cell's coordinates, that its dinosaurs keep to.</summary>
    internal static void Enclose(KroxyParkCell_Cage cage, Rect area)
    {
        cage._CageRoot = Point(cage.Object, "Dinos", area.Center.X, area.Center.Y);
        cage._MoveQuadSize = area.Size / 2;
        cage._BlindSpot = new(new Vector2(1, 0) - area.Center, new(1.5f, 1.5f));
    }

    /// <summary>Has a thing appear once the cage has been upgraded so often.</summary>
    internal static void FromLevel(KroxyParkCell_Cage cage, int first, SceneObject thing) =>
        cage._Look._LevelShown.Add(level => thing.SetActive(level >= first));

    /// <summary>Thick enough to hide the moment in which one wall becomes another.</summary>
    static ParticleSystem UpgradeCloud(SceneObject top)
    {
        var wall = ParticleShape.Box(Width - 0.6f, 1.6f) with { Position = new(0, 5.4f) };
        var ground = ParticleShape.Box(Width - 0.6f, 4) with { Position = new(0, 2.5f) };
        var rising = Particles.Stars with { Direction = 90, Speed = (1.5f, 3.2f), Drag = 0.6f, Gravity = 0 };
        var cloud = Effects.Burst(top, Particles.Puffs with { Size = (1.5f, 2.2f), Life = (0.7f, 1) }, 16, wall, [0, 0.15f]);
        Effects.Burst(top.Add("Dust"), Particles.Puffs with { Size = (1, 1.6f) }, 10, ground, [0.05f, 0.2f]);
        Effects.Stream(top.Add("Stars"), rising, 36, ground, 0.9f);
        Effects.Stream(top.Add("Sparkles"), Particles.Sparkles, 30, wall, 1.6f);
        foreach (var system in top.GetAllInChildren<ParticleSystem>()) system.PlayOnShow = false;
        return cloud;
    }

    /// <summary>Saves know these places by the species and their names.</summary>
    static void Slots(KroxyParkCell_Cage cage, bool onLand)
    {
        cage._GiftSlots = [cage.GiftSlot("GiftLeft", -2.4f, -0.9f), cage.GiftSlot("GiftMiddle", 0, -0.35f)];
        cage._TobbelSlots = [cage.ExplorerSlot("ExplorerWall", 1.2f, 6.2f), cage.ExplorerSlot("ExplorerPath", -2.75f, -0.3f)];
        cage._SpecialEventSlots = [cage.Slot("SeasonalGift", -1.5f, -1.95f)];   // in front of the onlookers
        if (!onLand) return;
        cage._HidingPlacesEasy = [BeforeAllDinos("HideoutEasy", 0.4f)];
        cage._HidingPlacesHard = [BeforeAllDinos("HideoutHard", 2)];

        // The bush stands at the back, and yet nobody who stands there hides it.
        Transform BeforeAllDinos(string name, float x) => Point(cage.Slot(name, x, 0.01f).Object, "Bush", 0, 4);
    }

    static Transform Point(SceneObject parent, string name, float x, float y) => parent.Add(name).At(x, y).Transform;
}
