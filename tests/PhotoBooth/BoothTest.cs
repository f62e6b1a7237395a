namespace Kroxy.Tests.PhotoBooth;

/// <summary>The base of tests that play in the photo booth.</summary>
public abstract class BoothTest : ParkTest
{
    protected static PhotoBoothManager Picture => Only<PhotoBoothManager>();
    protected static PhotoBoothMenu_MenuSettings Tools => Only<PhotoBoothMenu_MenuSettings>();

    /// <summary>Twins of whom the second wears a hat, a cage that is still a box, a find, one that is used up, a guest.</summary>
    protected static SamplePark Studio()
    {
        var park = new SamplePark(xp: 7, coins: 10, gems: 0);
        park.Dress(park.Cage(eDinoID.Dino2, 3, 3)._Dinos[1], "hat_top_hat");
        park.Boxed(eDinoID.Dino1, 1);
        park.Save._Trashe.Add("boot", 1);
        park.Save._Trashe.Set("can", 0);
        park.Save.DiscoverID("pirate");
        return park;
    }

    protected static SlotStrip Strip(string tab) => Find($"Strips/{tab}").Get<SlotStrip>()!;

    protected void EnterBooth()
    {
        EnterPark(Studio());
        Travel(Place.PhotoBooth);
        Host.Run(1);
    }

    protected void LeaveAndReturn()
    {
        Tap("Header/ButtonBack");
        Until(() => Scenes.IsLoaded(KroxyParkManager.SceneName) && KroxyParkFader.Underway is null);
        Travel(Place.PhotoBooth);
    }

    protected void Open(string tab)
    {
        if (Find($"Tab{tab}").Get<CategoryButton>() is { IsSelected: false } closed) closed.EvButtonPressed();
        Host.Run(1);
    }

    protected void Choose(string tab, int slot)
    {
        Open(tab);
        Tap($"{tab}/Slot{slot}");
    }

    /// <summary>Drags a sticker out of its strip to a point of the screen.</summary>
    protected PhotoBoothItem Put(string tab, int slot, float x, float y)
    {
        Open(tab);
        Host.Drag(Screen.PointOf(Strip(tab).Slots[slot].Object), new(x, y), 0.2f);
        Host.Run(0.5f);
        return Picture.Items[^1];
    }

    protected void Press(string tool, int times = 1)
    {
        var button = Screen.PointOf(Find($"Tools/Button{tool}"));
        for (int i = 0; i < times; i++) Host.Tap(button);
        Host.Run(0.4f);
    }
}
