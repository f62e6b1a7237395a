namespace Kroxy.DigMap;

/// <summary>The way to the island that the player digs on alone. It costs nothing: the island's dialog does the rest.</summary>
public sealed class KroxyDigSiteSelector_LocationPortal : KroxyDigSiteSelector_Location
{
    public static QelEvent<KroxyDigSiteSelector_LocationPortal> EventPressed;

    public GameplaySO _Gameplay = null!;

    /// <summary>Which island lies behind it now, and whether that can be dug on.</summary>
    public IntVariable _PortalTarget = null!;
    public BoolVariable _PortalActive = null!;

    public override void OnPointerClick()
    {
        AimIris();
        EventPressed.FastInvoke(this);
    }

    protected override void InitUnlocked()
    {
        base.InitUnlocked();
        EvPortalTargetChanged(_PortalTarget.Value);
        _PortalTarget.onValueChanged.Listen(this, EvPortalTargetChanged);
        _PortalActive.EventValueChanged.Listen(this, EvPortalActiveChanged);
        KroxyParkFader.EventJourneyBegan.Listen(this, EvJourneyBegan);
    }

    void EvPortalTargetChanged(int island) => IsAchievementLocation = _PortalActive.Value
        && _Gameplay.GetMultiDigLocalIsland(island)?._Dinosaur is { } species && LocationContainsBonesForAchievement(species);

    void EvPortalActiveChanged(bool active) => EvPortalTargetChanged(_PortalTarget.Value);

    void EvJourneyBegan(Journey journey)
    {
        if (journey.To == Place.MultidigLocal) SaveGame.File.SelectedLocationID = Location._ID;
    }
}
