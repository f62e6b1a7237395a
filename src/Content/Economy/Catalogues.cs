/*
 * Registers the finishing steps that Economy runs on assets once their table values are in.
 * Economy's static constructor calls Describe, which makes no asset itself; the steps run later,
 * as assets are first asked for. They link assets to one another and derive picture paths from
 * ids.
 */
namespace Kroxy.Content;

/// <summary>What the game's catalogues need beyond their tables: pictures, and their links to one another.</summary>
static class Catalogues
{
    public static void Describe()
    {
        Economy.Finish<GameplaySO>(FinishGameplay);
        Economy.Finish<DinosaurSO>(Species.Finish);
        Economy.Finish<LocationSO>(FinishLocation);
        Economy.Finish<TotemPerk>(FinishPerk);
        Economy.Finish<TotemPerkContainer>(perks => perks._TotalNumTotems = Shared.TotalNumTotems);
    }

    /// <summary>
    /// Assets asked for here have their table values, but their own finishing may still be queued.
    /// The achievements must be in place before UpdateRewards is called on their container.
    /// </summary>
    static void FinishGameplay(GameplaySO gameplay)
    {
        gameplay._Achivements = Economy.One<AchievementsSO>();
        gameplay._TicketBooth = Economy.One<TicketBoothSO>();
        gameplay._Achivements._Achievements = Economy.All<AchievementSO>();
        gameplay._Achivements.UpdateRewards(gameplay._AchivementsReward);
        foreach (var island in gameplay._MultiDigIslandsData.Concat(gameplay._MultiDigLocalIslandsData))
        {
            island._DataPath = $"Islands/{island._ID}";
            Resources.Register(island._DataPath, () => Economy.Named<MultiDigIslandSO>(island._ID));
        }
    }

    /// <summary>A location without pictures of its own has those of its area.</summary>
    static void FinishLocation(LocationSO location, Row row)
    {
        location._Gameplay = Shared.Gameplay;
        // The site picture alone decides for all four paths, so a location that has one needs its
        // own sand, ground and frame too. Without one the row must have an "area": area "north"
        // gives dig;sand_north, dig;frame_north and so on.
        string look = Pictures.Find($"dig;site_{location._ID}") is null ? row.Note("area") : location._ID;
        (location._LocationPiasekPath, location._GroundPath) = ($"dig;sand_{look}", $"dig;ground_{look}");
        (location._FramePath, location._SurroundingsPath) = ($"dig;frame_{look}", $"dig;site_{look}");
    }

    static void FinishPerk(TotemPerk perk)
    {
        perk._Info = "+{0}%";
        // Any other id is itself the icon's name, so a new perk needs a picture of that name or a
        // case here.
        perk._IconActive = perk._IconNotActive = perk.AssetName switch
        {
            "piggy" => "icons;piggy_2",
            "daily_gift" => "icons;gift",
            var battleValue => $"icons;{battleValue}",
        };
    }
}
