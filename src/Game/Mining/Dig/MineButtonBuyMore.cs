namespace Kroxy.Mining;

/// <summary>Pops up while a refill is to be had, and steps aside for dialogs.</summary>
public sealed class MineButtonBuyMore : Component
{
    public MineDig _Dig = null!;
    public ObjectInOutGroup _InOut = null!;
    public Text _Amount = null!;

    public bool IsActive => _InOut.IsInState(ObjectInOutGroup.EState.IN);

    public void EvButtonPressed()
    {
        if (IsActive) _Dig.OfferRefill();
    }

    protected override void OnCreated() => MineDig.EventInitCompleted.Listen(this, dig => _Amount.Value = dig.RefillAmount);

    protected override void Tick() =>
        _InOut.StartTransition(_Dig.OffersRefill && DialogManager.singleton.NumOpenedDialogs == 0 && !AdsManager.AdLaunched);
}
