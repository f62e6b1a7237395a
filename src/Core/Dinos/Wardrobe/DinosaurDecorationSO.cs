namespace Kroxy.Dinos;

/// <summary>Something that a dinosaur can wear.</summary>
public sealed class DinosaurDecorationSO : Asset
{
    /// <summary>Where on the body; saves hold the number.</summary>
    public enum EType { HEAD, EYES, TORSO, LEGS, TAIL }

    public EType _Type;
    public string _ID = "";
    public Sprite _Sprite = null!;
    /// <summary>The same without the air that fits it to a body: for shelves.</summary>
    public Sprite _Icon = null!;
    public int _PriceCoins;
    public int _PriceGems;

    /// <summary>Won, not bought.</summary>
    public bool _ExpeditonReward;

    /// <summary>Stays upright however the body turns, like a bell.</summary>
    public bool _Hangs;

    bool m_bUnlocked = true;

    /// <summary>What costs nothing is always unlocked.</summary>
    public bool Unlocked { get => m_bUnlocked || (_PriceCoins == 0 && _PriceGems == 0); set => m_bUnlocked = value; }
}
