/*
 * Builds the party's cell in the park: floor, stage, DJ, four dancing places, beams, barrier and
 * the dark around them. A single looping clip, beat, goes to most helpers, and each adds its own
 * tracks, so floor, show, DJ, beams and barrier lights keep the same time. The dancers have
 * players of their own from RaveDances. Build collects the parts in the cell's fields; the night
 * comes last because the barrier's in-out drives it.
 */
using static Kroxy.Content.Scenery;

namespace Kroxy.Content;

/// <summary>The party's cell: the stage at the back, four places on the floor, and a barrier before the visitors.</summary>
static class RaveFloor
{
    const float StageY = 2.9f;

    /// <summary>Back row first.</summary>
    static readonly Vector2[] Places = [new(-1.15f, 1.85f), new(1.15f, 1.85f), new(-1.75f, 0.45f), new(1.75f, 0.45f)];

    public static void Build(SceneObject root)
    {
        var cell = Houses.Garden(root, new KroxyParkCell_RaveParty
        {
            _RavePartySettings = Economy.All<RavePartySettingsSO>(), _AnimOnOfflineSfxPressed = RaveDances.Jump,
            _Seal = new("icons;music_on", "ID_RAVE_TITLE"),
        });
        (cell._NavPointPartyEntrance, cell._NavPointPartyScene) = HumanWalkways.DanceFloor(cell, new(-2.6f, -1.75f, 5.2f, 0.85f));

        // Four seconds long, to match the four entries of Beats and the end keys in the helpers;
        // change them together. The player receives the clip while it is still empty, and the
        // helpers below add to that same object.
        var beat = new Clip("Beat", 4).Looping();
        cell._RaveAnimations = [root.Add("Beat").Add<ClipPlayer>().Add(beat)];
        AddFloor(Cells.Layer(root, "Floor", SortingLayers.Ground, order: 9), beat);
        var stage = Cells.Spot(root, "Stage", 0, StageY).Add<SortingGroup>().Object;
        AddStage(cell, stage, beat);
        cell._DjBrunsel = AddDj(stage.Add("Dj").At(0, 0.44f), beat);
        // The order of Places gives the slots their numbers: the first, at (-1.15, 1.85), becomes
        // Slot1. Reordering the places renumbers them.
        cell._Slots = [.. Places.Select((place, index) => AddSlot(Cells.Spot(root, $"Slot{index + 1}", place.X, place.Y)))];
        cell._CellElements.AddRange([cell._DjBrunsel, .. cell._Slots]);

        cell._RaveObjects = [AddBeams(Cells.Layer(root, "Beams", SortingLayers.Effects), beat)];
        cell._AnimPoliceBlock = AddBarrier(Cells.Spot(root, "Barrier", 0, -0.62f), beat);
        AddNight(root, cell._AnimPoliceBlock);
    }

    static void AddFloor(SceneObject layer, Clip beat)
    {
        var floor = Put(layer, "buildings;dance-floor1", 0, 0.2f);
        floor.Transform.Scale = new(1.1f, 2.35f);
        // Shows the two floor pictures in turn: index % 2 + 1 gives 1, 2, 1, 2 over the four
        // beats.
        beat.Frames(floor.Get<SpriteRenderer>()!, [.. Beats(index => Pictures.Get($"buildings;dance-floor{index % 2 + 1}"))]);
    }

    static void AddStage(KroxyParkCell_RaveParty cell, SceneObject stage, Clip beat)
    {
        // Speed is 0 so that the puppet doesn't run by itself. The beat clip sets its time
        // instead, one full pass in four seconds, which keeps it in step with the lights.
        var show = stage.Add("Show").Add(new Puppet
        {
            Figure = "buildings;rave-stage", Motion = "stage", DefaultClip = "beat", PixelsPerUnit = 100, Speed = 0,
        });
        beat.Set(phase => show.NormalizedTime = phase, (0, 0), (4, 1)).Eased(Curve.Linear);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var speaker = Cells.Button(stage.Add("Speaker").At(2.2f * side, 0.5f), new Rect(-0.5f, 0, 1, 1.8f));
            speaker._OnClick.Add(() => KroxySfxManager.PlayOnceSfx("sfx/dinos/land"));
            speaker._OnClick.Add(cell.OnPlaySfxOffline);
        }
    }

    static KroxyParkCellObject_Dj AddDj(SceneObject root, Clip beat)
    {
        var present = root.Add("Present");
        var figure = present.Add("Figure").At(0, 0.3f).Scaled(1.1f)
            .Add(new Puppet { Figure = "people;dj1", Motion = "people", DefaultClip = "idle" });
        // The phase runs to 2 in four seconds and is wrapped by % 1, so the dance plays twice per
        // loop: at second 3 the phase is 1.5 and the figure stands at 0.5. Keep names the dance on
        // each update, as the puppet's default clip is idle.
        beat.Set(phase =>
        {
            figure.Keep("dance_1");
            figure.NormalizedTime = phase % 1;
        }, (0, 0), (4, 2)).Eased(Curve.Linear);
        // Hangs on the root and not on Present, so the desk stays when the DJ is away.
        Put(root, "buildings;dj-desk", 0, 0);

        var away = root.Add("Away");
        Houses.Board(away, "ID_RAVE_BACK", 0, 0.75f);
        // The sign belongs to Present and goes with the DJ. The field needs the inner image, found
        // by the name "Icon", because that is what changes between play and stop.
        var icon = present.AddParkSign("Music", "ui;round_orange", "ui;sign_play", size: 0.8f).At(1.05f, 1.55f)
            .Find("Icon")!.Get<Image>()!;
        icon.Spares.Add("ui;sign_stop");
        var dj = root.Add(new KroxyParkCellObject_Dj
        {
            _Visible = RaveContent.DjPresent,
            _StateActive = present,
            _StateNotActive = away,
            _DjRenderer = figure,
            _IconsRenderer = icon,
            _IconPlay = "ui;sign_play",
            _IconStop = "ui;sign_stop",
            _AudioSource = root.Add(new AudioSource { Output = Sounds.Music }),
        });
        // Spans x from -1.2 to 1.5, so that one button takes in the DJ and the music sign at 1.05.
        var button = Cells.Button(root, new Rect(-1.2f, 0, 2.7f, 2.1f));
        button._OnClick.Add(KroxySfxManager.PlayButtonActivePressed);
        button._OnClick.Add(dj.OnClicked);
        return dj;
    }

    static KroxyParkCellObject_RaveSlot AddSlot(SceneObject root)
    {
        var slot = root.Add(new KroxyParkCellObject_RaveSlot { _FlipDinoDirectionOnClipChange = true });
        var shadow = root.AddPicture("Shadow", "habitats;shadow").Hidden();
        var body = root.Add("Body");
        var dancer = slot._DinoGfxRoot = body.AddGuest("Dancer").Sized(2.15f, 1.55f).Pin(Anchor.Bottom);
        (dancer._FxEpickDino, dancer._Portrait._Shadow) = (Effects.SpecialAura, shadow.Transform);
        // The spot must already be in place, and its x must not be 0, as a sign of 0 would squash
        // the dancer to no width. The mirroring sits on the dancer because the clips overwrite the
        // scale of the body around it.
        dancer.Transform.Scale = new(MathF.Sign(root.Transform.LocalPosition.X), 1);   // towards the middle
        slot._Animation = RaveDances.AddTo(body, slot);
        slot._IconAddDino = root.AddParkSign("Add", "ui;round_green", "ui;sign_plus", size: 0.85f).At(0, 0.35f);

        var button = Cells.Button(root, new Rect(-0.9f, -0.2f, 1.8f, 1.35f));
        button._OnClick.Add(KroxySfxManager.PlayButtonActivePressed);
        button._OnClick.Add(slot.OnButtonClick);
        return slot;
    }

    static SceneObject AddBeams(SceneObject beams, Clip beat)
    {
        beams.Hidden().Add(new Group { Additive = true, Alpha = 0.6f });
        foreach (var (index, x) in ((float[])[-1.75f, -0.95f, 0.95f, 1.75f]).Index())
        {
            var beam = Put(beams, "effects;beam", x, StageY + 3.1f);
            // Neighbouring beams swing against each other, and the last key equals the first so
            // that the loop has no jump. Adding the beam's index to the beat gives each beam
            // another colour: beam 1 at beat 3 takes Lights[(3 + 1) % 4], the first.
            float swing = index % 2 == 0 ? 22 : -22;
            beat.Turn(beam, (0, swing), (2, -swing), (4, swing)).Step(color => beam.Get<SpriteRenderer>()!.Color = color,
                [.. Beats(count => RaveDances.Lights[(count + index) % RaveDances.Lights.Length])]);
        }
        return beams;
    }

    static ObjectInOutGroup AddBarrier(SceneObject barrier, Clip beat)
    {
        var fence = Put(barrier.Add("Fence"), "rooms;barrier", 0, 0, 0.95f);
        beat.Frames(Put(fence, "rooms;barrier_flash1", 0, 0).Get<SpriteRenderer>()!,
            [.. Beats(index => Pictures.Get($"rooms;barrier_flash{index % 2 + 1}"))]);
        // The flashing light is a child of the fence, so sliding the fence brings both down from 1
        // unit above.
        return barrier.AddInOut(seconds: 0.6f).Fades().Slides(fence, 0, 1).StartsOut();
    }

    /// <summary>
    /// Falls together with the barrier, as far as the broadest window shows. It lies behind the party and whoever is on the path,
    /// but in front of the cells next door, with their signs and bubbles.
    /// </summary>
    static void AddNight(SceneObject root, ObjectInOutGroup party)
    {
        const float Far = 32, BelowSigns = -1.1f, AboveHeads = 2.2f;
        const float Left = Cells.Left + 0.2f;   // the leaves on the wall next door reach so far
        var sheets = new ObjectInOutRenderer();
        // Six sheets make up the dark: one below everything, one behind the party itself, and two
        // on either side, split at AboveHeads because they need different layers. They meet edge
        // to edge without overlapping; an overlap would show as a darker strip, since the sheets
        // are see-through.
        Fall(new(-Far, BelowSigns - Far, 2 * Far, Far), SortingLayers.Ground);
        Fall(new(Left, BelowSigns, -2 * Left, Far), SortingLayers.Ground);
        foreach (float left in (ReadOnlySpan<float>)[Left - Far, -Left])
        {
            Fall(new(left, BelowSigns, Far, AboveHeads - BelowSigns), SortingLayers.Visitors - 1);
            Fall(new(left, AboveHeads, Far, Far), SortingLayers.Overlay + 1);
        }
        party.Drives(root.Add("Night").Add(sheets));

        void Fall(Rect area, int layer)
        {
            // With PixelsPerUnit equal to the sprite's width, the white sprite is one unit wide,
            // so the area's size can serve directly as the scale. Centered matches the placing by
            // the area's centre.
            var sheet = Cells.Layer(root, "Night", layer, order: 8).At(area.Center.X, area.Center.Y).Add(new SpriteRenderer
            {
                Sprite = Sprite.White, Centered = true, PixelsPerUnit = Sprite.White.Size.X, Color = Color.Rgb(0x1c1450).WithAlpha(0.72f),
            });
            sheet.Transform.Scale = area.Size;
            sheets._Renderers.Add(sheet);
        }
    }

    /// <summary>
    /// Pairs the beats 0 to 3 with a value each, at one second per beat, for a clip of four
    /// seconds.
    /// </summary>
    static IEnumerable<(float Time, T Value)> Beats<T>(Func<int, T> value) =>
        Enumerable.Range(0, 4).Select(beat => ((float)beat, value(beat)));
}
