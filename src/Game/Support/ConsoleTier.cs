namespace Kroxy.Support;

/// <summary>How far a made-up park has come.</summary>
public sealed class ConsoleTier : Asset
{
    public sealed class cDino
    {
        public eDinoID _ID;

        /// <summary>How many dinosaurs of each level, from the first.</summary>
        public int[] _Levels = [];
    }

    public enum eBuilding
    {
        none, TrashBestiary, DinoBestiary, Expeditions, Incubator, Arena, Multiarena, TicketBooth, PhotoBooth,
    }

    public int _Coins, _Gems;

    /// <summary>The group of goals that the player is at.</summary>
    public int _GoalGroup = 1;

    /// <summary>The digs that the player has made.</summary>
    public int _Expeditions;

    public cDino[] _Dinos = [];
    public KroxyTutorialSO.eTutorialID[] _Tutorials = [];
    public eBuilding[] _Buildings = [];
    public LocationSO[] _Locations = [];
}
