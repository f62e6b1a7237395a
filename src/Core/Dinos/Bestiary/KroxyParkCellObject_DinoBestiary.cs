namespace Kroxy.Dinos;

/// <summary>The bestiary's house, marked while there are totems or perks that the player has not seen.</summary>
public sealed class KroxyParkCellObject_DinoBestiary : KroxyParkCellObject
{
    public static QelEvent<KroxyParkCellObject_DinoBestiary> EventPressed;

    public IntVariable _TotalNumTotems = null!;
    public SceneObject _Marker = null!;

    /// <summary>Whether there are totems or perks that the player has not seen.</summary>
    public bool HasNews => !SaveGame.File._BestiaryVisited && _TotalNumTotems.Value > 0;

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        _TotalNumTotems.onValueChanged.Listen(this, _ => ShowMarker());
        TotemPerkContainer.EventNewPerkUnlocked.Listen(this, _ => EvNewPerkUnlocked());
        ShowMarker();
    }

    public void OnButtonClick()
    {
        EventPressed.FastInvoke(this);
        if (!HasNews) return;
        SaveGame.File._BestiaryVisited = true;
        ShowMarker();
    }

    void ShowMarker() => _Marker.SetActive(HasNews);

    void EvNewPerkUnlocked()
    {
        SaveGame.File._BestiaryVisited = false;
        ShowMarker();
    }
}
