namespace Kroxy.Engine;

/// <summary>Exists once: a copy of an object refers to the same one as the original.</summary>
public interface IShared;

/// <summary>Settings or shared state: one live object for the whole run, compared by reference, never written back.</summary>
public abstract class Asset : IShared
{
    protected Asset() => Made?.Invoke(this);

    /// <summary>Lets the tests know every asset, to see who still listens to it in the end.</summary>
    internal static event Action<Asset>? Made;

    public string AssetName { get; set; } = "";

    public override string ToString() => $"{GetType().Name} {AssetName}";
}
