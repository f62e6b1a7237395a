namespace Kroxy.Hatchery;

/// <summary>A kind of egg.</summary>
public sealed class EggSO : Asset
{
    public string _EggID = "";

    /// <summary>In seconds.</summary>
    public int _IncubationTime;

    /// <summary>Its weight when one of a species' eggs is drawn.</summary>
    public float _EggProbability = 1;

    public float _SpecialDinoProbability = 0.5f;
    public Sprite _EggCageSprite = null!;
    public bool _BestValue;
}
