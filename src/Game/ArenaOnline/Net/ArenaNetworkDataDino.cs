/*
 * Carries one dinosaur between the two games as plain values. Of copies a fighter into it on the
 * sender's side, and ToFighter builds a fighter from it again. IsPossible compares the values with
 * the receiver's own GameplaySO and has to succeed before ToFighter is called.
 */
namespace Kroxy.ArenaOnline;

/// <summary>One dinosaur of a team, as it travels.</summary>
[KeepsGaps]
public sealed class ArenaNetworkDataDino
{
    /// <summary>From 0.</summary>
    public int _Level;

    public eDinoID _DinoID;
    public bool _IsSpecial;
    public int _NumTotems, _TotalNumTotems;

    /// <summary>Seconds left of the training's boost, and what that adds.</summary>
    public float _BoostTime;

    public int _BoostExtraValuePower, _BoostExtraValueHP, _BoostExtraValueDefense, _BoostExtraValueSpeed;

    /// <summary>What it wears, by the number of the piece's type.</summary>
    public Dictionary<string, string> _Decorations = [];

    /// <summary>
    /// A dinosaur with no entry in the dressing room file gets an empty set of decorations.
    /// </summary>
    public static ArenaNetworkDataDino Of(ArenaManagerDinoData dino) => new()
    {
        _Level = dino._Level,
        _DinoID = dino._DinoSO._ID,
        _IsSpecial = dino.IsSpecial,
        _NumTotems = dino._CageTotems,
        _TotalNumTotems = dino._TotalNumTotems,
        _BoostTime = dino._BoostTime,
        _BoostExtraValuePower = dino._BoostExtraValuePower,
        _BoostExtraValueHP = dino._BoostExtraValueHP,
        _BoostExtraValueDefense = dino._BoostExtraValueDefense,
        _BoostExtraValueSpeed = dino._BoostExtraValueSpeed,
        _Decorations = SaveGame.DressRoomFile.m_vDinoDecorations.GetValueOrDefault(dino.GUID)?._Decorations ?? [],
    };

    /// <summary>
    /// Relies on a known species, which IsPossible establishes. The level travels from 0 but the
    /// constructor is given one more, so a _Level of 0 is passed as 1.
    /// </summary>
    public ArenaManagerDinoData ToFighter(GameplaySO gameplay) => new(SpeciesIn(gameplay)!, _Level + 1, record: null, pauseTime: 0)
    {
        IsSpecial = _IsSpecial,
        _CageTotems = _NumTotems,
        _TotalNumTotems = _TotalNumTotems,
        _BoostTime = _BoostTime,
        _BoostExtraValuePower = _BoostExtraValuePower,
        _BoostExtraValueHP = _BoostExtraValueHP,
        _BoostExtraValueDefense = _BoostExtraValueDefense,
        _BoostExtraValueSpeed = _BoostExtraValueSpeed,
        _Decorations = _Decorations,
    };

    /// <summary>
    /// The species comes first, because all later limits are read from it or need it to exist. With
    /// 10 levels, 0 to 9 pass. The total of totems may not be below this one's own, nor above a
    /// full cage for each species.
    /// </summary>
    public bool IsPossible(GameplaySO gameplay) =>
        SpeciesIn(gameplay) is { } species && _Level >= 0 && _Level < species.NumLevels
        && _NumTotems >= 0 && _NumTotems <= SaveFile.cDinoCage.MaxGolds && _BoostTime >= 0
        && _TotalNumTotems >= _NumTotems && _TotalNumTotems <= SaveFile.cDinoCage.MaxGolds * gameplay._Dinozaury.Length
        && IsDrawnFrom(species._TrainingBoostMinMaxPower, _BoostExtraValuePower)
        && IsDrawnFrom(species._TrainingBoostMinMaxHP, _BoostExtraValueHP)
        && IsDrawnFrom(species._TrainingBoostMinMaxDefense, _BoostExtraValueDefense)
        && IsDrawnFrom(species._TrainingBoostMinMaxSpeed, _BoostExtraValueSpeed);

    /// <summary>
    /// With a range of (3, 8), 0 and 8 pass, while -1 and 9 do not.
    /// </summary>
    static bool IsDrawnFrom((int Min, int Max) range, int boost) => boost >= 0 && boost <= range.Max;

    /// <summary>
    /// Null for an id that this game does not know, which makes IsPossible false.
    /// </summary>
    DinosaurSO? SpeciesIn(GameplaySO gameplay) => gameplay.GetDino(_DinoID);
}
