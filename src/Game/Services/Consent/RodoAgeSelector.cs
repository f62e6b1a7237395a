namespace Kroxy.Services;

/// <summary>The wheel on which a new player picks an age.</summary>
public sealed class RodoAgeSelector : Component
{
    /// <summary>The selected item changed: 0 is "?", 31 is "30+".</summary>
    public static Action<int>? EventAgeSelected;
}
