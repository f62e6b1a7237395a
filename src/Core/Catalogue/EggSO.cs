namespace Kroxy.Catalogue;

/// <summary>A kind of egg.</summary>
public sealed class EggSO : Asset
{
    public string _EggID = "";

    /// <summary>In seconds.</summary>
    public int _IncubationTime;

    /// <summary>The egg's weight when one of a species' eggs is drawn.</summary>
    public float _EggProbability = 1;

    public float _SpecialDinoProbability = 0.5f;
    public Sprite _EggCageSprite = null!, _EggDigSprite = null!, _EggIncubatorSprite = null!;

    /// <summary>On the incubator's house: while it is warmed, and when it is ready.</summary>
    public Sprite _EggIncubatorProgressSprite = null!, _EggIncubatorReadySprite = null!;

    /// <summary>The opened shell: the cup before the hatchling, the cup behind it, and the lid that flies off.</summary>
    public Sprite _EggIncubatorBigOpen = null!, _EggBackSprite = null!, _EggLidSprite = null!;

    public bool _BestValue;
}
