namespace Kroxy.Catalogue;

/// <summary>What somebody looks and sounds like.</summary>
public abstract class KroxyHumanGenderSO : Asset
{
    public AudioClip[] _SfxHappy = [], _SfxSad = [], _SfxScared = [], _SfxIdle = [], _SfxPressed = [];

    /// <summary>Only famous guests have one.</summary>
    public virtual string ID => "";

    public abstract Sprite Front { get; }
    public virtual Sprite Back => Front;
}

/// <summary>A grown-up, who can be seen from behind too.</summary>
public sealed class KroxyHumanGenderSO_Adult : KroxyHumanGenderSO
{
    public Sprite _Front = null!, _Back = null!;

    public override Sprite Front => _Front;
    public override Sprite Back => _Back;
}

/// <summary>A child.</summary>
public sealed class KroxyHumanGenderSO_Child : KroxyHumanGenderSO
{
    public Sprite _Front = null!;

    public override Sprite Front => _Front;
}

/// <summary>A famous guest.</summary>
public sealed class KroxyHumanGenderSO_VIP : KroxyHumanGenderSO
{
    public string _SpriteAssetPathFront = "";
    public string _ID = "";
    public int _XPRequired;

    public override string ID => _ID;
    public override Sprite Front => ResourcesExtension.LoadSpriteFromAtlas(_SpriteAssetPathFront) ?? Sprite.Placeholder;
}

/// <summary>The looks that one kind of person may wear.</summary>
public sealed class KroxyHumanGenderContainerSO : TAssetsContainer<KroxyHumanGenderSO>
{
    public KroxyHumanGenderSO GetRandomGender() => Dice.Pick(_Items);
}
