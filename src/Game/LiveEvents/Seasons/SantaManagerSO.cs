namespace Kroxy.LiveEvents;

/// <summary>What Santa asks for, level by level, and what he gives for it.</summary>
public sealed class SantaManagerSO : Asset
{
    /// <summary>One level: so many candies for so many gems.</summary>
    public sealed class cSantaLevel
    {
        public int _CandyNo, _Reward;
        [LocalizationID] public string _Text = "";
    }

    public cSantaLevel[] _Levels = [];

    /// <summary>What he says when the player has all the candies of a level, and after the last level.</summary>
    [LocalizationID] public string _EnoughText = "", _FinishText = "";
}
