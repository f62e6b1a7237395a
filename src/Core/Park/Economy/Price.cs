namespace Kroxy.Park;

/// <summary>What something costs, in coins, gems or both.</summary>
public readonly record struct Price(int Coins = 0, int Gems = 0)
{
    /// <summary>The player wants to pay and cannot.</summary>
    public static QelEvent EventNoCoins, EventNoGems;

    public bool LacksCoins => !Purse._Coins.IsAvailable(Coins);
    public bool LacksGems => !Purse._Gems.IsAvailable(Gems);
    public bool IsAffordable => !LacksCoins && !LacksGems;

    public static CurrencyVariableContainer Purse => SaveGame.singleton._CurrencyContainer;

    /// <summary>
    /// Takes all of it, or nothing: then the player is led to where the missing currency is sold, or told that the bank is too
    /// small for so many coins. The caller grants and saves.
    /// </summary>
    public bool TryPay()
    {
        if (!IsAffordable)
        {
            if (LacksCoins && Purse._Coins.MaxValue < Coins) DialogManager.ShowMentor("ID_TREASURY_UPGRADE");
            else if (LacksCoins) EventNoCoins.FastInvoke();
            else EventNoGems.FastInvoke();
            KroxySfxManagerController.FireEventPlayButtonDisabledPressed();
            return false;
        }
        Purse._Coins.Dec(Coins, Coins);
        Purse._Gems.Dec(Gems, Gems);
        return true;
    }

    /// <summary>Gives back the gems that the save owes for something that was paid for and never came.</summary>
    public static void PayBack(ref int gems)
    {
        if (gems == 0) return;
        Purse._Gems.Earn(gems);
        Purse._Gems.ResetCounter();
        gems = 0;
        SaveGame.Save();
    }
}
