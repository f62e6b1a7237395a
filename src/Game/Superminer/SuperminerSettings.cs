namespace Kroxy.Superminer;

/// <summary>How this player likes to steer, and two numbers for the makers. They hold for every later dig too.</summary>
public static class SuperminerSettings
{
    /// <summary>One number kept on the device; as a switch, it is on at 1.</summary>
    public sealed class Setting(string key, int initial) : IShared
    {
        public QelEvent EventChanged;

        public int Value
        {
            get => ValueOr(initial);
            set
            {
                Preferences.SetInt(key, value);
                EventChanged.FastInvoke();
            }
        }

        public bool IsOn { get => Value == 1; set => Value = value ? 1 : 0; }

        public int ValueOr(int fallback) => Preferences.GetInt(key, fallback);
    }

    public static readonly Setting Tap = new("SuperminerTapEnabled", 1);
    public static readonly Setting Swipes = new("SuperminerSwipesEnabled", 0);
    public static readonly Setting PressCell = new("SuperminerPressCellEnabled", 0);
    public static readonly Setting DrillLeft = new("SuperdrillLeft", 0);
    public static readonly Setting FuelCost = new("SuperminerFuelCost", 2);
    public static readonly Setting InitLaser = new("SuperminerInitLaser", 100);
}
