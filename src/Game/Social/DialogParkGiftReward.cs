namespace Kroxy.Social;

/// <summary>What a friend's gift has brought. It is in the purse before the dialog appears.</summary>
public sealed class DialogParkGiftReward : DialogPaidReward
{
    public Text _FriendAlias = null!;
    public SceneObject _StateCoins = null!, _StateGems = null!;

    public void InitDialog(ParkGift gift)
    {
        var (currency, amount) = gift.Reward;
        _FriendAlias.Value = gift.GetCurrentPlayerName();
        _StateCoins.SetActive(currency == Price.Purse._Coins);
        _StateGems.SetActive(currency == Price.Purse._Gems);
        Present(currency, amount);
    }
}
