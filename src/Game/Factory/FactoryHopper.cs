namespace Kroxy.Factory;

/// <summary>Shows how much of a raw material the player holds.</summary>
public sealed class FactoryHopper : Component
{
    public FactoryReasource _Resource = null!;
    public Text _Amount = null!;
    public SceneObject _Heap = null!;

    protected override void OnCreated()
    {
        _Resource.onValueChanged.Listen(this, Show);
        Show(_Resource.Value);
    }

    void Show(int held)
    {
        _Amount.SetGrouped(held);
        _Heap.SetActive(held > 0);
    }
}
