/*
 * Turns the part names in a bone's data into sprite paths, and builds for each species the scheme
 * on which its skeleton is put together. Finish writes the path that Groups later takes apart, so
 * the two must agree on its form and Finish has to come first. Of lays out portrait, frame and
 * name, Groups makes the slots for the bones, and Reveal prepares the change from skeleton to
 * living hatchling.
 */
namespace Kroxy.Content;

/// <summary>
/// Each family has one skeleton, and a species' bones share its parts out among themselves. A scheme stands on its origin,
/// in pixels.
/// </summary>
static class SkeletonLooks
{
    static readonly Vector2 Room = new(620, 480);

    public static void Finish(BoneSO bone, Row row)
    {
        var parts = row.Values.GetProperty("skeleton").EnumerateArray();
        // Parts "skull" and "jaw" give a path ending in "/skull+jaw". Groups splits at the slash
        // and then at the plus signs, so neither may occur within a name.
        bone._SpritePath = $"{FigureOf(bone._DinoID)}/{string.Join('+', parts)}";
        (bone._ReconstructionTruckRotation, bone._ReconstructionRotation) = (-6, -14);
    }

    public static Template<DinoReconstructionScheme> Of(DinosaurSO species) => new($"Skeleton{species._ID}", root =>
    {
        string figure = FigureOf(species._ID);
        var scheme = root.Add<DinoReconstructionScheme>();
        // Portrait and frame share this group, so the reveal fades both at once. The reveal itself
        // hangs on the root and stays visible.
        var skeleton = root.Add("Bones").Add<Group>();
        scheme._DinoSilhouette = skeleton.Object.AddIcon("Portrait", species._StickerIcon, 96).At(252, 78);
        scheme._DinoSilhouette.Alpha = 0.9f;

        var bounds = Pictures.Get(figure).Bounds;
        // The smaller ratio makes the whole figure fit: 1240 by 480 gives the lesser of 0.5 and 1,
        // hence 0.5. The shift on the next line centres it sideways but leaves its ground line at
        // zero.
        float scale = MathF.Min(Room.X / bounds.Width, Room.Y / bounds.Height);
        var frame = skeleton.Object.Add("Frame").At(-bounds.Center.X * scale, 0).Scaled(scale);
        var loose = frame.Add("Parts");
        scheme._BoneGroups = Groups(species, loose);
        scheme._DinoNameText = root.AddLabel("Name", Words.None, Styles.Body with { Size = 28 }).At(0, -81).Sized(280, 44);

        scheme._Awakening = frame.Add("Awakening").Hidden();
        scheme._Awakening.Add(new Puppet { Figure = figure, Motion = "skeleton", DefaultClip = "happy", PixelsPerUnit = 1 });
        // The moving puppet takes the place of the loose pieces, which are switched off at once.
        // It is their sibling and not their child, or it would vanish with them.
        scheme._Awakening.Plays(new Clip("Stir").Active(loose, (0, false)));
        scheme._RevealerBase = Reveal(root.Add("Reveal").Hidden(), species, skeleton);
    });

    static string FigureOf(eDinoID species) => $"bones;skeleton_{Species.FamilyOf(species)}";

    /// <summary>A limb has a twin behind the body. It comes with the first, unless the species needs that bone twice.</summary>
    static DinoReconstructionScheme.BoneGroup[] Groups(DinosaurSO species, SceneObject parent)
    {
        var outlines = Pictures.PartsOf($"workshop;plan-{Species.FamilyOf(species._ID)}").ToDictionary(part => part.Name);
        // Every part of the figure is laid out here, outline before piece, whether or not a bone
        // claims it. The plan must have a part of the same name, or the lookup throws.
        var drawn = Pictures.PartsOf(FigureOf(species._ID)).ToDictionary(part => part.Name,
            part => (Outline: Lay(outlines[part.Name]), Piece: Lay(part)));
        return [.. species._Bones.Select(bone =>
        {
            string[] near = bone._SpritePath.Split('/')[1].Split('+');
            string[] far = [.. near.Select(part => $"{part}_far").Where(drawn.ContainsKey)];
            // A bone needed twice gets two slots, near and far, and so must have at least one
            // "_far" part, since Slot cannot find the middle of nothing. Otherwise one slot
            // carries both limbs but aims at the near one.
            bool isPair = species._AllBones.Count(bone.Equals) > 1;
            return new DinoReconstructionScheme.BoneGroup(bone,
                isPair ? [Slot(bone, near, near), Slot(bone, far, far)] : [Slot(bone, near, [.. near, .. far])]);
        })];

        Image Lay(PuppetPart part) =>
            parent.AddPicture(part.Name, part.Sprite!).At(part.Sprite!.Bounds.Center.X, part.Sprite.Bounds.Center.Y);

        BoneSlot Slot(BoneSO bone, string[] aim, string[] parts)
        {
            // The centre of the box around all the aimed parts: pieces spanning 0 to 10 and 30 to
            // 40 put the slot at 20.
            var middle = aim.Select(part => drawn[part].Piece.Sprite!.Bounds).Aggregate((all, one) => all.Union(one)).Center;
            return parent.Add($"Place_{bone._ID}").At(middle.X, middle.Y).Add(new BoneSlot
            {
                _Sprite = bone.Sprite,
                _Outlines = [.. parts.Select(part => drawn[part].Outline)],
                _Pieces = [.. parts.Select(part => drawn[part].Piece)],
            });
        }
    }

    /// <summary>The hatchling grows from the ground up while the bones fade, and comes to life in a ring of stars.</summary>
    static SceneObject Reveal(SceneObject reveal, DinosaurSO species, Group skeleton)
    {
        const float Seconds = 0.4f;
        var looks = species._GfxContainer[0]!;
        Sprite picture = looks._SpritePath;
        var ring = reveal.AddPicture("Ring", "workshop;reveal-ring").At(0, 230);
        float scale = MathF.Min(480 / picture.Size.X, 400 / picture.Size.Y);
        var stand = reveal.Add("Newborn").At(-picture.Bounds.Center.X * scale, 0).Scaled(scale);
        var still = stand.AddPicture("Still", picture).At(picture.Bounds.Center.X, picture.Bounds.Center.Y).Object;
        still.Add(new MaterialProgressUpdater { _Duration = Seconds, _FirstTimeColor = Palette.Gold });
        var alive = stand.Add("Alive").Add(
            new Puppet { Figure = looks._SpritePath, Motion = looks._Family, DefaultClip = "idle", PixelsPerUnit = 1 });

        // At 0.4 seconds three things meet: the bones are gone, the still picture gives way to the
        // living puppet, and the roar starts. They share Seconds, as does the colouring of the
        // still; the ring keeps its own times and fades out by 1.3.
        reveal.Plays(new Clip("Reveal")
            .Fade(skeleton, (0.05f, 1), (Seconds, 0))
            .Scale(ring.Object, (0, 0.3f), (1.2f, 1.25f)).Eased(Curve.EaseOut).Fade(ring, (0, 0), (0.2f, 1), (0.8f, 1), (1.3f, 0))
            .Active(still, (0, true), (Seconds, false)).Active(alive.Object, (0, false), (Seconds, true))
            .At(Seconds, () =>
            {
                alive.PlayOnce("roar");
                KroxySfxManager.PlayOnceSfx(species._SfxSettings._ClipBabyRoar);
            }));
        return reveal;
    }
}
