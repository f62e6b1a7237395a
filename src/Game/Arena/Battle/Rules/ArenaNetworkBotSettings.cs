namespace Kroxy.Arena;

/// <summary>How well the computer plays at one rating, in either arena.</summary>
public sealed class ArenaNetworkBotSettings : Asset
{
    /// <summary>One of the dinosaurs with which it stands in for a person.</summary>
    public sealed class DinoData
    {
        public DinosaurSO _Dino = null!;
        public int _Level, _CageTotems, _TotalTotems;
    }

    /// <summary>The highest rating that it serves.</summary>
    public int _Rating;

    public float _DelayToAttack = 0.1f, _ExtraDelayPerAttack = 0.1f;
    public float _DelayToAttackMultiplayer = 0.1f, _ExtraDelayPerAttackMultiplayer = 0.1f;
    public RangedFloat _PowerLerp;
    public float _PowerMultiplier = 0.5f, _CriticalChance = 0.25f, _CriticalPowerMultiplier = 2;
    public float _MissChance = 0.25f, _MissPowerMultiplier;

    /// <summary>How likely a whole round of several attacks misses.</summary>
    public float _MissCriticalChance = 0.25f;

    public DinoData[] _BotDinos = [];

    /// <summary>For its own moments, and for a player who has beaten it.</summary>
    public BotEmoticonSettings _EmoticonsBotActions = null!, _EmoticonsPlayerActions = null!;
}

/// <summary>The computer's tiers, weakest first.</summary>
public sealed class ArenaNetworkBotSettingsContainer : Asset
{
    public int _MirrorDinosRange = 8;
    public ArenaNetworkBotSettings[] _BotSettings = [];

    public ArenaNetworkBotSettings GetSettingsForRating(int rating) => _BotSettings[GetIndexForRating(rating)];

    public int GetIndexForRating(int rating) =>
        Array.FindIndex(_BotSettings, tier => tier._Rating >= rating) is >= 0 and var index ? index : _BotSettings.Length - 1;

    /// <summary>The last one has no dinosaurs of its own online.</summary>
    public bool IsMirror(ArenaNetworkBotSettings tier) => tier == _BotSettings[^1];

    /// <summary>An XP for which a tier is made; the first has that of the second.</summary>
    public int DrawXP(int tier)
    {
        int next = Math.Max(tier, 1);
        return Dice.Range(_BotSettings[next - 1]._Rating, _BotSettings[next]._Rating);
    }
}
