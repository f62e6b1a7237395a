/*
 * Completes each DinosaurSO with pictures, sounds, grounds, cage walls and the measures of its
 * levels, mostly worked out from its id and its entry in species.json. Finish does this for one
 * species and calls Voice, Ground, Wall and Looks for the parts. Picture names are built as id and
 * level, and must match the names in wear.json for the figures to be found.
 */
using System.Text.Json;

namespace Kroxy.Content;

/// <summary>Gives each kind of dinosaur its pictures, measures and voice, from species.json.</summary>
public static class Species
{
    /// <summary>
    /// Ids must be unique, or building the table throws, and in lower case, since lookups use the
    /// lowered enum name.
    /// </summary>
    static readonly Dictionary<string, JsonElement> Table = JsonElement.Parse(ContentFiles.ReadText("species.json")!)
        .EnumerateArray().ToDictionary(species => species.GetProperty("id").GetString()!);

    /// <summary>Species of a family share their skeleton and their way of moving.</summary>
    public static string FamilyOf(eDinoID id) => Table[id.ToString().ToLowerInvariant()].GetProperty("family").GetString()!;

    internal static void Finish(DinosaurSO kind)
    {
        string art = kind._ID.ToString().ToLowerInvariant();
        string family = FamilyOf(kind._ID);
        var levels = Table[art].GetProperty("levels").EnumerateArray();

        kind._Gameplay = Shared.Gameplay;
        // The remainder picks one of three voices: id number 7 gives 7 % 3 + 1 = 2.
        kind._SfxSettings = Voice(family, variant: (int)kind._ID % 3 + 1);
        kind._StickerIcon = $"dino_heads;{art}";
        kind._BoostEyeDecoration = Economy.Named<DinosaurDecorationSO>("glasses_goggles");
        kind._ArenaEnemyDinoAnimations = Figures.ArenaMoves;
        // "grounds" is optional; without it the species keeps the grounds it already has.
        if (Table[art].TryGetProperty("grounds", out var grounds))
            kind._Grounds = [.. grounds.EnumerateArray().Select(name => Ground(name.GetString()!))];
        (kind._PooTemplate, kind._DiamondPooTemplate) = (DinoDroppings.Plain, DinoDroppings.Golden);
        kind._KroxyCageTemplate = CageCells.For(kind);
        kind._GfxContainer = new()
        {
            _KroxyDinoGfxTemplateAsset = CageDinos.PathOf(kind),
            _IncubatorDinoHead = $"dino_heads;{art}",
            _DinoGfxLvl = [.. levels.Select((level, index) => Looks($"{art}_{index + 1}", family, level))],
        };
        // Indices 0 and 1 give wall1 and wall2 to both diets; at index 2 a hunter gets wall3 and a
        // plant eater wall4.
        foreach (var (index, upgrade) in kind._CageUpgradeLevels.Index()) upgrade._CageSpritePath = Wall(kind, index);
    }

    static CageGroundSO Ground(string name)
    {
        // Species may name the same ground. Everything set here depends on the name alone, so
        // doing it again changes nothing.
        var ground = Economy.Named<CageGroundSO>(name);
        (ground._Floor, ground._Lair) = ($"habitats;ground-{name}", $"habitats;lair-{name}");
        ground._Decor = [$"habitats;{name}1", $"habitats;{name}2", $"habitats;{name}3"];
        ground._IsDark = name is "moss" or "ash";
        return ground;
    }

    /// <summary>In the end a hunter lives in a temple and a plant eater in a palace.</summary>
    static string Wall(DinosaurSO kind, int upgradeLevel) =>
        upgradeLevel >= 2 && kind._DinoType == DinosaurSO.EDinoType.HERBIVOROUS ? "cage;wall4" : $"cage;wall{upgradeLevel + 1}";

    static DinoSfxSettingsSO Voice(string family, int variant)
    {
        // Four families borrow another's roar at a changed pitch; any other needs roar clips under
        // its own name.
        var (roar, pitch) = family switch
        {
            "raptor" => ("theropod", 1.25f),
            "dragon" => ("theropod", 0.88f),
            "plated" => ("horned", 0.92f),
            "duckbill" => ("longneck", 1.3f),
            _ => (family, 1f),
        };
        // The first entry stays 1 for all families, and the rest fall as the dinosaur grows: a
        // raptor goes from 1.6875 down to 1.1.
        float[] pitchByLevel = [1, 1.35f * pitch, 1.2f * pitch, 1.08f * pitch, 0.98f * pitch, 0.88f * pitch];
        return new()
        {
            _ClipRoar = $"sfx/dinos/roar_{roar}_{variant}",
            _ClipBabyRoar = $"sfx/dinos/roar_baby_{variant}",
            _SfxRoar = [.. pitchByLevel.Select(levelPitch => new SfxSettingsSO { _Pitch = levelPitch })],
        };
    }

    /// <summary>
    /// The picture's name ties sprite and skeleton together, so the figure template must be
    /// registered under exactly this name.
    /// </summary>
    static DinoGfxLvlSO Looks(string picture, string family, JsonElement level) => new()
    {
        AssetName = picture,
        _SpritePath = $"dinos;{picture}",
        _SkeletalTemplatePath = $"Figures/{picture}",
        _Family = family,
        _Size = new(level.GetProperty("length").GetSingle(), level.GetProperty("height").GetSingle()),
        _Grip = new(level.GetProperty("grip")[0].GetSingle(), level.GetProperty("grip")[1].GetSingle()),
        _WalkSpeed = level.GetProperty("walk").GetSingle(),
        _RunSpeed = level.GetProperty("run").GetSingle(),
    };
}
