/*
 * Keeps the chosen dancer of one slot and animates it. The selector dialog fills or empties the
 * slot through SelectDino, whose static events let the cage hide or show the same dinosaur. During
 * a song the party cell calls StartGroup for each part and StopParty at the end, after which the
 * slot idles again.
 */
namespace Kroxy.Rave;

/// <summary>One dinosaur's place on the dance floor. The dancer is only lent: its record never leaves its cage.</summary>
public sealed class KroxyParkCellObject_RaveSlot : KroxyParkCellObject
{
    public static QelEvent<KroxyParkCellObject_RaveSlot> EventPressed;
    public static QelEvent<SaveFile.cZooDino, DinosaurSO> EventDinoEnterParty, EventDinoLeftParty;

    public DinoGuest _DinoGfxRoot = null!;
    public ClipPlayer _Animation = null!;
    public SceneObject _IconAddDino = null!;

    /// <summary>The dancer turns round with every new part of the song.</summary>
    public bool _FlipDinoDirectionOnClipChange;

    RaveEffects? m_pEffects;

    public ArenaManagerDinoData? SelectedDino { get; private set; }
    public bool HasDino => SelectedDino is not null;
    public KroxyParkCell_RaveParty Party => (KroxyParkCell_RaveParty)Cell;

    RaveEffects Effects => m_pEffects ??= new(Object);

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        TrainingCampManager.EventBoostActivated.Listen(this, EvTraineeGoesHome);
        TrainingCampManager.EventTreningCancelled.Listen(this, EvTraineeGoesHome);
    }

    public override void CellOnBecameActive() => Idle();

    public void OnButtonClick()
    {
        // Nothing can be changed during a party. An empty slot answers only while the DJ is there,
        // but a filled one can be opened without him.
        if (!Party.IsPartyActive && (HasDino || Party._DjBrunsel.IsActive)) EventPressed.FastInvoke(this);
    }

    /// <summary>Fills the slot, or empties it with null.</summary>
    public void SelectDino(ArenaManagerDinoData? dino)
    {
        // Leaving is announced before entering, so choosing the same dancer again ends with it
        // disabled in its cage, not active in both places.
        if (SelectedDino is { } leaving) EventDinoLeftParty.FastInvoke(leaving._SaveFileDino!, leaving._DinoSO);
        _DinoGfxRoot.Clear();
        SelectedDino = dino;
        if (dino is not null)
        {
            _DinoGfxRoot.Show(dino._DinoSO, dino._SaveFileDino!);
            EventDinoEnterParty.FastInvoke(dino._SaveFileDino!, dino._DinoSO);
        }
        Idle();
    }

    public void StartGroup(RavePartyDanceGroupSO group, bool turn)
    {
        _IconAddDino.SetActive(false);
        // Empty slots lose their icon too, but get no clip and no effects.
        if (!HasDino) return;
        if (turn && _FlipDinoDirectionOnClipChange) _DinoGfxRoot.Transform.Scale *= new Vector2(-1, 1);
        // At 150 beats a minute a beat lasts 0.4 seconds, so a normalized clip runs at speed 2.5.
        Party.PlayOnBeat(_Animation, group.GetRandomClip(), group._NormalizeToBMP ? Party.CalcDinoAnimationSpeed() : 1);
        Effects.Switch(group._SlotFxOffTemplates, group._SlotFxOnTemplates, oneOfEach: true);
    }

    public void StopParty()
    {
        Effects.Clear();
        Idle();
    }

    public void OnOffileSfxPressed(string clip) => _Animation.Play(clip);

    public void OnOfflineJumpCompleted() => Idle();

    void Idle()
    {
        _IconAddDino.SetActive(!HasDino && Party._DjBrunsel.IsActive);
        // Undoes the tempo that StartGroup set, or the idle clip would keep running at it.
        _Animation.Speed = 1;
        _Animation.Play(Party.SelectedRavePartySettings._ClipIdle);
    }

    // A trainee may dance, but cannot be on the floor and back in its cage at once.
    void EvTraineeGoesHome(TrainingCampManager camp)
    {
        // Each slot hears the event, so only the one holding that trainee may react. Emptying it
        // through SelectDino also tells the cage.
        if (HasDino && SelectedDino!._SaveFileDino == camp.SharedData.TrainingDinoSaveData) SelectDino(null);
    }
}
