/*
 * Builds the machine from pictures and one Clip that moves them. Build creates the clip, the
 * helpers add parts and tracks to it, and then it goes to a ClipPlayer, with an Animator that
 * plays it once on FactoryPage.ProductionTrigger and returns to idle. Parts are added from back to
 * front, so their order matters: the product comes before the body and so emerges from behind it.
 * The product rides on a clip of its own, and the page receives ProductAt as the delay for showing
 * it.
 */
namespace Kroxy.Content;

/// <summary>The dinosaur that chews raw materials into products. Places count from its feet, y down.</summary>
static class FactoryMachine
{
    const float WorkSeconds = 2.4f, ChewSeconds = 0.36f, RideSeconds = 0.9f;
    /// <summary>
    /// Four chews take 4 * 0.36 = 1.44 seconds and so end before the product appears at 1.5.
    /// </summary>
    const int Chews = 4;

    /// <summary>The belt moves from the moment the product appears.</summary>
    const float ProductAt = WorkSeconds - RideSeconds;

    public static void Build(SceneObject machine, FactoryPage page)
    {
        var work = new Clip(FactoryPage.ProductionTrigger, WorkSeconds);
        machine.Glue("rooms;factory_pipes");
        // Centres three hoppers: place - 1 gives x as -235, 0 and 235.
        foreach (var (place, resource) in Economy.All<FactoryReasource>().Index())
            AddHopper(machine, resource, 235 * (place - 1), work);
        machine.Glue("rooms;factory_back");
        AddInnards(machine, work);
        AddBelt(machine, work);
        AddProduct(machine.Add("Product", active: false).At(-275, 138), page);
        machine.Glue("rooms;factory_body");
        // Begins and ends at 70, so the return to idle makes no jump.
        work.Turn(machine.Glue("rooms;needle", 293, -96, scale: 0.7f), (0, 70), (0.9f, -90), (1.2f, -70),
            (ProductAt, -115), (WorkSeconds, 70));
        AddHead(machine.Add("Head").At(77, 180), work);

        machine.Add(new ClipPlayer { UnscaledTime = true }.Add(work)).Sample();
        page._AnimatorCreatingItem = machine.Add(new Animator
        {
            UnscaledTime = true,
            Controller = new AnimatorController().Still(FactoryPage.IdleState)
                .Once(work.Name, work.Name, then: FactoryPage.IdleState),
        });
        (page._DelayShowCreatedItem, page._SfxCollected) = (ProductAt, "sfx/digsite/find_item");
        page._FxCollected = Effects.Burst(machine.Add("Collected").At(-275, 138).Scaled(122), Particles.Stars, 14).OnCall();
    }

    static void AddHopper(SceneObject machine, FactoryReasource resource, float x, Clip work)
    {
        string kind = FactoryContent.NameOf(resource);
        var hopper = machine.Add($"Hopper{resource._Type}").At(x, 440);
        var heap = hopper.Glue($"rooms;heap_{kind}");
        var lump = heap.Add("Lump");
        lump.Glue($"rooms;lump_{kind}", 0, -150);
        hopper.Glue($"rooms;hopper_{kind}");
        var amount = hopper.AddLabel("Amount", Words.None, Styles.Outlined).At(25, 92).Sized(86, 40);
        hopper.Add(new FactoryHopper { _Resource = resource, _Heap = heap, _Amount = amount });
        // Three hops, 80, 64 and 44 high, landing at 0.3, 0.6 and 0.9 seconds. The clip moves the
        // lump and the hopper but not the heap, which is handed to FactoryHopper.
        work.Move(lump, (0, 0, 0), (0.15f, 12, 80), (0.3f, 20, 0), (0.45f, 0, 64), (0.6f, -14, 0), (0.75f, -6, 44), (0.9f, 0, 0))
            .Turn(hopper, (0, 0), (0.1f, 2.5f), (0.3f, -2.5f), (0.5f, 2), (0.7f, -1.5f), (0.9f, 0));
    }

    static void AddInnards(SceneObject machine, Clip work)
    {
        var big = machine.Glue("rooms;gear_big", 183, -232).Add(new Spin { Period = -14 });
        var small = machine.Glue("rooms;gear_small", 245, -189).Add(new Spin { Period = 9.8f });
        var fire = machine.Add("Fire").At(205, 44);
        fire.Glue("rooms;factory_fire").Add(new Pulse { Amount = 0.06f, Period = 0.5f });
        var smoke = Effects.Stream(machine.Add("Smoke").At(343, 336).Scaled(122),
            Particles.Puffs with { Direction = (95, 125), Life = (0.8f, 1.3f), Gravity = -1.6f }, rate: 1.5f);
        work.Stretch(fire, (0, 1, 1), (0.3f, 1.1f, 1.5f), (ProductAt, 1.1f, 1.5f), (WorkSeconds, 1, 1))
            .Set(Hurry, (0, 1), (0.3f, 14), (ProductAt, 14), (WorkSeconds, 1));

        // A shorter period turns faster: at pace 14 the big gear's goes from -14 to -1, and the
        // smoke's rate from 1.5 to 21. Pace 1 has to give the starting values set above, and pace
        // must not be zero.
        void Hurry(float pace) => (big.Period, small.Period, smoke.Rate) = (-14 / pace, 9.8f / pace, 1.5f * pace);
    }

    static void AddBelt(SceneObject machine, Clip work)
    {
        const int Frames = 15;
        // Sixteen keys, 0.06 seconds apart, from 1.5 to 2.4. As 15 is a multiple of 3, the last
        // one shows belt_1 again, the picture at rest.
        work.Frames(machine.Glue("rooms;belt_1").Get<SpriteRenderer>()!, [.. Enumerable.Range(0, Frames + 1)
            .Select(frame => (ProductAt + RideSeconds * frame / Frames, (Sprite)$"rooms;belt_{frame % 3 + 1}"))]);
    }

    static void AddHead(SceneObject jaw, Clip work)
    {
        // The jaw turns about its own place at (77, 180), so its pictures are shifted back by as
        // much to line up with the machine. Glue counts y down where At counts it up, hence 180 in
        // both.
        jaw.Glue("rooms;factory_head", -77, 180);
        work.Active(jaw.Glue("rooms;factory_blink", -77, 180), (0, false), (0.1f, true), (ProductAt, false));
        List<(float, float)> turns = [(0, 0)];
        for (int chew = 0; chew < Chews; chew++)
        {
            float bite = (chew + 0.5f) * ChewSeconds;
            AudioClip crunch = $"sfx/mine/dig_hit_{chew % 3 + 1}";
            // The first chew turns the jaw to 13 at 0.18 seconds and back to -3 at 0.36, where the
            // next one begins.
            turns.AddRange((bite, 13), (bite + ChewSeconds / 2, -3));
            work.At(bite, () => KroxySfxManager.PlayOnceSfx(crunch));
        }
        work.Turn(jaw, [.. turns, (WorkSeconds, 0)]).At(WorkSeconds - 0.05f, () => KroxySfxManager.PlayOnceSfx("sfx/park/bell"));
    }

    /// <summary>The product comes out of the throat, rides to the belt's end, and waits there in a glow.</summary>
    static void AddProduct(SceneObject root, FactoryPage page)
    {
        var ready = root.Add("Ready");
        ready.AddRays(size: 300, period: 12, Palette.Gold);
        page._CreatedItemAmount = ready.AddLabel("Amount", Words.None, Styles.Outlined with { Size = 44 })
            .At(0, 106).Sized(170, 60);
        var rider = root.Add("Rider");
        page._CreatedItemImg = rider.AddIcon("Picture", null, 140);
        page._CreatedItemImg.Object.Add(new Pulse { Amount = 0.04f, Period = 1 });
        rider.Sized(190).AddTapArea("ButtonTake", page.EvCreatedItemPressed).OnEnter();
        var finger = root.Add("Hint").At(30, -40);
        finger.Sorting = new(SortingLayers.Screen, 1);
        TutorialPointers.AddHand(finger).Add(new Bob { Reach = new(-6, 9), Period = 0.9f });
        // The ride lasts as long as the belt moves, 0.9 seconds. After it the glow and the amount
        // grow, and the hand appears at 1.7. The picture's pulse sits on a child, so it does not
        // disturb the rider's scale.
        root.Plays(new Clip("Ride")
            .Move(rider, (0, 295, 0), (RideSeconds, 0, 0)).Eased(Curve.Linear).Scale(rider, (0, 0), (0.3f, 1))
            .Scale(ready, (RideSeconds, 0), (RideSeconds + 0.3f, 1)).Eased(Curve.Overshoot)
            .Active(finger, (0, false), (RideSeconds + 0.8f, true)), unscaledTime: true);
        page._CreatedItemRoot = root;
    }
}
