/*
 * Builds the row from the cage's GUIDs and decides who is on the stage. Buttons, keys and swipes
 * pass through MoveTo, which checks that the move is possible; a finger that drags the row shifts
 * it directly, and on release LineUp snaps to the nearest dinosaur. Both ways end in LineUp, which
 * selects through SelectDino and slides each item to its distance from the selected index.
 * SelectDino also hands the dinosaur to the fitting, so nobody leaves the stage in unpaid clothes.
 */
namespace Kroxy.DinoHome;

/// <summary>
/// The dinosaurs of one cage in a row, with one of them on the stage. <see cref="DinoHomeFitting"/> dresses it.
/// </summary>
public sealed class DinoHomeManager : Component
{
    public static QelEvent<DinoHomeManager> EventDinoSelected, EventInitialized;
    /// <summary>Also when no dinosaur waits on that side.</summary>
    public static QelEvent<DinoHomeManager> EventSwipeLeftBegin, EventSwipeRightBegin;

    public Template<DinoHomeItem_Dino> _DinoHomeDino = null!;
    public GameplaySO _Gameplay = null!;
    /// <summary>GUIDs: who is on the stage, and who lives in the cage.</summary>
    public StringVariable _SelectedDinoID = null!;
    public StringListVariable _SelectedDinosID = null!;
    public Vector2 _InitDinoPos;
    public DinoHomeFitting _Fitting = null!;

    readonly List<DinoHomeItem_Dino> m_vDinos = [];

    public IReadOnlyList<DinoHomeItem_Dino> Dinos => m_vDinos;
    public int NumDinos => m_vDinos.Count;
    public int SelectedDinoIndex { get; private set; }
    /// <summary>
    /// Null only while the cage is empty, which the input handlers rely on to do nothing then.
    /// </summary>
    public DinoHomeItem_Dino? SelectedDino => GetDino(SelectedDinoIndex);

    public DinoHomeItem_Dino? GetDino(int index) => index >= 0 && index < NumDinos ? m_vDinos[index] : null;

    public bool IsDecorationSelected(DinosaurDecorationSO decoration) => SelectedDino?.HasDecoration(decoration) == true;

    public void EvButtonNextDinoPressed() => MoveTo(SelectedDinoIndex + 1);

    public void EvButtonPrevDinoPressed() => MoveTo(SelectedDinoIndex - 1);

    /// <summary>Brings another to the stage, if the one on it stands still.</summary>
    public void MoveTo(int index)
    {
        // An index beyond either end is ignored, so the row does not wrap around.
        if (GetDino(index) is null || SelectedDino is not { IsDragged: false, IsOnTheGround: true, IsSwiping: false }) return;
        LineUp(index);
    }

    protected override void OnCreated()
    {
        SwipeInputManager.EventSwipeLeft.Listen(this, finger => EvSwipe(finger, EventSwipeLeftBegin, step: 1));
        SwipeInputManager.EventSwipeRight.Listen(this, finger => EvSwipe(finger, EventSwipeRightBegin, step: -1));
        Gestures.FingerHeld += OnFingerSet;
        Gestures.FingerUp += OnFingerUp;
    }

    protected override void OnStarted()
    {
        // Has to precede CreateDino, whose Init reads the wardrobe.
        SaveGame.singleton.LoadDressRoom();
        // A visit overwrites both variables, so it must be unpacked before the list is read.
        if (KroxyParkFader.Unpack<LairVisit>() is { } visit) Welcome(visit);
        // GUIDs without a save record or a known species are skipped, so the row can be shorter
        // than the list.
        foreach (string guid in _SelectedDinosID.List)
            if (SaveGame.File.FindZooDino(guid) is { } record && _Gameplay.GetDino(record._ID) is { } species)
                CreateDino(species, record);
        // FindIndex gives -1 for a GUID that is not in the row, and Max turns that into the first
        // dinosaur. Places depend on the selection: with index 2 of four they are -2, -1, 0 and 1.
        if (NumDinos > 0) SelectDino(Math.Max(0, m_vDinos.FindIndex(dino => dino.GUID == _SelectedDinoID.Value)));
        for (int i = 0; i < NumDinos; i++) m_vDinos[i].SetPostion(i - SelectedDinoIndex);
        EventInitialized.FastInvoke(this);
    }

    protected override void Tick()
    {
        if (!KroxyGameInput.IsActive || DialogManager.singleton.NumOpenedDialogs > 0) return;
        if (Input.Take(Key.Left)) EvButtonPrevDinoPressed();
        if (Input.Take(Key.Right)) EvButtonNextDinoPressed();
    }

    protected override void OnDestroyed()
    {
        // These handlers were added with +=, so they must be removed by hand, or the gestures
        // would go on calling a destroyed manager.
        Gestures.FingerHeld -= OnFingerSet;
        Gestures.FingerUp -= OnFingerUp;
    }

    void Welcome(LairVisit visit)
    {
        _SelectedDinoID.Value = visit.Guest;
        _SelectedDinosID.List.Clear();
        _SelectedDinosID.List.AddRange(visit.Residents);
    }

    void CreateDino(DinosaurSO species, SaveFile.cZooDino record)
    {
        m_vDinos.Add(_DinoHomeDino.Instantiate(Object, _InitDinoPos));
        m_vDinos[^1].Init(species, record);
    }

    void SelectDino(int index)
    {
        SelectedDinoIndex = index;
        _Fitting.Begin(m_vDinos[index]);
        _SelectedDinoID.Value = m_vDinos[index].GUID;
        EventDinoSelected.FastInvoke(this);
    }

    void LineUp(int index)
    {
        // For the same index the selection and its events are skipped, but the row still slides
        // back into place after a short drag.
        if (index != SelectedDinoIndex) SelectDino(index);
        for (int i = 0; i < NumDinos; i++) m_vDinos[i].MoveToPosition(i - index);
    }

    void EvSwipe(Pointer finger, QelEvent<DinoHomeManager> begin, int step)
    {
        if (finger.IsOverUI) return;   // it scrolls a shelf
        // Goes out before the move, so that the buy dialog closes and the unpaid piece comes off
        // even at the end of the row.
        begin.FastInvoke(this);
        // MoveTo turns down a dragged dinosaur, so one that is barely lifted is set down first;
        // one held higher stays in the hand and blocks the swipe.
        SelectedDino?.SlipFromHand();
        MoveTo(SelectedDinoIndex + step);
    }

    void OnFingerSet(Pointer finger)
    {
        if (finger.IsOverUI || SelectedDino is not { IsPressed: false, IsDragged: false, IsOnTheGround: true }) return;
        // Turns pixels into world units, which Move turns into places: 200 pixels at 100 per unit
        // are 2 units, or 0.2 of a place if the gap is 10.
        foreach (var dino in m_vDinos) dino.Move(finger.Delta.X / Camera.Main!.PixelsPerUnit);
    }

    void OnFingerUp(Pointer finger)
    {
        if (finger.IsOverUI || SelectedDino is not { IsOnTheGround: true, IsSwiping: false }) return;
        // The dinosaur nearest to world X 0 wins. MinBy finds one, since a selected dinosaur means
        // that the row is not empty.
        LineUp(m_vDinos.IndexOf(m_vDinos.MinBy(dino => MathF.Abs(dino.Transform.Position.X))!));
    }
}
