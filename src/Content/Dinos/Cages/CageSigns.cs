using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>What stands in front of every cage's fence: the info board to the right, the totems to the left.</summary>
public static class CageSigns
{
    /// <summary>The totems of a cage, in the order in which they are earned.</summary>
    static readonly Sprite[] TotemFaces = ["cage;totem1", "cage;totem2", "cage;totem3"];

    static readonly Sorting BeforeTheFence = new(SortingLayers.Fences, Order: 10);

    public static void Register() => Economy.Finish<KroxyCageCommonSettingsSO>(cages =>
    {
        cages._TotemsRoot = new("Totems", stand => BuildStand(stand, cages._TotemSize));
        cages._TotemTemplate = new("Totem", totem => totem.Add(new SpriteRenderer { Sprite = TotemFaces[0] }));
    });

    /// <summary>Stands the info board on a cage's cell.</summary>
    public static KroxyParkCellObject_CageInfoBoard InfoBoard(SceneObject cell, float x, float y)
    {
        var place = cell.Add("InfoBoard").At(x, y);
        place.Sorting = BeforeTheFence;
        var root = place.Add("Root");
        var sign = Put(root, "cage;board", 0, 0).Named("Sign");
        var board = place.Add(new KroxyParkCellObject_CageInfoBoard
        {
            _Currency = Shared.Currencies,
            _Gameplay = Shared.Gameplay,
            _Root = root,
            _DinoName = NamePlate(sign),
            _DinoSticker = Badge(sign, "Sticker", null, new(-0.29f, 1.13f), pixelsPerUnit: 240),
            _LikesValue = Lettering(sign, "Likes", Styles.Body with { Size = 21 }, new(0.33f, 1), width: 50),
            _MaxFullCapacityRoot = FullMark(sign),
            _UpgradeNotification = UpgradeBadge(sign),
        });
        var button = place.Add(new KroxyParkButton
        {
            _Collider = sign.Add(new BoxCollider { Box = sign.Get<SpriteRenderer>()!.Bounds }),
            _AnimationOnPointerDown = Cells.Press(sign),
        });
        button._OnClick.Add(KroxySfxManager.PlayButtonActivePressed);
        button._OnClick.Add(board.OnButtonPressed);
        return board;
    }

    /// <summary>Wider than the board itself, or the longest names could not be read.</summary>
    static Text NamePlate(SceneObject sign)
    {
        var plate = sign.AddPicture("NamePlate", "ui;plate").Sized(216, 56).At(0, 1.62f).Scaled(0.01f);
        plate.SliceScale = 0.8f;
        return Lettering(sign, "Name", Styles.Caption, new(0, 1.63f), width: 178);
    }

    static SceneObject FullMark(SceneObject sign)
    {
        var mark = sign.Add("FullMark").At(0, 0.62f).Scaled(0.0048f).Turned(-4);
        mark.AddRibbon("Ribbon", "ID_CAGE_FULL", width: 330).Find("Label")!.Get<Text>()!.Size = 52;
        return mark.Hidden();
    }

    static SceneObject UpgradeBadge(SceneObject sign)
    {
        var badge = Badge(sign, "UpgradeBadge", "ui;rosette_yellow", new(0.78f, 2), pixelsPerUnit: 150).Object;
        Badge(badge, "Arrow", "icons;upgrade", new(0, 0.02f), pixelsPerUnit: 250);
        badge.Add(new Bob { Reach = new(0, 0.05f), Period = 0.9f });
        badge.Add<OwnersSign>();
        return badge.Hidden();
    }

    static SpriteRenderer Badge(SceneObject sign, string name, Sprite? picture, Vector2 middle, float pixelsPerUnit) =>
        sign.Add(name).At(middle.X, middle.Y)
            .Add(new SpriteRenderer { Sprite = picture, Centered = true, PixelsPerUnit = pixelsPerUnit });

    static Text Lettering(SceneObject sign, string name, TextStyle style, Vector2 middle, float width) =>
        sign.AddWorldLabel(name, Words.None, style).At(middle.X, middle.Y).Sized(width, 30);

    static void BuildStand(SceneObject root, Vector2 totemSize)
    {
        root.Transform.LocalPosition = new(-1.7f, -0.15f);
        root.Sorting = BeforeTheFence;
        root.Add(new SpriteRenderer { Sprite = "cage;totem-stand" });
        float width = totemSize.X * TotemFaces.Length;
        var stand = root.Add(new KroxyParkCellObject_CageTotems
        {
            _Button = Cells.Button(root, new(-width / 2, 0, width, totemSize.Y)),
            _Places = [.. TotemFaces.Select((_, place) => Put(root, "cage;totem-free", (place - 1) * totemSize.X, 0.19f))],
            _Faces = TotemFaces,
        });
        stand._Button._OnClick.Add(KroxySfxManager.PlayButtonActivePressed);
        stand._Button._OnClick.Add(stand.OnPointerClick);
    }
}
