namespace Kroxy.Rave;

/// <summary>One week's party: its DJ, its song, and the dances to it.</summary>
public sealed class RavePartySettingsSO : Asset
{
    /// <summary>The party lasts as long.</summary>
    public AudioClip _Song = null!;

    public float _BPM = 150;
    public Sprite _DjSprite = null!;

    /// <summary>What a slot plays while it waits.</summary>
    public string _ClipIdle = "Idle";

    public RavePartyDanceGroupSO[] _Groups = [];
}

/// <summary>One part of a song.</summary>
public sealed class RavePartyDanceGroupSO : Asset
{
    /// <summary>Seconds after the group before it.</summary>
    public float _StartTime = 2;

    /// <summary>Effects that begin and end with it: over the floor, and at each dancer.</summary>
    public Template[] _CellFxOnTemplates = [], _CellFxOffTemplates = [], _SlotFxOnTemplates = [], _SlotFxOffTemplates = [];

    /// <summary>The slots' clips that dancers choose from. A second of them is a beat.</summary>
    public string[] _Clips = [];

    /// <summary>Dances keep the song's tempo.</summary>
    public bool _NormalizeToBMP = true;

    /// <summary>Lights and visitors go at a tempo of their own from here on.</summary>
    public bool _OverrideSceneBMP;
    public float _OverrideSceneBMPValue = 1;

    public string GetRandomClip() => Dice.Pick(_Clips);
}
