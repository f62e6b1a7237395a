namespace Kroxy.Visitors;

/// <summary>What grown-ups and children have in common. Far from the camera a person goes on living in numbers only.</summary>
public abstract class KroxyPerson : Component
{
    public KroxyHumanGenderContainerSO _SpritesContainer = null!;
    public HumanFigure _Figure = null!;

    Vector2 m_vPosition;
    float m_fRotation;

    /// <summary>The look that is worn.</summary>
    public KroxyHumanGenderSO GenderSettings { get; private set; } = null!;

    /// <summary>Whether the figure is shown, which it is in the cells that are awake.</summary>
    public bool IsVisible
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) EvBecameVisible();
            else EvBecameInvisible();
        }
    } = true;

    /// <summary>On the screen, or a step from it.</summary>
    public bool IsInView => IsVisible && Camera.Main?.View.Grown(1).Contains(m_vPosition) == true;

    bool IsHeard => IsInView && Camera.Main!.Middle.Grown(1).Contains(m_vPosition) && !KroxySpectatorManager.SpectatorMode;

    public Vector2 Position { get => m_vPosition; set => SetPostionAndRotation(value, m_fRotation); }

    /// <summary>Degrees by which the figure leans.</summary>
    public float LocalRotation { get => m_fRotation; set => SetPostionAndRotation(m_vPosition, value); }

    public bool HasItemInLeftHand => _Figure.LeftHand is not null;
    public bool HasItemInRightHand => _Figure.RightHand is not null;

    /// <summary>Degrees a second by which the gait rocks the figure, and the seconds of one swing.</summary>
    public abstract float BounceSpeed { get; }

    public abstract float BounceDelta { get; }

    protected abstract float IconActiveTime { get; }

    public void SetPostionAndRotation(Vector2 position, float rotation)
    {
        (m_vPosition, m_fRotation) = (position, rotation);
        if (IsVisible) (Transform.Position, _Figure._Human.Rotation) = (position, rotation);
    }

    /// <summary>Goes to a place in the rocking gait.</summary>
    public void StepTo(Vector2 position) =>
        SetPostionAndRotation(position, Maths.PingPong((float)(Time.Game % (2 * BounceDelta)), BounceDelta) * BounceSpeed);

    public void InitSprites(KroxyHumanGenderSO look) => _Figure.Wear(GenderSettings = look);

    /// <summary>One of the icons with one of the sounds; nothing without an icon.</summary>
    public void PlayMood(Sprite[] icons, AudioClip[]? sounds)
    {
        if (icons.Length > 0) PlayMood(Dice.Pick(icons), sounds);
    }

    /// <summary>Only those near the middle of the view are heard, and nobody in a friend's park.</summary>
    public void PlayMood(Sprite icon, AudioClip[]? sounds)
    {
        _Figure._Mood.Show(icon, IconActiveTime);
        if (sounds is [_, ..] && IsHeard) KroxySfxManager.PlaySfx(Dice.Pick(sounds));
    }

    /// <summary>
    /// Drops the price, but not in a friend's park, and takes a portion into the left hand if that is free, else the right, else
    /// either.
    /// </summary>
    public virtual void TakeFood(KroxyParkCellObject_FoodBooth booth)
    {
        if (!KroxySpectatorManager.SpectatorMode && booth.GetFoodData()._DropCoin is { } price)
            KroxyParkDropItem.Drop(price, Position);
        if (!HasItemInLeftHand || (HasItemInRightHand && Dice.Value >= 0.5f)) _Figure.LeftHand = booth.SellingFoodHand;
        else _Figure.RightHand = booth.SellingFoodHand;
    }

    protected virtual void EvBecameVisible()
    {
        SetPostionAndRotation(m_vPosition, m_fRotation);
        _Figure.Object.SetActive(true);
    }

    protected virtual void EvBecameInvisible()
    {
        _Figure._Mood.Hide();
        _Figure.Object.SetActive(false);
    }

    protected void Vanish()
    {
        _Figure.FadeOut(Object.Parent);
        Destroy(Object);
    }
}
