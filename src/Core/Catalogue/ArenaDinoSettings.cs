/*
 * Holds the fighting values of a family of dinosaurs: a row for each level, read through the
 * indexer, and marker values shared by all levels.
 */
namespace Kroxy.Catalogue;

/// <summary>How a family of dinosaurs fights, level by level.</summary>
public sealed class ArenaDinoSettings : Asset
{
    /// <summary>The values of one level, before any multiplier.</summary>
    public sealed class LevelSettings
    {
        public int _HP = 1;
        public int _Power = 1;
        public int _Speed = 1;
        public int _NumAttacksPerRound = 1;
        public int _NumHitsPerAttack = 1;
        public ArenaDinoPowerRangeContainer _PowerRanges = null!;

        /// <summary>
        /// Two attacks of three hits each make 6.
        /// </summary>
        public int TotalHits => _NumAttacksPerRound * _NumHitsPerAttack;
    }

    public float _MarkerSpeed = 1;
    public float _MarkerDeltaSpeedPerMutation = 0.1f;
    public float _MarkerAccelaration = 1;
    public float _MarkerDeltaAccelarationPerMutation;
    public LevelSettings[] _DinoLevelSettings = [];

    public int Length => _DinoLevelSettings.Length;

    /// <summary>
    /// Counts from 0 and throws beyond Length - 1, without clamping.
    /// </summary>
    public LevelSettings this[int levelIndex] => _DinoLevelSettings[levelIndex];
}
