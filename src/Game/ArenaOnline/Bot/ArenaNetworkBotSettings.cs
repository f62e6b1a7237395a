namespace Kroxy.ArenaOnline;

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

    /// <summary>That a whole round of several attacks misses.</summary>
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

    public ArenaNetworkBotSettings GetSettingsForRating(int rating) =>
        Array.Find(_BotSettings, tier => tier._Rating >= rating) ?? _BotSettings[^1];
}
