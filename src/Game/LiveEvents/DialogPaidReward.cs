namespace Kroxy.LiveEvents;

/// <summary>Shows a reward that is in the purse already. However the dialog is closed, the reward flies to its counter.</summary>
public abstract class DialogPaidReward : TDialog
{
    public Text _Reward = null!;

    CurrencyVariable? m_pCurrency;
    int m_nUnflown;

    public void Close()
    {
        m_pCurrency?.Fly(m_nUnflown, _Reward.Transform.Position);
        m_nUnflown = 0;
        HideDialog();
    }

    public override void CloseDialog() => Close();

    protected void Present(CurrencyVariable currency, int amount)
    {
        (m_pCurrency, m_nUnflown) = (currency, amount);
        _Reward.SetGrouped(amount);
    }
}

/// <summary>The coins for a timed event that was solved.</summary>
public sealed class DialogParkSpecialEventCompleted : DialogPaidReward
{
    public void InitDialog(ZooEventsSO solved) => Present(Price.Purse._Coins, solved.CoinsReward);
}

/// <summary>The gems for having found the explorer often enough.</summary>
public sealed class DialogEventTobbelCompleted : DialogPaidReward
{
    public void InitDialog(KroxyParkTobbelManager hunt) => Present(Price.Purse._Gems, hunt._RewardNumGems);
}
