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
    [LocalizationID] public string _FinishText = "";
}
