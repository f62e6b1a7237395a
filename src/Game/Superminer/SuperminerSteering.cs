using static Kroxy.Mining.MineGrid;

namespace Kroxy.Superminer;

/// <summary>Turns taps, swipes, presses on framed cells and the arrow keys into the avatar's moves.</summary>
public class SuperminerSteering : Component
{
    /// <summary>How long a key waits for a busy avatar. A held key repeats, and must not pile up steps or blows.</summary>
    const float KeyPatience = 0.14f;

    static readonly (Key Key, GridPoint Direction)[] Arrows =
        [(Key.Left, Left), (Key.Right, Right), (Key.Up, Up), (Key.Down, Down)];

    public SuperminerDigManager _Dig = null!;

    /// <summary>A hasty second click on a dialog's button must not move anybody.</summary>
    public float _DelayRegisterInputDialogEndHiding = 0.25f;

    /// <summary>The press that is down has done something already, and is no tap or swipe any more.</summary>
    protected bool m_bConsumeInput;

    float m_fCalm = float.MaxValue, m_fKeyWaits;
    GridPoint m_pKeyDirection;

    protected bool IsListening =>
        m_fCalm >= _DelayRegisterInputDialogEndHiding && KroxyGameInput.IsActive && Player.Grid is not null;

    SuperminerPlayer Player => _Dig._Player;

    /// <summary>The diagonals through the avatar cut the screen into four quarters, one for each way.</summary>
    public static GridPoint Quadrant(Vector2 fromAvatar) => (fromAvatar.X, fromAvatar.Y) switch
    {
        (var x, >= 0 and var y) => x + y <= 0 ? Left : y >= x ? Up : Right,
        var (x, y) => x < y ? Left : x + y >= 0 ? Right : Down,
    };

    protected override void OnShown()
    {
        Gestures.FingerDown += EvFingerDown;
        Gestures.FingerUp += EvFingerUp;
        Gestures.Swiped += EvSwiped;
    }

    protected override void OnHidden()
    {
        Gestures.FingerDown -= EvFingerDown;
        Gestures.FingerUp -= EvFingerUp;
        Gestures.Swiped -= EvSwiped;
    }

    protected override void Tick()
    {
        m_fCalm = DialogManager.singleton.NumOpenedDialogs > 0 ? 0 : m_fCalm + Time.Delta;
        m_fKeyWaits -= Time.Delta;
        if (!IsListening) return;

        foreach (var (key, direction) in Arrows)
            if (Input.Take(key)) (m_pKeyDirection, m_fKeyWaits) = (direction, KeyPatience);
        if (m_fKeyWaits <= 0 || Player.IsBusyToward(m_pKeyDirection)) return;
        m_fKeyWaits = 0;
        Move(m_pKeyDirection);
    }

    void EvFingerDown(Pointer finger)
    {
        m_bConsumeInput = !IsListening || finger.IsOverUI || HasTaken(finger.Pressed);
        if (m_bConsumeInput || Player.Grid.GlobalPositionToCellPosition(finger.WorldPosition) is not { } place) return;
        m_bConsumeInput = !Player.CanPlay || Player.Grid[place]!.FrameVisible;
        if (!Player.CanPlay && !Player.Grid.IsEmptyCell(place)) _Dig.NoTools();
        else if (m_bConsumeInput && Player is { CanPlay: true, IsMoving: false }) Player.MoveTowardCell(place);
    }

    // What lies under the finger has been told first.
    static bool HasTaken(SceneObject? pressed) =>
        pressed?.GetInParents<HiddenFind>() is { IsCollected: true }
        || pressed?.GetInParents<MineItem>() is { IsDigging: true, Type: not MineItem.EType.ROCK };

    void EvFingerUp(Pointer finger)
    {
        bool tapped = !finger.WasCancelled && finger.Travel.Length() < Gestures.SwipeThreshold;
        if (tapped && SuperminerSettings.Tap.IsOn && !m_bConsumeInput)
            Move(Quadrant(finger.WorldPosition - Player.Transform.Position));
    }

    void EvSwiped(Pointer finger, SwipeDirection way)
    {
        if (SuperminerSettings.Swipes.IsOn && !m_bConsumeInput) Move(Arrows[(int)way].Direction);
    }

    void Move(GridPoint direction)
    {
        if (!IsListening) return;
        if (Player.CanPlay) Player.Move(direction);
        else _Dig.NoTools();
    }
}
