namespace Kroxy.UI;

/// <summary>
/// Something that the player picks up: it trails the pointer until that lets go, and is then sent to a place or home.
/// It serves on a canvas and in the world; points are those of <see cref="Transform.Position"/>.
/// </summary>
public sealed class Carried : Component
{
    /// <summary>How far above the pointer the thing is held, where no hand hides it: a share of the screen's height.</summary>
    public float _Lift = 0.1f;

    /// <summary>The share of the way that is left which it covers in a second's worth of steps.</summary>
    public float _FollowRate = 15, _FlightRate = 15;

    /// <summary>A flight ends this near to its goal.</summary>
    public float _Reach = 5;

    /// <summary>Above everything; on a flight, which a dialog may have brought about, below the dialogs.</summary>
    static readonly Sorting InHand = new(SortingLayers.Carried), InFlight = new(SortingLayers.CurrencyBehindDialogs, 1);

    static Carried? ms_InHand;

    Action? m_pDropped, m_pArrived;
    Vector2? m_vGoal;
    float m_fRate;

    /// <summary>Where it was picked up, unless it is told otherwise afterwards.</summary>
    public Vector2 Home { get; set; }

    /// <summary>While it is held, draws it here instead of to the hand.</summary>
    public Vector2? Magnet { get; set; }

    public bool IsHeld => ms_InHand == this;
    public bool IsBusy => IsHeld || m_vGoal is not null;

    /// <summary>The player did not let go: Escape, a dialog or a pause took it out of their hand. It belongs at home.</summary>
    public bool WasCancelled { get; private set; }

    /// <summary>Where the pointer holds it.</summary>
    public Vector2 Hand
    {
        get
        {
            var point = Input.Pointer.Position + new Vector2(0, Screen.Height * _Lift);
            return Object.GetInParents<Canvas>() is null && Camera.Main is { } camera ? camera.ScreenToWorld(point) : point;
        }
    }

    /// <summary>Takes whatever is carried out of the player's hand; false if that is empty.</summary>
    public static bool PutBack()
    {
        if (ms_InHand is null) return false;
        Input.LetGo();
        return true;
    }

    /// <summary>For when the pointer goes down. The call comes when it lets go, unless a flight has begun by then.</summary>
    public void Take(Action dropped)
    {
        if (!IsBusy) Home = Transform.Position;
        (ms_InHand, m_pDropped, m_vGoal, Magnet, WasCancelled) = (this, dropped, null, null, false);
    }

    /// <summary>Leaves the hand, if it is still in it, and calls when it lies exactly on the point.</summary>
    public void FlyTo(Vector2 point, Action? arrived = null, float? rate = null)
    {
        if (IsHeld) ms_InHand = null;
        (m_vGoal, m_pArrived, m_fRate) = (point, arrived, rate ?? _FlightRate);
    }

    public void FlyHome(Action? arrived = null, float? rate = null) => FlyTo(Home, arrived, rate);

    protected override void OnShown() => Gestures.FingerUp += EvFingerUp;

    protected override void OnHidden()
    {
        Gestures.FingerUp -= EvFingerUp;
        if (IsHeld) ms_InHand = null;
    }

    // Whatever the time scale: it must get home while the mentor speaks.
    protected override void Tick()
    {
        Object.Sorting = IsHeld ? InHand : IsBusy ? InFlight : null;
        if (IsHeld) Approach(Magnet ?? Hand, _FollowRate);
        if (m_vGoal is not { } goal) return;
        Approach(goal, m_fRate);
        if (Vector2.Distance(Transform.Position, goal) >= _Reach) return;
        (Transform.Position, m_vGoal) = (goal, null);
        m_pArrived?.Invoke();
    }

    void Approach(Vector2 point, float rate) =>
        Transform.Position = Maths.Lerp(Transform.Position, point, rate * Time.UnscaledDelta);

    void EvFingerUp(Pointer pointer)
    {
        if (!IsHeld) return;
        (ms_InHand, WasCancelled) = (null, pointer.WasCancelled);

        // A quick hand is ahead of the picture, and what counts is where it let go.
        if (pointer is { HasMoved: true, WasCancelled: false }) Transform.Position = Hand;
        m_pDropped?.Invoke();
    }
}
