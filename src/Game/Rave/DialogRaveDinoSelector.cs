namespace Kroxy.Rave;

/// <summary>Asks who is to dance in a slot. It scrolls back to where the last dancer was found.</summary>
public sealed class DialogRaveDinoSelector : TDialog
{
    /// <summary>How far down the list was scrolled, from 0 to 1.</summary>
    const string PositionKey = "DialogRavePosY";

    public DinoList _List = null!;
    public TrainingCampManagerSharedData _TrainingSharedData = null!;
    public float _IntroSpeed = 4, _IntroMinDist = 0.01f;

    KroxyParkCellObject_RaveSlot? m_pSelectedRaveSlot;

    float Scrolled { get => 1 - _List.View.VerticalPosition; set => _List.View.VerticalPosition = 1 - value; }

    public void InitDialog(KroxyParkCellObject_RaveSlot slot)
    {
        m_pSelectedRaveSlot = slot;
        _List.Show(DinoList.AtHome().Concat(Trainees(slot.Party)), offerRemove: slot.HasDino);
    }

    public override void ShowDialog()
    {
        base.ShowDialog();
        StartRoutine(AnimScrollEnter(Maths.Clamp01(Preferences.GetFloat(PositionKey))));
    }

    public override void CloseDialog() => HideDialog();

    protected override void OnCreated()
    {
        base.OnCreated();
        _List.EventBtnSelectPressed.Listen(this, EvSlotBtnSelectPressed);
    }

    /// <summary>Unless they are on the floor already.</summary>
    IEnumerable<ArenaManagerDinoData> Trainees(KroxyParkCell_RaveParty party)
    {
        foreach (var dino in DinoList.OpenCages.SelectMany(cage => cage.GetAllTrainingDinos()).Select(DinoList.EntryOf))
        {
            dino._TrainingTime = _TrainingSharedData.TimeInCamp(dino._SaveFileDino);
            if (party._Slots.All(slot => slot.SelectedDino?._SaveFileDino != dino._SaveFileDino)) yield return dino;
        }
    }

    /// <summary>Gives way as soon as the player scrolls.</summary>
    IEnumerator<Wait> AnimScrollEnter(float target)
    {
        yield return Wait.NextFrame;
        for (float at = 0; target - at > _IntroMinDist && MathF.Abs(Scrolled - at) < 0.001f && !Input.Pointer.IsDown;)
        {
            Scrolled = at = Maths.Lerp(at, target, _IntroSpeed * Time.UnscaledDelta);
            yield return Wait.NextFrame;
        }
    }

    void EvSlotBtnSelectPressed(ArenaManagerDinoData? dino)
    {
        m_pSelectedRaveSlot?.SelectDino(dino);
        Preferences.SetFloat(PositionKey, Scrolled);
        HideDialog();
    }
}
