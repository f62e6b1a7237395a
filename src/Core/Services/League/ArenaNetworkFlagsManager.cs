namespace Kroxy.Services;

/// <summary>The flags of the regions from which players come, and the names that the computer goes by there.</summary>
public sealed class ArenaNetworkFlagsManager : Asset
{
    public sealed class FlagData
    {
        /// <summary>As <see cref="Device.Region"/> has it.</summary>
        public string _Region = "";

        public Sprite _Sprite = null!;

        /// <summary>Empty for a region from which the computer never comes.</summary>
        public string[] _BotNames = [];
    }

    public Sprite _UnknownRegion = null!;
    public FlagData[] _Flags = [];

    /// <summary>The flag of the unknown for an empty code, or one that is not listed.</summary>
    public Sprite GetFlag(string? region) =>
        Array.Find(_Flags, flag => flag._Region == region && region != "")?._Sprite ?? _UnknownRegion;

    /// <summary>A region that has names for its players, if there is any.</summary>
    public FlagData? GetRandomFlagForBot() =>
        Array.FindAll(_Flags, flag => flag._BotNames.Length > 0) is { Length: > 0 } named ? Dice.Pick(named) : null;
}
