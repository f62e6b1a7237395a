/*
 * Plays single moves in the park, at a dig site and at the reconstruction screen. A move looks up
 * its targets in the running scene, has Reach turn them into a screen point that the pointer can
 * hit, and acts through Stroke, keys or raw pointer input; with nothing to aim at, it usually just
 * ends. Several park moves first bring the camera over with WalkTo and let the game run before
 * they aim. They run inside Do, whose Note opens the diary entry that Obey and Touch add to.
 */
namespace Kroxy.Tests.Park;

// The moves that take some aim, without which it would never get far into the game.
sealed partial class RandomPlayer
{
    const int Garage = -1;

    /// <summary>
    /// Aims at 0.8 of the grip height above the dinosaur's position. The result holds only for the
    /// current frame, as the dinosaur and the camera may move.
    /// </summary>
    static Vector2 PointOn(KroxyParkCageDino dino) =>
        dino.ParkManager.ParkToScreenPoint(dino.Position + new Vector2(0, dino._Posture.GripHeight * 0.8f));

    /// <summary>Does what the screen asks for.</summary>
    void Obey()
    {
        if (IsRestarting) return;
        // Look has the first say; Wander is asked only while the park's intro is not completed.
        if ((m_pPupil.Look() ?? (Park is { IsIntroCompleted: false } ? m_pPupil.Wander() : null)) is not { } move) return;
        Diary[^1] += $" {move.Name.Split('\n')[0]}";
        move.Make();
    }

    void Walk()
    {
        if (Park is { } park) WalkTo(Pick([.. park.GetAllCells()]).ParkPosition.X);
    }

    /// <summary>Walks to a cell with much to do, and taps something that belongs to it.</summary>
    void Call()
    {
        if (Park is not { } park) return;
        var busy = park.GetAllCells().Where(cell => cell is KroxyParkCell_RaveParty || cell.ParkPosition.X is >= -4 and <= 1);
        // The extra cell, drawn from the whole park, gives quiet cells a chance too and keeps the
        // list filled when no cell is busy.
        var cell = Pick([.. busy, Pick([.. park.GetAllCells()])]);
        WalkTo(cell.ParkPosition.X);
        host.Run(0.4f);
        // The cell may have gone while the host ran, so it is checked again before its children
        // are searched.
        if (cell.IsAlive && Reach(cell.Object.GetAllInChildren<IPointerClick>()) is { } point) Stroke(point, default, 0);
    }

    /// <summary>Goes to what it has touched least in all of the park, asleep or not.</summary>
    void Seek()
    {
        if (Park is not { } park) return;
        // Staleness is one plus the touches, times 0.2 to 1. An untouched thing scores at most 1
        // and one touched five times at least 1.2, so the untouched one wins.
        var (cell, thing) = park.GetAllCells()
            .SelectMany(cell => cell.Object.GetAllInChildren<Component>(includeInactive: true).Select(thing => (cell, thing)))
            .Where(it => it.thing is IPointerClick or IPointerDown).MinBy(it => Staleness(it.thing));
        // Counted before the tap, so that a thing that turns out to be out of reach does not stay
        // the favourite for ever.
        Touch(thing);
        WalkTo(cell.ParkPosition.X);
        host.Run(0.4f);
        if (thing.IsAlive && WayTo(thing) is { } point) Stroke(point, default, 0);
    }

    /// <summary>Goes after whom a zoo event has set loose, to the injured, or to get a party going.</summary>
    void Chase()
    {
        var things = Scenes.FindAll<Component>(includeInactive: true);
        var strays = things.FindAll(thing => thing is KroxyParkCellObject_HidingDino or KroxyHumanVip or KroxyHumanSanta
            or KroxyParkCageDino { IsInjured: true }
            or KroxyParkCageDino { FSM.State: FSMDinoStateRunaway or FSMDinoStateSwitchedCage });
        var party = things.OfType<KroxyParkCell_RaveParty>().FirstOrDefault();
        // With a dinosaur already selected the DJ is the goal, otherwise the first slot is.
        if (party is not null) strays.Add(party is { HasSelectedAnyDino: true } ? party._DjBrunsel : party._Slots[0]);
        // Pick throws on an empty list.
        if (strays.Count == 0) return;
        var goal = Pick(strays);
        // Turns a scene position into a column: 2.2 cell widths give column 2.
        WalkTo(Maths.Round(goal.Transform.Position.X / KroxyCameraPark.CELL_SIZE_X));
        host.Run(0.5f);
        if (goal.IsAlive && Reach(Tappable(goal.Object)) is { } point) Stroke(point, default, 0);

        static IEnumerable<Component> Tappable(SceneObject root) =>
            root.GetAllInChildren<Component>().Where(thing => thing is IPointerClick or IPointerDown);
    }

    void WalkTo(int column)
    {
        // Reads the camera's destination anew before each key press and gives up after 20 of them,
        // about 4 seconds, or when a dialog opens. Callers are not told whether the column was
        // reached.
        for (int step = 0; step < 20 && Dialog is null; step++)
        {
            if (Park?._ParkCamera.DestParkPosition.X is not { } here || here == column) return;
            host.Press(here > column ? Key.Left : Key.Right);
            host.Run(0.2f);
        }
    }

    void GoDigging()
    {
        WalkTo(Garage);
        host.Run(0.4f);
        // Half of the time by the go button, otherwise by any crate. A missing button gives null,
        // which Reach gets as an empty list.
        var ways = m_pLuck.Next(2) == 0 ? Scenes.Find("ButtonGo")?.GetAllInChildren<IPointerClick>()
            : Scenes.FindAll<KroxyParkCellObject_Crate>().SelectMany(crate => crate.Object.GetAllInChildren<IPointerClick>());
        if (Reach(ways ?? []) is { } point) Stroke(point, default, 0);
    }

    void Merge()
    {
        var cage = Park?.GetCell<KroxyParkCell_Cage>(Park._ParkCamera.DestParkPosition);
        // Ends here without a cage in view or a pair to merge. This press bypasses Stroke, so the
        // taboo button has to be ruled out here.
        if (cage?.GetDinosToMerge() is not var (held, partner) || IsTaboo(PointOn(held))) return;
        Input.Press(PointOn(held));
        host.Step();
        // The partner may walk, so its point is worked out anew in each of at most 30 frames,
        // until it is gone.
        for (int frame = 0; frame < 30 && partner.IsAlive; frame++)
        {
            Input.Move(PointOn(partner));
            host.Step();
        }
        // Released where the pointer is, since the partner may no longer exist to be asked for its
        // place.
        Input.Release(Input.Pointer.Position);
        host.Step();
    }

    /// <summary>Takes a thing to another, to a machine that wants it, or anywhere; done fast, that is a throw.</summary>
    void Carry()
    {
        if (Reach(Scenes.FindAll<IPointerCarry>()) is not { } from) return;
        // The second Reach counts its find as touched even if another goal is picked.
        Vector2[] goals =
        [
            Anywhere, Reach(Scenes.FindAll<IPointerCarry>()) ?? Anywhere,
            .. Scenes.FindAll<IncubatorDevice>().Select(device => device._DropPoint.Position),
            .. Scenes.FindAll<KroxyReconstructionSellingBones>().Select(stall => Screen.PointOf(stall.Object)),
        ];
        // Stroke takes a distance, not a target, hence the subtraction. One carry in three takes
        // 0.08 seconds and is the throw.
        Stroke(from, Pick(goals) - from, Pick([0.08f, 0.6f, 0.6f]));
    }

    void Scratch()
    {
        for (int strokes = 0; strokes < 3; strokes++) Drag();
    }

    void DigUp()
    {
        if (Scenes.FindAll<KroxyDigSiteCell>().FindAll(cell => cell.HasPickableObject) is not [_, ..] cells) return;
        // Two times in three only cells with a true bone are considered, if there are any;
        // otherwise all that hold something.
        var cell = Pick(m_pLuck.Next(3) > 0 && cells.FindAll(cell => cell.HasTrueBone) is [_, ..] best ? best : cells);
        var (point, part) = (cell.Area.Center, cell.Objects.OfType<KroxyDigSiteObject_Bone>().FirstOrDefault()?.Sprite);
        // Without a bone the goal is the cell itself, so the last stroke only presses for 0.7
        // seconds. A bone that no box accepts is dragged anywhere.
        var goal = part is null ? point : Scenes.FindAll<BoneBox>().Find(box => box.canPlace(part))?.getBonePosition(part);
        Stroke(point, default, 0);
        Stroke(point, default, 0);
        Stroke(point, (goal ?? Anywhere) - point, 0.7f);
    }

    void BreakStones()
    {
        // Stones are looked up again for each blow, so those already broken drop out.
        for (int blows = 0; blows < 4; blows++) TapOneOf(Scenes.FindAll<KroxyDigSiteObject_Stone>().SelectMany(Clickable));
    }

    void Assemble()
    {
        for (int bones = m_pLuck.Next(1, 8); bones > 0 && Dialog is null; bones--)
        {
            if (Scenes.FindAll<BoneInventoryElement>().FindAll(bone => bone.CanBeCarried) is not [_, ..] loose) return;
            var bone = Pick(loose);
            // Several places can bear the same bone's name; any of them will do.
            var places = bone.Page.DinoBones.Where(place => place.Object.Name == $"Place_{bone.Bone._ID}").ToList();
            // A tenth of the screen's height is taken off Y: 100 on a screen 1000 high.
            var goal = Screen.PointOf(Pick(places).Object) - new Vector2(0, Screen.Height / 10f);
            Input.Press(Screen.PointOf(bone.Object));
            host.Step();
            Input.Move(goal);
            // The bone is held over its goal for half a second before the release, which Stroke
            // would not do.
            host.Run(0.5f);
            Input.Release(goal);
            host.Step();
        }
    }
}
