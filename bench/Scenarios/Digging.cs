/*
 * Measures the dig site in two parts that share one open scene. First Scratch moves a pressed
 * pointer over the sand, one frame per call, while FrameCost times it. Then GenerateFields fills
 * the same site again and again, times each filling and checks that the field can be finished and
 * left.
 */
using System.Diagnostics;
using Kroxy.Content;

namespace Kroxy.Bench;

/// <summary>Scratching a field that is full of holes, and ten thousand fields from all locations, each looked over.</summary>
sealed class Digging : Scenario
{
    const int Fields = 10_000, FramesOfAField = 180;

    KroxyDigSiteManager m_pSite = null!;
    int m_nFrame;

    public override void Run(string[] arguments)
    {
        Frame();
        GameContent.Register();
        var park = SampleSaves.Grown();
        park.Save._TutorialCompleted.Remove(nameof(KroxyTutorialSO.eTutorialID.MapItem1));
        park.Store();
        Opening.Scene(Place.DigSite.SceneName);
        Play(frames: 200);
        AwaitPictures();
        m_pSite = Scenes.FindAll<KroxyDigSiteManager>().Single();

        // The pointer stays down through all of Scratch, and is released before the fields are
        // generated.
        Input.Press(new(20, 600));
        Report("scratching, logic and draw list", FrameCost.Of(Scratch), millisecondsAtMost: 1);
        Frame();
        Report("draw calls", Host.DrawCalls, "", atMost: 10);
        Input.Release(Input.Pointer.Position);
        GenerateFields();
    }

    /// <summary>A quick hand that loops all over the field; the sand comes back before it is all gone.</summary>
    void Scratch()
    {
        if (++m_nFrame % FramesOfAField == 0) m_pSite._DigPage._PiasekManager.ClearMask();
        // The sines run from -1 to 1, so the hand stays between 0.02 and 0.98 of the area each
        // way. Their different rates make it wander instead of retracing one line.
        Input.Move(m_pSite._Piasek.Area.At(new Vector2(MathF.Sin(m_nFrame * 0.11f), MathF.Sin(m_nFrame * 0.037f)) * 0.48f
            + new Vector2(0.5f)));
        Logic();
    }

    void GenerateFields()
    {
        var (locations, row) = (Shared.Gameplay._Lokacje, m_pSite._DigPage._Boxes);
        var (times, faulty) = (new double[Fields], 0);
        // The locations take turns. Clearing the last field and the step after it come before the
        // clock starts, so only Fill and InitSite are timed.
        for (int field = 0; field < Fields; field++)
        {
            var location = locations[field % locations.Length];
            var dealt = DigBonesDispenser.GetBones(location, KroxyDigSitePage.DrawNumBoxes(location));
            dealt.ForEach(DigBonesDispenser.RemoveBone);
            row.CancelCalls();
            foreach (var root in row._BoneBoxRoot.Object.Children) root.Destroy();
            m_pSite.Clear();
            App.Step();

            long start = Stopwatch.GetTimestamp();
            var boxes = row.Fill(dealt, Color.White, _ => { });
            m_pSite.InitSite(location, boxes);
            times[field] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // A field counts once, however many of the three checks it fails.
            if (boxes.Count == 0 || !CanBeFinished(boxes) || !HasWayOut()) faulty++;
        }
        Array.Sort(times);
        Report("a field, median", times[Fields / 2], "ms", atMost: 5);
        Report("a field, slowest in a hundred", times[Fields * 99 / 100], "ms");
        Report($"faulty of {Fields} fields", faulty, "", atMost: 0);
    }

    /// <summary>Every true part lies on cells of its own, and the pickaxes with one refill break all that is on them.</summary>
    bool CanBeFinished(List<BoneBox> boxes)
    {
        var parts = boxes.SelectMany(box => box.GetTrueElements()).ToList();
        var cells = m_pSite.Cells.FindAll(cell => cell.HasTrueBone);
        var buried = cells.SelectMany(cell => cell.Objects).OfType<KroxyDigSiteObject_Bone>().Distinct();
        // The sorted names must match one for one, so a missing or doubled part shows. The cell
        // count finds overlaps: parts of 3 and 4 cells that share one cover 6 cells, not 7. Stones
        // may number at most twice the pickaxes at the start, the second half being the refill.
        return buried.Select(part => part.Sprite.Name).Order().SequenceEqual(parts.Select(part => part._BonePart.Name).Order())
            && cells.Count == parts.Sum(part => part.GetOffsets().Length)
            && cells.Count(cell => cell.HasStone) <= 2 * m_pSite._DigPage._ToolsManager._StartNumPickaxe;
    }

    /// <summary>The exit waits for nothing that cannot be tapped.</summary>
    bool HasWayOut() => m_pSite.BuriedTutorial is not { } tutorial || m_pSite.Cells.Exists(cell =>
        !cell.HasStone
            && cell.Objects.Any(thing => thing is KroxyDigSiteObject_Junk find && find.TrashData == tutorial._Collectable));
}
