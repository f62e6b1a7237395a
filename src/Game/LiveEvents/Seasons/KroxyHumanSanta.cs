/*
 * Decides when the park is initialised or enabled whether Santa stands there, and picks one of
 * four markers from the saved level, the candies and the in-progress flag. The marker is also
 * refreshed when the candy count changes or DialogSanta reports the task as seen.
 */
namespace Kroxy.LiveEvents;

/// <summary>In winter Santa stands in the street of a well-known park. His marker says how his candies are coming on.</summary>
public sealed class KroxyHumanSanta : Component
{
    public static QelEvent<KroxyHumanSanta> EventPressed;

    public SantaManagerSO _SantaManager = null!;
    public CurrencyVariable _XMasNo = null!, _XpNo = null!;
    public SceneObject _NewTaskMarker = null!, _InProgressMarker = null!, _CompletedMarker = null!, _NoneMarker = null!;
    public int _UnlockXp = 8;
    public BoolVariable _SantaAvailable = null!, _SpecialEvent_Christmass = null!;

    public void OnClicked() => EventPressed.FastInvoke(this);

    public void UpdateMarker()
    {
        var level = _SantaManager._Levels.ElementAtOrDefault(SaveGame.File._SantaLevel2020);
        // The order matters: enough candies outrank the in-progress flag. With _CandyNo at 10, 10
        // candies give the completed marker, 9 the in-progress or new-task one. Past the last
        // level there is no entry, hence _NoneMarker.
        var marker = level is null ? _NoneMarker
            : _XMasNo.RealValue >= level._CandyNo ? _CompletedMarker
            : SaveGame.File._SantaInProgress2020 ? _InProgressMarker
            : _NewTaskMarker;
        foreach (var each in (ReadOnlySpan<SceneObject>)[_NewTaskMarker, _InProgressMarker, _CompletedMarker, _NoneMarker])
            each.SetActive(each == marker);
    }

    protected override void OnCreated()
    {
        KroxyParkManager.EventInitCompleted.Listen(this, Arrive);
        KroxyParkManager.EventParkEnabled.Listen(this, Arrive);
        DialogSanta.EventSantaInProgress.Listen(this, UpdateMarker);
        _XMasNo.EventRealValueChanged.Listen(this, _ => UpdateMarker());
    }

    /// <summary>He comes only while the player is away.</summary>
    void Arrive(KroxyParkManager park)
    {
        _SantaAvailable.Value = _SpecialEvent_Christmass.Value && _XpNo.RealValue >= _UnlockXp;
        Object.SetActive(_SantaAvailable.Value);
        UpdateMarker();
    }
}
