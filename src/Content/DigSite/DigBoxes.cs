/*
 * Lays out a tray for each bone from the JSON plan in its economy row, and makes the row above the
 * field that shows the trays. Finish is called for a bone together with its row: it registers a
 * template under "BoneBoxes" and leaves the matching path in the bone. When that template is
 * built, Build reads the plan, pairs parts with sockets and fills in the BoneBox component. AddRow
 * is separate and belongs to the scene; it supplies the animated holder in which a box enters.
 */
using System.Text.Json;

namespace Kroxy.Content;

/// <summary>The trays above the field, one laid out for each bone as its row of the economy says.</summary>
static class DigBoxes
{
    /// <summary>A socket's side, and the corner of the first in the tray's picture.</summary>
    const float Socket = 65, FirstLeft = 26, FirstTop = 18;

    static readonly Template<ObjectInOutGroup> Entrance = new("BoxRoot", root =>
    {
        // The group animates this child and not the root, so the root keeps its place in the row
        // while the slot grows and slides.
        var slot = root.Add("Slot");
        root.Add(new ObjectInOutGroup { _TimeInOut = 0.4f }).Grows(slot).Slides(slot, 0, 70);
    });

    public static void Finish(BoneSO bone, Row row)
    {
        // The plan is looked up inside the lambda, so a row without a "BoneBox" property throws
        // when the template is built, not when the bone is finished.
        var box = new Template<BoneBox>(bone._ID, root => Build(root, bone, row.Values.GetProperty(nameof(BoneBox))));
        Resources.Register("BoneBoxes", box);
        // The path repeats the folder name of the registration above. Change one without the other
        // and the bone points at nothing.
        bone._BoneBoxAsset = $"BoneBoxes/{box.Name}";
    }

    public static BoneBoxRow AddRow(SceneObject screen)
    {
        var room = screen.Add("Boxes").Box(4, 118, width: 742, height: 182);
        return room.Add(new BoneBoxRow
        {
            _BoxAnimRoot = Entrance,
            _BoneBoxRoot = room.AddRow("Row", spacing: -8).Get<Layout>()!,
            _SfxShow = "sfx/digsite/box_close",
        });
    }

    static void Build(SceneObject root, BoneSO bone, JsonElement plan)
    {
        var tray = root.AddPicture("Tray", plan.GetProperty("tray").GetString()!).Object;
        var size = root.Transform.Size = tray.Transform.Size;
        var sockets = plan.GetProperty("sockets").EnumerateArray();
        var completed = AddCompleted(tray.Add("Done", active: false).Fill(21, 16, 21, 38), bone);
        // Parts, sizes and sockets are paired by their position in the plan, and Zip stops at the
        // shortest list: four parts with three sockets give three slots and no error. False parts
        // get no socket.
        root.Add(new BoneBox
        {
            _CollectedItemsSet = DigSiteContent.Haul,
            _BoneParts = [.. Parts(plan, "_BoneParts", "_BoneSizes").Zip(sockets, (part, at) => AddSlot(tray, part, at))],
            _FalseParts = [.. Parts(plan, "_FalseParts", "_FalseSizes")],
            _HighlightColor = Color.Rgb(0x7dff8a),
            _CompletedBone = completed,
            _CompletedRoot = completed.Object.Parent!,
            _CompletedBoxFX = DigEffects.BoxFull,
            _Bump = root.Add(new ClipPlayer()
                .Add(new Clip("Bump").Stretch(tray, (0, 1, 1), (0.06f, 1.05f, 0.92f), (0.2f, 1, 1)))),
        });
    }

    /// <summary>The whole bone on green felt, with a tick.</summary>
    static Image AddCompleted(SceneObject done, BoneSO bone)
    {
        var felt = done.AddPicture("Felt", "ui;row_light").Fill(-12).Tinted(Color.Rgb(0x4fb48e));
        var whole = done.AddIcon("Bone", bone.Sprite, 0).Fill(8);
        var tick = done.AddPicture("Tick", "ui;tick").Sized(60).At(Anchor.BottomRight, -8, 0).Object;
        // The bone swells to 1.45 at 0.22 s and settles at 0.6 s. The tick grows from 0.4 s to
        // 0.65 s, so it lands last.
        done.Plays(new Clip("Pop")
            .Fade(felt, (0, 0), (0.3f, 1))
            .Scale(whole.Object, (0, 0.6f), (0.22f, 1.45f), (0.45f, 0.95f), (0.6f, 1))
            .Scale(tick, (0.4f, 0), (0.65f, 1)).Eased(Curve.Overshoot));
        return whole;
    }

    /// <summary>
    /// Pairs each picture with the size of the same index. Enum.Parse is case-sensitive here and
    /// throws on a name that eBonePartSize lacks.
    /// </summary>
    static IEnumerable<BoneBox.cBonePart> Parts(JsonElement plan, string pictures, string sizes) =>
        plan.GetProperty(pictures).EnumerateArray().Zip(plan.GetProperty(sizes).EnumerateArray(), (picture, size) =>
            new BoneBox.cBonePart(picture.GetString()!, Enum.Parse<BoneBox.eBonePartSize>(size.GetString()!)));

    static BoneBox.Slot AddSlot(SceneObject tray, BoneBox.cBonePart part, JsonElement socket)
    {
        // Parts lie in the tray at half the size of their pictures.
        var size = part._BonePart.Size / 2;
        // A socket is a column and a row, counted from zero: [2, 1] lies at left 26 + 2 * 65 = 156
        // and top 18 + 65 = 83.
        var slot = tray.Add(part._BonePart.Name)
            .Box(FirstLeft + socket[0].GetInt32() * Socket, FirstTop + socket[1].GetInt32() * Socket, size.X, size.Y);
        slot.AddPicture("Hollow", $"{part._BonePart.Name}_slot").Fill();
        var outline = slot.AddPicture("Outline", part._BonePart).Fill().Tinted(Palette.Cream.WithAlpha(0.2f));
        return new(part, outline, slot.AddPicture("Filled", part._BonePart).Fill().Hidden());
    }
}
