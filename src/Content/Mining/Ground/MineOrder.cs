namespace Kroxy.Content;

/// <summary>What lies in front of what in a mine, from back to front.</summary>
public static class MineOrder
{
    public static readonly Sorting Background = At(-50), Shadows = At(-40), Finds = At(-20);
    public static readonly Sorting Walls = At(0), Sand = At(10), Water = At(15), Items = At(20), Mist = At(25);
    public static readonly Sorting Avatar = At(30), Surface = At(35), MissedFinds = At(40), Effects = new(SortingLayers.Effects);

    static Sorting At(int order) => new(SortingLayers.Zoo, order);
}
