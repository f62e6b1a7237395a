/*
 * Shows the street factory closed or open by the save's _FactoryUnlocked flag, and opens it once
 * the player holds some raw material. Focus on the cell and a press on the locked house both lead
 * to UnlockBuilding. That sets the flag first and leaves it to Refresh to swap the two roots a
 * moment later.
 */
namespace Kroxy.Factory;

/// <summary>The factory in the street. It opens when the player comes by with the first raw material.</summary>
public sealed class ParkFactoryButton : KroxyParkCellObject, IOpensOneDay
{
    const float SecondsOfBuilding = 0.5f;

    public static QelEvent EventBtnPressed, EventBtnPressedLocked;

    public FactoryReasource[] _Resources = [];
    public SceneObject _RootActive = null!, _RootDisabled = null!;

    /// <summary>The cloud in which the closed house becomes the open one.</summary>
    public ParticleSystem _FXBudowy = null!;
    public AudioClip _SfxUnlock = null!;

    public OpeningSeal _Seal = null!;

    /// <summary>
    /// Null again as soon as UnlockBuilding sets the flag, half a second before the open house
    /// shows.
    /// </summary>
    public OpeningSeal? Seal => HasMaterial && !SaveGame.File._FactoryUnlocked ? _Seal : null;

    bool HasMaterial => !KroxySpectatorManager.SpectatorMode && Array.Exists(_Resources, resource => resource.Value > 0);

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        Refresh();
    }

    public override void CellOnGotFocus()
    {
        if (HasMaterial) UnlockBuilding();
    }

    public void Refresh()
    {
        _RootActive.SetActive(SaveGame.File._FactoryUnlocked);
        _RootDisabled.SetActive(!SaveGame.File._FactoryUnlocked);
    }

    public void UnlockBuilding()
    {
        if (SaveGame.File._FactoryUnlocked) return;
        SaveGame.File._FactoryUnlocked = true;
        _FXBudowy.Object.SetActive(true);
        KroxySfxManager.PlayOnceSfx(_SfxUnlock);
        // The closed house stays until the cloud has had its 0.5 seconds. A second call in that
        // time stops at the flag, so cloud and sound start once.
        CallAfter(SecondsOfBuilding, Refresh);
    }

    public void OnPointerDown() => EventBtnPressed.FastInvoke();

    public void OnPointerDownLocked()
    {
        if (HasMaterial) UnlockBuilding();   // pressed from next door
        else EventBtnPressedLocked.FastInvoke();
    }

    protected override void OnHidden() => _FXBudowy.Object.SetActive(false);
}
