/*
 * Ties a dinosaur's saved record to its object in the park. InitDino must come first, since GUID,
 * level and the special mark are read from the record, and the species from the cage it stands in.
 * The cage's other classes set the state flags from outside.
 */
namespace Kroxy.Dinos;

/// <summary>One live dinosaur in its cage.</summary>
public class KroxyParkCageDino : KroxyParkCellObject
{
    public QelEvent<KroxyParkCageDino> EventGrabbed, EventDroppedOverDinoLair, EventActiveStateChanged;

    public Transform _DinoRoot = null!;
    public DinoCommonSettingsSO _CommonSettings = null!;
    public DinoStateNewDinoRunAround _StateNewDinoFromReconstruction = null!;

    public SaveFile.cZooDino SaveData { get; private set; } = null!;
    /// <summary>
    /// The cast fails in any cell but a cage.
    /// </summary>
    public DinosaurSO DinoData => ((KroxyParkCell_Cage)Cell).DinoData;
    public string GUID => SaveData._GUID ?? "";
    public int Level => SaveData._Level;
    public bool IsSpecial => SaveData._Special;
    /// <summary>
    /// Setting this tells nobody; StartEventHiding, for one, invokes EventActiveStateChanged
    /// itself.
    /// </summary>
    public bool IsActive { get; set; } = true;
    public bool IsGrabbed { get; set; }
    public bool IsInjured { get; set; }
    public bool IsBoostActive { get; set; }
    public bool SelectedToMerge { get; set; }
    public Vector2 Position { get => Transform.Position; set => Transform.Position = value; }
    /// <summary>
    /// Relative to the parent, so it changes meaning when the dinosaur is handed to a carrier,
    /// while Position stays in world coordinates.
    /// </summary>
    public Vector2 LocalPosition { get => Transform.LocalPosition; set => Transform.LocalPosition = value; }

    public bool InitDino(SaveFile.cZooDino record)
    {
        // Stored before the figure is made, because Level and IsSpecial read it. False means that
        // no figure came about, though the record is kept.
        SaveData = record;
        return DinoFigure.Make(DinoData, Level, _DinoRoot.Object, IsSpecial) is not null;
    }

    public void InitCageLocalPosition(Vector2 position) => LocalPosition = position;
    public void SetFirstDayInCage() { }
    public void SetOutOfBox() { }
    public void EvNewDinoInCageFromReconstruction(bool newlyDiscovered) { }
    public void EvNewDinoInCageFromMerging(bool newlyDiscovered) { }
    public void LookAtDino(KroxyParkCageDino other) { }
    public void RunAroundDino(KroxyParkCageDino other, int index) { }
    public void Jump() { }
}

/// <summary>How the others run around a dinosaur.</summary>
public sealed class DinoStateNewDinoRunAround : Asset
{
    public float _DistanceFromDino;
}

/// <summary>Decides on a cage's timed events.</summary>
public abstract class CageEventHandlerSO : Asset
{
    /// <summary>
    /// The cage comes with each call, so a handler need not remember it.
    /// </summary>
    public abstract void Init(KroxyParkCell_Cage cage);
    public abstract void CellOnGotFocus(KroxyParkCell_Cage cage);
    public abstract void CellOnLostFocus(KroxyParkCell_Cage cage);
    public abstract void OnDestroyEvent(KroxyParkCell_Cage cage);
}
