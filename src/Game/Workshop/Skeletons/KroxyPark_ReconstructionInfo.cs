namespace Kroxy.Workshop;

/// <summary>The skeleton that shows over a cage's board while that is held.</summary>
public sealed class KroxyPark_ReconstructionInfo : SkeletonPreview
{
    public static QelEvent<KroxyPark_ReconstructionInfo> EventStartShowing, EventEndHiding;

    /// <summary>A click opens the cage's card and a drag moves the view: only resting on the board is holding it.</summary>
    public float _DelayShow = 0.25f;

    /// <summary>Whoever lets go sooner has made a slow click; later, they have read the skeleton.</summary>
    public float _TimeToRead = 0.5f;

    protected override void OnCreated()
    {
        base.OnCreated();
        KroxyParkCellObject_CageInfoBoard.EventSingPointerDown.Listen(this, board => CallAfter(_DelayShow, () => Hold(board)));
        KroxyParkCellObject_CageInfoBoard.EventSingPointerUp.Listen(this, _ =>
        {
            CancelCalls();
            Hide();
        });
    }

    protected override void Announce(bool showing)
    {
        KroxyParkManager.singleton._ParkCamera.IsHandFull = showing;
        (showing ? EventStartShowing : EventEndHiding).FastInvoke(this);
    }

    void Hold(KroxyParkCellObject_CageInfoBoard board)
    {
        if (Input.Pointer is not { IsDown: true, HasMoved: false }) return;
        Show(board.DinoData, Input.Pointer.Position);
        CallAfter(_TimeToRead, () => Input.Pointer.IsAnswered = true);
    }
}
