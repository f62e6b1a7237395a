namespace Kroxy.Multidig;

/// <summary>What the way onto an island costs: nothing for whoever still has pickaxes there.</summary>
public sealed class IslandTicket : Component
{
    public IslandFee _Fee = null!;
    public PriceTag _Price = null!;

    /// <summary>Shown in place of the price.</summary>
    public SceneObject _PickaxesRoot = null!;
    public Text _Pickaxes = null!;

    public Price Price => _Price.Price;

    public void Show(int pickaxesLeft)
    {
        bool isFree = pickaxesLeft > 0;
        _Price.Show(isFree ? default : _Fee.Now);
        _Price.Object.SetActive(!isFree);
        _PickaxesRoot.SetActive(isFree);
        _Pickaxes.Set(pickaxesLeft);
    }
}
