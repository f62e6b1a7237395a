/*
 * Builds the truck that carries the bones, and the template for one socket on its decks. The parts
 * are tied to the edges of the truck's rectangle, so when its width changes, bed, decks and rear
 * wheel move along without being laid out again.
 */
namespace Kroxy.Content;

/// <summary>The truck. Its rectangle begins behind the cab and is as wide as the sockets, so bed and rear wheel follow.</summary>
static class BoneTruck
{
    public static readonly Template<BoneInventoryElement> Socket = new("Socket", root =>
    {
        root.Sized(100, 124).Add<HitArea>();
        root.AddPicture("Empty", "workshop;bar-socket-empty");
        var element = root.Add(new BoneInventoryElement { _SfxBonePicked = "sfx/digsite/bone_pick" });
        element._Stocked = root.AddPicture("Stocked", "workshop;bar-socket").Object;
        // The glow is a child of the stocked picture, so hiding that hides the glow too.
        element._EpicGlow = element._Stocked.AddIcon("Glow", "effects;glow", 104).At(0, 6)
            .Tinted(Palette.Gold.WithAlpha(0.7f)).Object;
        element._ElementImage = root.AddIcon("Picture", null, 80).At(0, 8);
        element._ElementsNo = root.AddPicture("Count", "workshop;bar-count").At(21, -42).Object
            .AddLabel("Value", Words.None, Styles.Body with { Size = 22 }).Fill(6, 2, 6, 6);
    });

    public static KroxyReconstructionPage_Car Build(SceneObject truck)
    {
        // The width of 100 is just a start. With a width of 500 the front wheel stays at 70 and
        // the rear one stands at 444.
        truck.Sized(100, 300).Pin(Anchor.BottomLeft, 376, 0);
        var mover = truck.Add<ObjectInOutTranslate>();
        truck.AddPicture("Bed", "workshop;truck-bed").Fill(-10, 218, -26, 26);
        Transform[] wheels = [Wheel(Anchor.BottomLeft, 70), Wheel(Anchor.BottomRight, -56)];
        // Insets run left, top, right, bottom. Both decks come out 136 high (300 + 28 - 192 and
        // 300 - 92 - 72), and the upper one ends 100 short of the lower, which is the width of one
        // socket.
        var upper = truck.AddPicture("UpperDeck", "workshop;bar").Fill(-8, -28, 80, 192).Object;
        var lower = truck.AddPicture("LowerDeck", "workshop;bar").Fill(-8, 92, -20, 72).Object;
        var cab = truck.Add("Cab").At(Anchor.BottomLeft, 0, 10).Performs("workshop;truck", "workshop", "truck_idle");
        truck.Add(new GarageCarWheels { _Puppet = cab, _Parts = ["wheel1"], _Loose = wheels, _Radius = 34 });
        return truck.Add(new KroxyReconstructionPage_Car
        {
            _Mover = mover,
            _MoverGroup = truck.Add(new ObjectInOutGroup { _TimeInOut = 1.1f, _InOutComponents = [mover] }),
            _SfxEnter = "sfx/digsite/truck_in",
            _SfxExit = "sfx/digsite/truck_out",
            _CarOffsetStartPosition = 820 + MathF.Max(0, Screen.Window.Width - Screen.Width) / 2,
            _LowerDeck = lower.AddRow("Sockets").At(0, 2),
            _UpperDeck = upper.AddRow("Sockets").At(0, 2),
            _UpperDeckRoot = upper,
        });

        Transform Wheel(Vector2 end, float x) => truck.Add("Wheel").At(end, x, 44).Shows("workshop;truck-wheel").Transform;
    }
}
