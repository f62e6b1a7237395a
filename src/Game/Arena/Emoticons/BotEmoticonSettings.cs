namespace Kroxy.Arena;

/// <summary>Which emoticons the computer shows on which occasions, and how often.</summary>
public sealed class BotEmoticonSettings : Asset
{
    public float _MinDelaySendEmoticon = 0.25f, _MaxDelaySendEmoticon = 0.5f;

    public float _EmotFuryHitChance = 0.5f, _EmotCriticalHitChance = 0.5f, _EmotHitChance = 0.1f;
    public float _EmotMissChance = 0.5f, _EmotWonChance = 0.5f, _EmotWelcomeChance = 0.5f;

    public int[] _EmotFuryHitID = [], _EmotCriticalHitID = [], _EmotHitID = [];
    public int[] _EmotMissID = [], _EmotWonID = [], _EmotWelcomeID = [];
}
