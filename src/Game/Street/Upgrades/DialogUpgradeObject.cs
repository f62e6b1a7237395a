/*
 * InitDialog binds the dialog to one booth, compares its current level with the next and hands the
 * price to the shared UpgradeOffer. Buying goes through that offer, which takes the payment, and
 * then raises the booth's level, saves and closes. While the tutorial still wants an affordable
 * upgrade, the way back to the park is shut.
 */
namespace Kroxy.Street;

/// <summary>Tells what a food booth earns, holds and asks for a portion, and sells its next level for gems.</summary>
public sealed class DialogUpgradeObject : TDialog
{
    const int SecondsOfAnHour = 3600;

    public static QelEvent<ObjectUpgradableTypeIncome> EventBtnBuyPressed;
    public static QelEvent EventDlgUpgradeObjectOpen, EventDlgUpgradeObjectClose;

    public UpgradeOffer _Offer = null!;
    public Text _ObjectNameText = null!;
    public SceneObject _GoHomeButton = null!;
    public KroxyTutorialSO _TutorialFoodBoothUpgrade = null!;
    public Text _CurrentIncomeText = null!, _UpgradeIncomeText = null!;
    public Text _CurrentMaxCoinsText = null!, _UpgradeMaxCoinsText = null!;
    public Text _CurrentObjectValueText = null!, _UpgradeObjectValueText = null!;
    public Image _CurrentObjectMiniature = null!;

    ObjectUpgradableTypeIncome? m_pSelecteObject;

    public void InitDialog(ObjectUpgradableTypeIncome booth)
    {
        // The first booth stays: a second call changes nothing, so the prices shown and the booth
        // to be upgraded cannot drift apart.
        if (m_pSelecteObject is not null) return;
        m_pSelecteObject = booth;
        int level = booth.UpgradeIndex;
        var price = new Price(Gems: booth.CurrentUpgradePrice);
        _ObjectNameText.Value = booth.GetObjectName(level);
        _CurrentObjectMiniature.Sprite = booth._SellingObjectMiniature;
        Compare(_CurrentIncomeText, _UpgradeIncomeText, CoinsAnHour(level), CoinsAnHour(level + 1));
        Compare(_CurrentMaxCoinsText, _UpgradeMaxCoinsText, booth.GetMaxCoins(level), booth.GetMaxCoins(level + 1));
        Compare(_CurrentObjectValueText, _UpgradeObjectValueText, booth.GetObjectValue(level), booth.GetObjectValue(level + 1));
        if (booth.IsMaxUpgraded) _Offer.ShowLast(level, booth.GetObjectMiniature(level));
        else _Offer.Show(level, booth.GetObjectMiniature(level), booth.GetObjectMiniature(level + 1), price);

        // The tutorial insists on the upgrade, but not with a player who cannot buy it.
        _GoHomeButton.SetActive(_TutorialFoodBoothUpgrade.IsCompleted || booth.IsMaxUpgraded || !price.IsAffordable);
        EventDlgUpgradeObjectOpen.FastInvoke();

        // Income is kept per second: 0.05 makes 180 coins an hour.
        int CoinsAnHour(int level) => Maths.Round(booth.GetIncome(level) * SecondsOfAnHour);
    }

    public void OnBtnBuyPressed()
    {
        // The booth is checked before TryBuy, so nothing is paid without one. At the last level
        // the offer has nothing to sell and refuses.
        if (m_pSelecteObject is not { } booth || !_Offer.TryBuy()) return;
        booth.Upgrade();
        // Saved after both payment and upgrade, so that the two reach the save together.
        SaveGame.Save();
        EventBtnBuyPressed.FastInvoke(booth);
        Close();
    }

    public void EvBtnBackToParkPressed()
    {
        // A press is ignored while the button is hidden, which keeps the tutorial's hold on the
        // player.
        if (_GoHomeButton.IsActiveSelf) Close();
    }

    public void Close()
    {
        EventDlgUpgradeObjectClose.FastInvoke();
        HideDialog();
    }

    static void Compare(Text now, Text gain, int current, int next)
    {
        now.SetGrouped(current);
        // Getters return 0 for a level without data, so the gain is kept from going negative: 180
        // to 252 gives "+72", 180 to 0 gives "+0".
        gain.Value = $"+{Text.Grouped(Math.Max(next - current, 0))}";
    }
}
