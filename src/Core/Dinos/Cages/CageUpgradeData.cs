namespace Kroxy.Dinos;

/// <summary>One level of a cage: its picture, and the coins and gems that it costs together.</summary>
public sealed class CageUpgradeData : Asset
{
    public string _CageSpritePath = "";
    public int _NumCoins;
    public int _NumGems;

    public Sprite? CageSprite => Pictures.Find(_CageSpritePath);
    public Price Price => new(_NumCoins, _NumGems);
}
