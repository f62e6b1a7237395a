namespace Kroxy.DigSite;

/// <summary>Chooses which find and which egg a location gives next.</summary>
public static class DigFinds
{
    const int MostTotemsForAnEgg = 2;

    static SaveFile Save => SaveGame.File;

    /// <summary>Each kind as likely as there are pieces of it left here, and not the same twice running unless allowed.</summary>
    public static TrashSO? PullAvailableTrashItem(LocationSO location, bool mayRepeat = false)
    {
        var found = Save._CollectedTrashCounters.GetValueOrDefault(location._ID);
        string? previous = mayRepeat ? null : Save._PrevTrashID.GetValueOrDefault(location._ID);
        List<TrashSO> pool =
        [
            .. location.GetAllItems().Where(offer => offer._Item._ID != previous).SelectMany(offer =>
                Enumerable.Repeat(offer._Item, Math.Max(0, offer._Number - (found?.Get(offer._Item._ID) ?? 0)))),
        ];
        return pool.Count > 0 ? pool.RandomItem() : null;
    }

    /// <summary>An egg that was left in the sand comes back unchanged. None while no species here has a cage for one.</summary>
    public static (EggSO Kind, DinosaurSO Species)? NextEgg(GameplaySO gameplay, LocationSO location)
    {
        var candidates = location.DinoList.FindAll(species => species._Eggs.Length > 0
            && Save._Cages.GetValueOrDefault(species._ID.ToString()) is { _Ready: true, _GoldsNo: <= MostTotemsForAnEgg });
        if (candidates.Count == 0) return null;
        if (string.IsNullOrEmpty(Save._EggCache)) DrawEgg(gameplay, candidates);
        return (gameplay.GetEgg(Save._EggCache), gameplay.GetDino(Save._EggDinoCache)) is ({ } kind, { } dino)
            ? (kind, dino) : null;
    }

    static void DrawEgg(GameplaySO gameplay, List<DinosaurSO> candidates)
    {
        var species = candidates.RandomItem();
        var lots = new FishRandom();
        foreach (var egg in species._Eggs) lots.AddElement(egg._EggProbability);
        var kind = species._Eggs[Math.Max(lots.Losuj() - 1, 0)];
        if (kind._BestValue && candidates.MaxBy(HighestPrice) is { } best && HighestPrice(best) > 0) species = best;
        (Save._EggCache, Save._EggDinoCache) = (kind._EggID, species._ID.ToString());

        int HighestPrice(DinosaurSO dino) =>
            gameplay._Lokacje.Max(location => location.DinoList.Contains(dino) ? location.GetPrice() : 0);
    }
}
