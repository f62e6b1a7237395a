namespace Kroxy.Tests.DigSite;

/// <summary>The base of tests that dig: they travel there from the real park, and play with the pointer.</summary>
public abstract class DigTest : ParkTest
{
    protected static KroxyDigSiteManager Site => Find("DigSite").Get<KroxyDigSiteManager>()!;
    protected static SaveFile Live => SaveGame.File;

    protected static IntVariable Pickaxes => DigSiteContent.Pickaxes;
    protected static List<BoneBox> Boxes => Scenes.FindAll<BoneBox>(includeInactive: true).ToList();
    protected static bool ExitShows => Scenes.Find("ButtonExit") is { IsActive: true };

    /// <summary>A park with one cage, whose owner knows every tutorial but these.</summary>
    protected static SamplePark Digger(params KroxyTutorialSO.eTutorialID[] unknown)
    {
        var park = new SamplePark(xp: 8, coins: 500, gems: 5) { Save = { _GamesNoCounter = 20, _NextEggEvent = 99 } };
        park.Cage(eDinoID.Dino5, 1);
        park.Save._TutorialCompleted.RemoveAll(name => unknown.Any(tutorial => $"{tutorial}" == name));
        return park;
    }

    protected static List<T> Buried<T>() where T : KroxyDigSiteObject =>
        [.. Site.Cells.SelectMany(cell => cell.Objects).OfType<T>().Distinct()];

    protected static KroxyDigSiteCell CellOf(KroxyDigSiteObject thing) => Site.CellAt(thing.DigSitePosition)!;


    protected void StartDig(SamplePark? park = null, string location = "beach")
    {
        EnterPark(park ?? Digger());
        Live.SelectedLocationID = location;
        Travel(Place.DigSiteSelector);
        Travel(Place.DigSite);
    }

    /// <summary>Buries the same boxes anew until the field is as the test needs it.</summary>
    protected void Rebury(Func<bool> isAsNeeded)
    {
        for (int tries = 0; !isAsNeeded(); tries++)
        {
            Assert.True(tries < 300, "No such field came up.");
            Site.Clear();
            Site._DigPage._PiasekManager.ClearMask();
            Site.InitSite(Site.SelectedLocation, Boxes);
        }
        Host.Step();
    }

    /// <summary>Digs the cell if that is still to do, and taps it.</summary>
    protected void Tap(KroxyDigSiteCell cell)
    {
        if (!cell.isDigged) Host.Tap(cell.Area.Center);
        Host.Tap(cell.Area.Center);
    }

    protected void Break(KroxyDigSiteCell cell)
    {
        Tap(cell);
        Until(() => !cell.HasStone, seconds: 4);
    }

    /// <summary>Takes a part out of the sand and holds it a little way off.</summary>
    protected void Lift(KroxyDigSiteObject_Bone part)
    {
        var cell = CellOf(part);
        if (!cell.isDigged) Host.Tap(cell.Area.Center);
        Input.Press(cell.Area.Center);
        Host.Step();
        Input.Move(new(375, 200));
        Host.Run(0.3f);
    }

    /// <summary>Breaks what lies on its parts, and carries each to a corner of the box.</summary>
    protected void Fill(BoneBox box)
    {
        Until(() => box.Transform.WorldScale.X > 0.7f);
        foreach (var wanted in box.GetTrueElements())
        {
            var part = Buried<KroxyDigSiteObject_Bone>().First(part => part.Sprite == wanted._BonePart);
            Site.Cells.FindAll(cell => cell.HasStone && cell.Objects.Contains(part)).ForEach(Break);
            if (!CellOf(part).isDigged) Host.Tap(CellOf(part).Area.Center);
            Host.Drag(CellOf(part).Area.Center, box.Transform.ToWorld(box.Transform.Rect.Min + new Vector2(9)), 0.8f);
            Until(() => !part.IsAlive, seconds: 1);
        }
    }

    /// <summary>Opens a dialog by a button that may still be on its way in.</summary>
    protected void Open(string button, string dialog)
    {
        Host.Run(0.5f);
        Tap(button);
        UntilDialog(dialog, seconds: 3);
    }
}
