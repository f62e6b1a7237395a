/*
 * Picks one affordable mine at random, reaches it over the map and digs until nothing useful is
 * left to do. Enter settles the area first, because Spot is built from it. Stay then repeats
 * IsSpent, which takes one small step per call and returns true once the dig is over. After a
 * possible second round with shovels from an ad, Leaves is repeated until the park button takes a
 * tap.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>A mine of the map: dynamite into the first hole, shovels to where something peeps out or may lie.</summary>
sealed class MapMine(Hands hands, Manners manners) : MapOuting(hands, manners)
{
    const float LongestDig = 120;

    DungeonManager m_pDig = null!;

    public override float Pull => 0.8f;
    public override bool IsOpen => Affordable.Any();

    protected override Place Place => Place.SpecialDigSite;
    protected override string Spot => $"Area_{m_strArea}/Mine/Open";

    /// <summary>The areas whose mines are open and cost no more than half of the purse.</summary>
    static IEnumerable<string> Affordable =>
        from area in Shared.Gameplay._Lokacje
        let mine = Shared.Gameplay.GetLocation($"mine_{area._ID}")
        where mine is not null && Shared.XP.IsAvailable(mine._UnlockXP) && mine.GetPrice() <= Shared.Coins.RealValue / 2
        select area._ID;

    string m_strArea = "";

    protected override bool Enter()
    {
        // The query runs anew whenever it is read, so one copy keeps the count and the pick in
        // step. With no area left, the visit ends before the map is touched.
        string[] areas = [.. Affordable];
        if (areas.Length == 0) return false;
        m_strArea = areas[Luck.Next(areas.Length)];
        return base.Enter();
    }

    protected override bool Stay()
    {
        if (!Arrives()) return false;
        Tap("DialogDungeonTutorial/ButtonGo", patience: 3);
        m_pDig = Scenes.FindAll<DungeonManager>()[0];
        // Soon counts only its own pauses of 0.1 s, so 120 allows about 1200 attempts; waits and
        // drags inside IsSpent come on top.
        bool isDone = Soon(IsSpent, LongestDig);
        if (isDone && m_pDig.OffersRefill && m_pDig._Finds.NumMissed > 0 && Luck.Next(3) == 0 && AdsManager.IsAdReady())
            isDone = WatchAd() && Soon(IsSpent, LongestDig);
        return Soon(Leaves, patience: 20) && isDone;
    }

    bool IsSpent()
    {
        if (Hands.Dialog is DialogMentor) Hands.Press(Key.Enter);
        if (Hands.Dialog is not null || !m_pDig._Grid.IsStill || m_pDig._Grid.IsDigging) return false;
        // Free finds are taken before any check for the end, so none is left lying when the
        // shovels run out.
        if (m_pDig._Finds.All.FirstOrDefault(find => find.CanBeCollected) is { } free)
        {
            Hands.Tap(m_pDig._Grid.ScreenPointOf(free.Cells[0]));
            Hands.Wait(0.5f);
            return false;
        }
        if (m_pDig._Finds.NumMissed == 0) return true;
        if (m_pDig._Toolbox.Special is { CanBeCarried: true } tool && TargetOf(tool) is { } target)
        {
            Hands.Drag(Screen.PointOf(tool.Object), target, seconds: 0.6f);
            return false;
        }
        if (!m_pDig.CanPlay || Ground() is not { } place) return true;
        Hands.Tap(m_pDig._Grid.ScreenPointOf(place));
        return false;
    }

    /// <summary>For a second set of shovels.</summary>
    bool WatchAd() => Tap("ButtonBuyMore") && Tap("DialogMineNoTools/ButtonWatchAd")
        && Hands.Until(() => m_pDig.CanPlay && Hands.Dialog is null, seconds: 20);

    /// <summary>
    /// The cast to a nullable makes "no cell accepts the tool" come out as null; a plain Vector2
    /// would default to (0, 0) and be taken for a target.
    /// </summary>
    Vector2? TargetOf(DungeonTool_Special tool) => m_pDig._Grid.Cells.Select(cell => cell.Place).Where(tool.Accepts)
        .Select(place => (Vector2?)m_pDig._Grid.ScreenPointOf(place)).FirstOrDefault();

    /// <summary>What covers the rest of a find that peeps out, or else any.</summary>
    GridPoint? Ground()
    {
        var grid = m_pDig._Grid;
        var peeping = m_pDig._Finds.All.Where(find => !find.IsCollected && find.Cells.Any(grid.IsEmptyCell));
        var hard = grid.Cells.Where(cell => cell.IsDestructable).Select(cell => cell.Place).ToHashSet();
        var near = peeping.SelectMany(find => find.Cells).Where(hard.Contains).ToList();
        // Null comes back only when no cell can be broken, and IsSpent then ends the dig.
        return near.Count > 0 ? near[0] : hard.Count > 0 ? hard.ElementAt(Luck.Next(hard.Count)) : null;
    }

    /// <summary>By the summary if there is one, or else by the crate.</summary>
    bool Leaves()
    {
        if (Hands.Dialog is null) Hands.Press(Key.Escape);
        return Hands.Tap("ButtonPark");
    }
}
