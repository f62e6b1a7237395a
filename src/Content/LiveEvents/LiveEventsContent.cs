namespace Kroxy.Content;

/// <summary>Timed events, the hidden explorer and the seasons' guests.</summary>
public sealed class LiveEventsContent : RoomContent
{
    /// <summary>The hidden explorer, with a <see cref="KroxyParkButton"/> at his top: he peeks out now and then.</summary>
    public static readonly Template Explorer = new("Explorer", root =>
    {
        var figure = root.Add("Figure").Add(new SpriteRenderer { Sprite = "people;explorer_hidden", PixelsPerUnit = 200 });
        root.Plays(new Clip("Peek", 5).Looping()
            .Frames(figure, (0, "people;explorer_hidden"), (3.2f, "people;explorer_peek"), (4.6f, "people;explorer_hidden"))
            .Stretch(figure.Object, (3, 1, 1), (3.2f, 1.08f, 0.88f), (3.4f, 1, 1),
                (4.5f, 1, 1), (4.6f, 1.06f, 0.9f), (4.8f, 1, 1)));
        Cells.Button(root, new(-0.5f, -0.1f, 1, 1));
    });

    /// <summary>He jumps up, waves, and is gone in a puff.</summary>
    public static readonly Template ExplorerFound = new("ExplorerFound", root =>
    {
        root.Sorting = new(SortingLayers.Effects);
        var figure = root.Add("Figure");
        figure.Add(new Puppet { Figure = "people;explorer_found", Motion = "people", DefaultClip = "explorer_found" });
        Effects.Burst(root.Add("Stars").At(0, 0.4f), Particles.Stars, 14);
        Effects.Burst(root.Add("Puff").At(0, 0.4f), Particles.Puffs, 9, ParticleShape.Disc(0.3f), times: [1.4f]);
        root.Plays(new Clip("Found")
            .Scale(figure, (0, 1), (0.2f, 1.7f), (0.35f, 1.5f), (1.35f, 1.5f), (1.55f, 0))
            .At(0.01f, () => KroxySfxManager.PlayOnceSfx("sfx/digsite/find_item")));
        root.Add(new DestroyObjectDelayed { _DelayTime = 2.2f });
    });

    /// <summary>Whether the player has come far enough for Santa.</summary>
    public static BoolVariable SantaAvailable => Named<BoolVariable>();

    /// <summary>The id of the place where the explorer hides now, and the ids of those that the map offers him.</summary>
    public static StringVariable ExplorerSlot => Named<StringVariable>();

    public static StringArrayVariable ExplorerMapSlots => Named<StringArrayVariable>();

    public override Component Routes => new LiveEventsRoutes();

    /// <summary>Every guest has just been: for some hours a sample park is the same whatever the calendar says.</summary>
    public static void Quieten(SaveFile save)
    {
        save._NextDailyTaskTime = DateText.Invariant(TimeManager.Now.AddHours(4));
        save._SeasonGiftDay2020 = DateText.Invariant(TimeManager.Now);
        (save._TobbelDay, save._AnniversaryCollected) = (KroxyParkTobbelManager.Today, 1);
    }

    /// <summary>
    /// Every guest is due, the explorer in the park for the last find of a hunt, and there are candies for Santa.
    /// </summary>
    public static SamplePark Festive(SamplePark park)
    {
        var save = park.Save;
        (save._NextDailyTaskTime, save._SeasonGiftDay2020, save._TobbelDay, save._AnniversaryCollected) = (null, null, 0, 0);
        var earlier = ExplorerMapSlots._Value.Concat(Enumerable.Range(1, 9).Select(find => $"Earlier{find}"));
        save.m_vTobbelVisitedSlots.AddRange(earlier.Take(9));
        save._XMasCounter2020 = 7;
        return park;
    }

    public override void Register()
    {
        LiveEventDialogs.Register();
        SeasonLooks.Register();
    }

    public override void AddToCommon(Scene common) =>
        common.Add(nameof(AskForReviewManager)).Add(new AskForReviewManager { _OfferID = "starter_crate" });

    public override void AddToPark(KroxyParkManager park)
    {
        park.Object.Add(Economy.Fill(new KroxyParkSpecialEventsManager
        {
            _ParkIsOpen = Shared.ParkOpen, _SpecialEvents = Economy.All<ZooEventsSO>(),
            _FXDinoInCageCollected = Effects.NewDino, _SfxDinoSwitchedCageColected = "sfx/digsite/find_item",
        }));
        park.Object.Add(Economy.Fill(new KroxyParkTobbelManager
        {
            _NumXP = Shared.XP, _GemsNo = Shared.Gems,
            _SelectedSlotID = ExplorerSlot, _SelectorIds = ExplorerMapSlots, _TobbelTemplate = Explorer,
        }));
        park.Object.Add(new SantaVisit
        {
            _SpecialEvent_Christmass = Shared.Christmas, _SpecialEvent_SantaAvailable = SantaAvailable,
            _Sleigh = SeasonLooks.Sleigh, _ChristmassGift = SeasonLooks.Gift,
        });
        SeasonLooks.Decorate(park);
    }
}
