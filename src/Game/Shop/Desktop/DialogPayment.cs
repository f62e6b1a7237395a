namespace Kroxy.Shop;

/// <summary>The pretend store's question. However the dialog goes, the store gets exactly one answer.</summary>
public sealed class DialogPayment : TDialog
{
    public Text _Price = null!;
    public Image _Picture = null!;

    /// <summary>Lies over the other.</summary>
    public Image _OfferPicture = null!;
    public InAppSpecialOfferContainerSO _Offers = null!;

    /// <summary>By the product's id; others keep the picture that is there.</summary>
    public Dictionary<string, Sprite> _Pictures = [];

    Action<bool>? m_pAnswer;

    public void InitDialog(StoreProduct product, string offerId, Action<bool> answer)
    {
        Answer(agreed: false);
        (_Price.Value, m_pAnswer) = ($"{product.Price} {product.Currency}", answer);
        _Picture.Sprite = _Pictures.GetValueOrDefault(product.Id, _Picture.Sprite!);
        _OfferPicture.Sprite = _Offers.GetSpecialOffer(offerId)?.Miniature;
        _OfferPicture.Object.SetActive(_OfferPicture.Sprite is not null);
    }

    public void OnButtonBuyPressed()
    {
        HideDialog();
        Answer(agreed: true);
    }

    public override void CloseDialog()
    {
        HideDialog();
        Answer(agreed: false);
    }

    /// <summary>The shop stays open until there is an answer, so it must not come to lie on the question.</summary>
    public override void EvLostFocus()
    {
        if (m_pAnswer is not null) CloseDialog();
    }

    protected override void OnDestroyed()
    {
        Answer(agreed: false);
        base.OnDestroyed();
    }

    void Answer(bool agreed)
    {
        var answer = m_pAnswer;
        m_pAnswer = null;
        answer?.Invoke(agreed);
    }
}
