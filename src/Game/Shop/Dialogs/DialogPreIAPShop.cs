/*
 * Fills a question with the title, text and picture of the currency that is short, and reports the
 * answer through static events. It does not open the shop itself; that is left to whoever listens
 * for yes. Both answers raise their event before the dialog hides.
 */
namespace Kroxy.Shop;

/// <summary>Asks a player who is short of coins or gems whether to go to the shop.</summary>
public sealed class DialogPreIAPShop : TDialog
{
    public enum eOpenReason { Coins, Gems }

    public static QelEvent EventButtonYesPressed, EventButtonNoPressed;

    public Text _TitleText = null!, _DescText = null!;
    [LocalizationID] public string _CoinsTitleID = "", _BillsTitleID = "", _CoinsDescID = "", _BillsDescID = "";

    public Image _Picture = null!;
    public Sprite _CoinsPicture = null!, _BillsPicture = null!;

    /// <summary>
    /// Every reason other than Coins takes the Bills texts, so a new reason would look like Gems
    /// until it has its own case.
    /// </summary>
    public void InitDialog(eOpenReason reason)
    {
        var texts = LocalizationManager.singleton;
        (_TitleText.Value, _DescText.Value, _Picture.Sprite) = reason == eOpenReason.Coins
            ? (texts[_CoinsTitleID], texts[_CoinsDescID], _CoinsPicture)
            : (texts[_BillsTitleID], texts[_BillsDescID], _BillsPicture);
    }

    public void OnYesButton()
    {
        EventButtonYesPressed.FastInvoke();
        HideDialog();
    }

    public void OnNoButton()
    {
        EventButtonNoPressed.FastInvoke();
        HideDialog();
    }
}
