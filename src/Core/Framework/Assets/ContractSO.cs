namespace Kroxy.Framework;

/// <summary>A challenge that several players take on together.</summary>
public sealed class ContractSO : Asset
{
    /// <summary>One goal of the contract and what reaching it pays.</summary>
    public sealed class cReward
    {
        public enum eStatus { not_completed, completed, consumed }

        public int _Goal, _Reward;
    }

    public string _ID = "";

    /// <summary>The text id of its name.</summary>
    public string _Name = "";

    public int _MinutesToComplete;

    /// <summary>The most players that can take part.</summary>
    public int _MaxCoop;

    public cReward[] _Rewards = [];
}
