/*
 * Holds what sets the three trips apart, and derives their picture names, settings and panel
 * places from it. The chart, panels and departures read All, whose order they share. The Add
 * methods put animated figures on a place that the caller can then move.
 */
namespace Kroxy.Content;

using EType = ExpeditionHelicopter.EType;

/// <summary>The pictures and places of one trip. Places are pixels from the chart's upper left corner.</summary>
sealed record ExpeditionLook(EType Type, string Name, Hue Hue, Vector2 Island, (float X, float Y)[] Path)
{
    /// <summary>
    /// Each Path begins at this same point, and departures end here, so moving the pad means
    /// changing the first point of all three paths.
    /// </summary>
    public static readonly Vector2 Helipad = new(222, 900);

    public static readonly ExpeditionLook[] All =
    [
        new(EType.SHORT, "Short", Hue.Orange, Island: new(530, 850), Path:
        [
            (222, 900), (251, 913), (281, 922), (313, 926), (344, 925), (376, 921), (406, 912), (436, 900), (464, 886),
            (490, 868),
        ]),
        new(EType.LONG, "Long", Hue.Teal, Island: new(184, 500), Path:
        [
            (222, 900), (238, 873), (244, 841), (240, 810), (225, 782), (205, 757), (185, 732), (169, 705), (161, 674),
            (162, 642), (171, 612), (186, 583), (207, 559), (232, 540),
        ]),
        new(EType.EPIC, "Epic", Hue.Purple, Island: new(548, 420), Path:
        [
            (222, 900), (237, 871), (255, 844), (276, 818), (300, 795), (326, 775), (353, 757), (382, 743), (413, 730),
            (444, 720), (474, 706), (496, 682), (500, 650), (486, 621), (466, 595), (447, 568), (436, 537), (442, 505),
            (462, 480), (492, 468),
        ]),
    ];

    /// <summary>
    /// Names both the settings and the pictures: "Short" gives the id "short" and the picture
    /// rooms;isle_short. Renaming a trip therefore needs a matching table row and pictures.
    /// </summary>
    public string Id => Name.ToLowerInvariant();
    public string Helicopter => $"buildings;heli{(int)Type + 1}";
    public ExpeditionSO Settings => Economy.Named<ExpeditionSO>(Id);

    /// <summary>The upper left corner of its panel.</summary>
    public Vector2 Panel => new(9 + 244 * (int)Type, 1002);

    /// <summary>
    /// The path's last point, so a path may not be empty; for Short it is (490, 868).
    /// </summary>
    public Vector2 Pin => new(Path[^1].X, Path[^1].Y);

    public string Picture(string kind) => $"rooms;{kind}_{Id}";

    /// <summary>
    /// Each call gives a new expedition, while its settings and gameplay are the shared assets.
    /// </summary>
    public Expedition NewExpedition() => new() { _Type = Type, _ExpeditionSO = Settings, _Gameplay = Shared.Gameplay };

    /// <summary>Facing right, so many units to a drawn pixel.</summary>
    public SceneObject AddHelicopter(SceneObject parent, float scale, bool flying) =>
        AddPuppet(parent.Add("Helicopter"), Helicopter, "helicopter", flying ? "fly" : "rest", scale);

    /// <inheritdoc cref="AddHelicopter"/>
    public SceneObject AddExplorer(SceneObject parent, float scale, string clip) =>
        AddPuppet(parent.Add("Explorer"), Picture("explorer"), "people", clip, scale);

    /// <summary>
    /// The negative X scale mirrors the figure so that it faces right. It is set on the inner
    /// "Figure", so callers can place or scale the returned object without undoing the mirroring.
    /// </summary>
    static SceneObject AddPuppet(SceneObject place, string figure, Motion motion, string clip, float scale)
    {
        place.Add("Figure").Add(new Puppet { Figure = figure, Motion = motion, DefaultClip = clip, PixelsPerUnit = 1 })
            .Transform.Scale = new(-scale, scale);
        return place;
    }
}
