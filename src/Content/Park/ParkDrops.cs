namespace Kroxy.Content;

/// <summary>The coins and gems that fall to the ground: a template for each row of their table.</summary>
public static class ParkDrops
{
    const string Folder = "Drops";

    /// <summary>From this value on a coin is a small pile.</summary>
    const int PileFrom = 80;

    /// <summary>One high hop and a small bounce.</summary>
    static readonly Curve Hop =
        new(new(0, 0, 5.3f, 5.3f), new(0.375f, 1), new(0.75f, 0, -5.3f, 2.2f), new(0.875f, 0.14f), new(1, 0, -2.2f, -2.2f));

    public static Template Named(string id) => Resources.Load<Template>($"{Folder}/{id}")!;

    public static void Register()
    {
        foreach (var row in Tables.RowsOf(typeof(KroxyParkDropItem)))
            Resources.Register(Folder, new Template<KroxyParkDropItem>(row.Id, root => Build(root, row.Id)));
    }

    static void Build(SceneObject root, string id)
    {
        root.Sorting = new(SortingLayers.Drops);
        var item = root.Add(Economy.Fill(new KroxyParkDropItem
        {
            _FlyTime = 0.85f, _FlyLength = 0.8f, _FlyHeight = 0.75f, _VelocityX = Curve.EaseOut, _VelocityY = Hop,
            _MinTimeToClick = 0.25f, _SfxDropped = "sfx/currency/coin_land_2",
        }, id));
        var currency = Currency.Of(item._Type)!;
        (item._Currency, item._SfxCollected) = (currency.Variable, $"sfx/currency/{currency.Sound}");
        item._Collider = root.Add(new CircleCollider { Center = new(0, 0.24f), Radius = 0.42f });

        bool pile = item._Type == KroxyParkDropItem.eType.Coins && item._Value >= PileFrom;
        var picture = root.Add("Picture").At(0, 0.24f);
        picture.Add(new Pulse { Amount = 0.07f, Period = 1.1f });
        item._Picture = picture.Add(new SpriteRenderer
        {
            Sprite = pile ? "icons;coins" : currency.Icon, Centered = true, PixelsPerUnit = pile ? 190 : 240,
        });
    }
}
