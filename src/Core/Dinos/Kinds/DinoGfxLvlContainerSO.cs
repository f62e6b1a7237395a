namespace Kroxy.Dinos;

/// <summary>The looks of all levels of one species; their number is the number of its levels.</summary>
public sealed class DinoGfxLvlContainerSO : Asset
{
    /// <summary>The template of the dinosaur in its cage, which is given the figure of its level later.</summary>
    public string _KroxyDinoGfxTemplateAsset = "";

    public string _IncubatorDinoHead = "";
    public DinoGfxLvlSO[] _DinoGfxLvl = [];

    public int Length => _DinoGfxLvl.Length;
    public Sprite IncubatorDinoHead => _IncubatorDinoHead;
    public Template? KroxyDinoGfxTemplate => Resources.Load<Template>(_KroxyDinoGfxTemplateAsset);

    /// <summary>Null outside the table.</summary>
    public DinoGfxLvlSO? this[int levelIndex] => (uint)levelIndex < Length ? _DinoGfxLvl[levelIndex] : null;

    public Sprite? GetSprite(int levelIndex) => Demand(levelIndex, nameof(GetSprite))?.Sprite;
    public Template? GetSkeletalTemplate(int levelIndex) => Demand(levelIndex, nameof(GetSkeletalTemplate))?.SkeletalTemplate;

    DinoGfxLvlSO? Demand(int levelIndex, string asker)
    {
        if (this[levelIndex] is { } level) return level;
        Log.Error($"{asker} -> nDinoLevel = {levelIndex} -> Length = {Length}");
        return null;
    }
}
