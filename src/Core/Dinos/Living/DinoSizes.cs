namespace Kroxy.Dinos;

/// <summary>
/// How large dinosaurs are shown in their cages. A few have the stage to themselves and fill it; a full house moves
/// closer together, so that everybody can still be seen and reached.
/// </summary>
public sealed class DinoSizes : Asset
{
    /// <summary>How much of the difference between a species and the girth of its level is evened out.</summary>
    const float Evenness = 0.85f;

    /// <summary>By level index, in a full cage: the side of a square as large as the body.</summary>
    public float[] _GirthByLevel = [];

    /// <summary>The square units that the bodies of a full cage cover together.</summary>
    public float _Stage;

    public float _MaxZoom = 1;

    /// <summary>Even the longest must have room to turn round.</summary>
    public float _MaxLength;

    public float ScaleOf(KroxyParkCageDino dino)
    {
        var size = dino.Figure.Measures._Size;
        float inFullCage = MathF.Pow(GirthOf(dino.Level) / MathF.Sqrt(size.X * size.Y), Evenness);
        return MathF.Min(inFullCage * ZoomOf(dino.Cage.SaveData), _MaxLength / size.X);
    }

    /// <summary>By the record, so that nobody swells while two merge or one is away.</summary>
    float ZoomOf(SaveFile.cDinoCage cage)
    {
        float covered = 0;
        foreach (var dino in cage._Dinos) covered += GirthOf(dino._Level) * GirthOf(dino._Level);
        return MathF.Min(MathF.Cbrt(_Stage / covered), _MaxZoom);
    }

    float GirthOf(int level) => _GirthByLevel[Math.Clamp(level, 1, _GirthByLevel.Length) - 1];
}
