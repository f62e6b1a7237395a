namespace Kroxy.Social;

using EType = KroxyCollectedResource.EType;

/// <summary>What a friend's gift has brought. It is in the purse before the dialog appears.</summary>
public sealed class DialogParkGiftReward : DialogPaidReward
{
    public Text _FriendAlias = null!;
    public CurrencyVariable _Coins = null!, _Gems = null!, _LikesNo = null!;

    /// <summary>What each like adds to the coins.</summary>
    public float _RewardMultiplier = 1;

    public SceneObject _StateCoins = null!, _StateGems = null!;

    public void InitDialog(ParkGift gift)
    {
        _FriendAlias.Value = gift.GetCurrentPlayerName();
        if (gift.GetReward() is not { } reward) return;
        bool isCoins = reward._NumCoins >= 1;
        _StateCoins.SetActive(isCoins);
        _StateGems.SetActive(!isCoins);
        float perCoin = 1 + _RewardMultiplier * _LikesNo.RealValue;
        if (isCoins) Pay(_Coins, EType.COIN, (int)MathF.Ceiling(perCoin * reward._NumCoins));
        else Pay(_Gems, EType.GEM, reward._NumGems);
    }

    void Pay(CurrencyVariable purse, EType kind, int amount)
    {
        purse.Add(amount, 0);
        SaveGame.Save();
        Present(kind, amount);
    }
}
