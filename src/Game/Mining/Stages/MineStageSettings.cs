namespace Kroxy.Mining;

/// <summary>One kind of mine: how large it is, what lies in it, and how its rocks behave.</summary>
public sealed class MineStageSettings : Asset
{
    /// <summary>One type of cell in a stage.</summary>
    public sealed class CellSettings
    {
        public MineCellType _Type;
        public int _MaxNumCells = 100, _MinNumCells;

        /// <summary>The chance that the type occurs in a dig at all.</summary>
        public float _ProbWeightOnAwake = 1;

        /// <summary>The weight of this type against the others, wherever a cell is drawn.</summary>
        public float _ProbWeight = 1;

        /// <summary>The pile behind such a cell.</summary>
        public int _NumCoins, _NumGems, _NumGemDust;
    }

    const float Turf = 0.35f;

    public string _StageID = "";

    /// <summary>Which set of pictures it is shown in.</summary>
    public string _Theme = "earth";

    /// <summary>Fills row by row from the top, where scarce types then gather; otherwise in random order.</summary>
    public bool _UseLegacyCreateDungeon = true;

    public int _NumRows = 10, _NumColumns = 5;

    /// <summary>For a dig, and for each refill.</summary>
    public int _NumTools = 10;

    /// <summary>The rows from the grid's top up to this one are plain earth.</summary>
    public int _SurfaceRowIndex = 11;

    /// <summary>The fewest and the most bones in the ground.</summary>
    public int _MinNumBones = 2, _MaxNumBones = 3;

    public bool _SlipperyRocks, _SandHitByRockBecameWeak = true, _RockHitBottomDestroyed, _GravityActive = true;

    /// <summary>Flying sticks start below this row, so that they have a way to go.</summary>
    public int _MaxRowToCreate = 4;

    /// <summary>Placed before all others, at places of their own. Only triggers have such places.</summary>
    public CellSettings[] _CellsSettingsPriority = [];

    public CellSettings[] _CellsSettings = [];

    /// <summary>How far above the grid's middle the grass grows; the turf is a part of the topmost row.</summary>
    public float Surface => Math.Max(_SurfaceRowIndex, _NumRows) - _NumRows / 2f - Turf;

    public CellSettings this[MineCellType type] => _CellsSettings.First(cell => cell._Type == type);

    /// <summary>How many bones the next dig hides.</summary>
    public int DrawNumBones() => Dice.Range(_MinNumBones, _MaxNumBones + 1);
}
