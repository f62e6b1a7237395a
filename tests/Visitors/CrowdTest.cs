namespace Kroxy.Tests.Visitors;

/// <summary>The base of tests in a park with visitors, where no zoo event begins unless the test begins it.</summary>
public abstract class CrowdTest : ParkTest
{
    protected static KroxyHumanManager Crowd => KroxyHumanManager.singleton;
    protected static KroxyParkCell_Entrance Entrance => (KroxyParkCell_Entrance)Park.GetCell(0)!;
    protected static IEnumerable<KroxyHuman> Everybody => Crowd.ActiveHumans.Concat(Crowd.Staff);

    protected void EnterCrowd(bool open = true, SamplePark? park = null)
    {
        park ??= SampleSaves.Grown();
        park.Save._TicketBoothClickTime = DateText.Invariant(TimeManager.Now.AddDays(open ? 0 : -3));
        park.Save._NextDailyTaskTime = UtilTime.SaveTime(TimeManager.Now.AddYears(1));
        EnterPark(park);
        Assert.Equal(open, Park.IsParkOpen);
    }

    protected static T The<T>() where T : class => Assert.Single(Park.Object.GetAllInChildren<T>(includeInactive: true));
    protected static ZooEventsSO Event(string id) => Economy.Named<ZooEventsSO>(id);

    protected static void CallOff(ZooEventsSO zooEvent)
    {
        zooEvent.Deactivate();
        KroxyParkSpecialEventsManager.EventSpecialEventCancelled.FastInvoke(zooEvent);
    }

    protected static void LookAt(Vector2 point) => Eye.MoveToParkCellNow(new(Maths.Round(point.X / Cells.Width)));

    /// <summary>Follows a thing with the camera until nothing stands before it, and taps it.</summary>
    protected void TapOn(SceneObject thing, Func<Vector2> foot)
    {
        Vector2 point = default;
        Until(() =>
        {
            if (!Park.MainCamera.View.Grown(0.2f).Contains(foot())) LookAt(foot());
            point = Enumerable.Range(1, 6).Select(step => Park.ParkToScreenPoint(foot() + new Vector2(0, step * 0.2f)))
                .FirstOrDefault(spot => Screen.Rect.Grown(-20).Contains(spot) && Stage.Pick(spot)?.IsInside(thing) == true);
            return point != default;
        }, what: $"a clear view of {thing}");
        Host.Tap(point);
    }

    protected void TapOn(KroxyHuman human) => TapOn(human.Object, () => human.Position);

    /// <summary>A visitor of the test's own, who has just reached a point.</summary>
    protected static KroxyHuman Visitor(KroxyNavPoint point, Template<KroxyHuman>? kind = null)
    {
        var human = (kind ?? HumanKinds.Adult).Instantiate(Crowd.Object);
        human.CanDropCoins = true;
        human.Init(Park, Crowd, point);
        return human;
    }

    /// <summary>Every dinosaur of the save that is out of its box is at home in its cage.</summary>
    protected static void AssertAllDinosAtHome()
    {
        foreach (var cage in Park.GetAllCages().Where(cage => !cage.HasDinoBox))
        {
            Assert.Equal(cage.SaveData._Dinos.Count, cage.NumDinosActive + cage.NumDinosTraining);
            Assert.All(cage.ActiveDinos, dino => Assert.True(dino is { IsAlive: true, Object.IsActiveSelf: true }
                && dino.Object.IsInside(cage.Object) && dino.FSM.State is not (FSMDinoStateRunaway or FSMDinoStateSwitchedCage)));
        }
    }
}
