namespace Kroxy.Visitors;

/// <summary>A timed event of the park: somebody to find, or a small game to play.</summary>
public sealed class ZooEventsSO : Asset
{
    public enum EType { FindVIP, FindDinoEscaped, FindDinoVisitor, FindDinoHiding, VisitorInCage, Minigame }

    public EType _Type;
    public int _UnlockXP, _CoinReward;
    public int _MinNumCages = 1;
    public bool _LowCoins, _LowBank;
    public float _LowBankValue;
    public string _MinigameScene = "", _Description = "";
}
