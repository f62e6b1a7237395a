/*
 * Sets up the museum: the texts of the finds, the album's scene, the manager of the finds'
 * bonuses, the finds of a sample park and the house in the row. Register passes Describe to the
 * economy, to be applied to the finds, while House is called by the park column that holds the
 * museum. The bank's bonus variable is handed to the manager, which also gets the coins and the
 * bank itself.
 */
namespace Kroxy.Content;

/// <summary>The finds and their album.</summary>
public sealed class MuseumContent : RoomContent
{
    const float HouseSize = 0.8f;
    const int TreasuresFromXP = 50;

    /// <summary>The percent by which special finds enlarge the bank.</summary>
    public static FloatVariable MaxCoinsInTheBank => Named<FloatVariable>();

    public override Component Routes => new MuseumRoutes { _PiggyData = Economy.Named<TrashSO>("ring") };

    public override void Register()
    {
        Economy.Finish<TrashSO>(Describe);
        Scenes.Register(Place.Collectables.SceneName, MuseumScene.Build);
    }

    public override void AddToCommon(Scene common) => common.Add(nameof(TrashModifiersManager)).Add(new TrashModifiersManager
    {
        _TrashItems = Shared.Gameplay._Trash,
        _DinoBank = Economy.One<DinoBankSO>(),
        _MaxCoinsInTheBank = MaxCoinsInTheBank,
        _CoinsNo = Shared.Coins,
    });

    /// <summary>One row to trade, one begun, two famous guests, and in an old park some treasures.</summary>
    public override void Furnish(SamplePark sample)
    {
        // A find with 0 held, such as the key, is still marked as discovered below, so the sample
        // also has one that is known but not owned.
        List<(string Id, int Held)> finds =
            [("boot", 2), ("can", 1), ("teapot", 4), ("toycar", 1), ("sock", 3), ("lamp", 1), ("key", 0), ("tooth", 1)];
        // A sample park with 49 XP gets no treasures, one with 50 gets both.
        if (sample.Save._XPNum >= TreasuresFromXP) finds.AddRange(("crystalball", 3), ("piratemap", 2));
        foreach (var (id, held) in finds)
        {
            sample.Save._Trashe.Add(id, held);
            sample.Save.DiscoverID(id);
        }
        sample.Save._NewDiscoveredIDs.Add("lamp");
        sample.Save.DiscoverID("pirate");
        sample.Save.DiscoverID("queen");
        (sample.Save._TrashBestiaryUnlocked, sample.Save._NextTrashEvent) = (true, 1);
    }

    public static void House(KroxyParkCell cell, Vector2 plot)
    {
        var house = new LockedHouse(cell, plot, Place.Collectables, "buildings;museum", HouseSize, "ID_MENTOR_MUSEUM_LOCKED");
        var notification = Hints.Floating(house.Open, "Notification", 1.2f, house.Roof - 0.3f);
        // The bobbing sits on the picture inside, not on the notification, whose own place stays
        // fixed; the gem is a child of the picture and moves along.
        var bubble = notification.AddPicture("Seat", "ui;seat").Sized(100)
            .Object.Add(new Bob { Reach = new(0, 7), Period = 1.6f });
        bubble.Object.AddIcon("Gem", "icons;gem", 62);
        house.OpensWith(KroxyTutorialSO.eTutorialID.FirstItem,
            new KroxyParkCellObject_Collectables { _Gameplay = Shared.Gameplay, _GemsNotification = notification });
    }

    /// <summary>
    /// The first case that fits wins: exactly one modifier, then a keepsake, then the picture's
    /// path. In the last case id[3..] cuts off "ID_", so a find "boot" with a "trash;" picture gets
    /// "ID_MENTOR_FIND_BOOT", and other pictures share one text. Only the first case sets a name
    /// here.
    /// </summary>
    static void Describe(TrashSO find)
    {
        string id = $"ID_FIND_{find._ID.ToUpperInvariant()}";
        // Matches a list of exactly one modifier; a find with none or with two falls through to
        // the other cases.
        if (find._Modifiers is [var bonus])
        {
            (find._LIDName, find._LIDDescription, bonus._BestiaryDescription) = (id, $"{id}_TEXT", $"{id}_BONUS");
            // A discount lowers a price and so is shown with a minus; {0} stays in the text as the
            // place for the number.
            bonus._BesiaryValue = bonus._Variable == Shared.DigDiscount ? "−{0}%" : "+{0}%";
        }
        else if (find.IsKeepsake) find._LIDDescription = "ID_MENTOR_FIND_KEEPSAKE";
        else find._LIDDescription = find._SpriteResourcePath.StartsWith("trash;") ? $"ID_MENTOR_{id[3..]}" : "ID_INFO_FIND_TEXT";
    }
}
