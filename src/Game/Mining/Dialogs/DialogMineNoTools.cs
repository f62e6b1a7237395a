namespace Kroxy.Mining;

/// <summary>The words and the picture with which a mine offers its refill.</summary>
public sealed record MineRefill(string LIDTitle, string LIDText, Sprite Picture) : IShared;

/// <summary>The one refill of a dig.</summary>
public sealed class DialogMineNoTools : DialogToolsOffer
{
    public Text _Title = null!, _Message = null!, _NumExtraToolsForBuy = null!, _NumExtraToolsForWatchAd = null!;
    public Image[] _Pictures = [];
    public MineReveal _Reveal = null!;
    public SceneObject[] _Choices = [];

    MineDig? m_pDig;
    Action? m_pOnceHidden;

    protected override bool IsUseful => m_pDig is not { OffersRefill: false };

    public void InitDialog(MineDig dig)
    {
        m_pDig = dig;
        Describe(dig._Refill, dig.RefillAmount);
    }

    public void Describe(MineRefill refill, string amount)
    {
        var texts = LocalizationManager.singleton;
        (_Title.Value, _Message.Value) = (texts[refill.LIDTitle], texts[refill.LIDText]);
        _NumExtraToolsForBuy.Value = _NumExtraToolsForWatchAd.Value = amount;
        foreach (var picture in _Pictures) picture.Sprite = refill.Picture;
        m_pOnceHidden = null;
        _Reveal.Conceal(_Choices);
    }

    /// <summary>Nothing is saved here: a kill would take the tools, so the payment waits for the next find.</summary>
    protected override void EvBought() => m_pDig?.GrantRefill();

    protected override void EvAdChosen() => m_pOnceHidden = () => m_pDig?.WatchAd();

    /// <summary>The dig goes on with what is left, and the offer stands.</summary>
    protected override void EvDeclined() { }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        _Reveal.PopChoices(_Choices);
    }

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        if (KroxyParkFader.Underway is null) m_pOnceHidden?.Invoke();   // or the player has left through the crate meanwhile
    }
}
