/*
 * Switches the signs around a fighter on and off, mostly by starting a transition on their groups.
 * ArenaDino drives it: FitTo sizes the auras before the walk to the front line, SpendShield
 * follows a blow on a shield, and HideAll clears everything when the fighter falls, wins or begins
 * anew. The shield is the one sign whose state is remembered here, because its sound and its
 * delayed hiding depend on it.
 */
namespace Kroxy.Arena;

/// <summary>What is shown around a fighter: its shield, its rage, that it is the faster, and what it has collected.</summary>
public sealed class ArenaDinoMarks : Component
{
    public ObjectInOutGroup _DefenseSprite = null!, _IconWaiting = null!;
    public ObjectInOutGroup _FxDinoInRage = null!, _RageTag = null!, _FxFasterDino = null!;
    public ObjectInOutGroup _RootCollectedPower = null!, _RootCollectedDefense = null!;
    public Text _CollectedPowerValue = null!, _CollectedDefenseValue = null!;

    /// <summary>What cards have raised: health, speed, power and defence.</summary>
    public SceneObject[] _PUpIcons = [];

    public ObjectInOutGroup _PUpIconsFader = null!;

    /// <summary>Are stretched to the dinosaur's size, of which they are drawn as 1 by 1.</summary>
    public Transform[] _Auras = [];

    /// <summary>Is put above its head.</summary>
    public Transform _Overhead = null!;

    public ParticleSystem _FxDefenseDestroyed = null!, _FxTotalDefense = null!;
    public AudioClip? _SfxShieldUp;
    public float _DelayHideDefenseSpriteTotalDefense = 1;

    public bool FxFasterDinoVisible { set => _FxFasterDino.StartTransition(value); }
    public bool IconWaitingVisible { set => _IconWaiting.StartTransition(value); }

    public bool FxDinoInRageVisible
    {
        set
        {
            _FxDinoInRage.StartTransition(value);
            _RageTag.StartTransition(value);
        }
    }

    public bool DefenseSpriteVisible
    {
        get;
        set
        {
            // Drops a hiding that SpendShield has put off; otherwise it could take away a shield
            // raised in the meantime.
            CancelCalls();
            // Sounds only when the shield goes from hidden to shown, not when it is set again.
            if (value && !field) KroxySfxManager.PlayOnceSfx(_SfxShieldUp);
            _DefenseSprite.StartTransition(field = value);
        }
    }

    public void FitTo(ArenaDinoBody body)
    {
        // Keeps an aura from getting too narrow or too flat: a body of 1 by 3 gets 3 by 3, one of
        // 4 by 2 gets 4 by 2.8.
        foreach (var aura in _Auras) aura.Scale = Vector2.Max(body.Size, new(body.Size.Y, body.Size.X * 0.7f));
        _Overhead.LocalPosition = new(0, body.Size.Y);
    }

    public void ShowCollected(AttackValues values)
    {
        _CollectedPowerValue.Set(values.Damage);
        _CollectedDefenseValue.Set(values.Defense);
        // A value of 0 is written too, but its group is sent out.
        _RootCollectedPower.StartTransition(values.Damage > 0);
        _RootCollectedDefense.StartTransition(values.Defense > 0);
    }

    public void HideCollected()
    {
        _RootCollectedPower.StartTransitionOut();
        _RootCollectedDefense.StartTransitionOut();
    }

    /// <summary>A shield that has held stays for a moment; any other bursts.</summary>
    public void SpendShield(bool held)
    {
        (held ? _FxTotalDefense : _FxDefenseDestroyed).Play();
        if (held) CallAfter(_DelayHideDefenseSpriteTotalDefense, () => DefenseSpriteVisible = false);
        else DefenseSpriteVisible = false;
    }

    public void ShowActivePowerUpsIcons(ArenaDino dino)
    {
        // An empty place has no health, so its icons fade out before the return below.
        _PUpIconsFader.StartTransition(dino.CanFight);
        if (dino.Data is not { } data) return;
        // The order is fixed by index and differs from the panel's, where power comes before
        // speed. Defence is read from the fighter, not from its data.
        _PUpIcons[0].SetActive(data.CardsRaiseHP);
        _PUpIcons[1].SetActive(data.CardsRaiseSpeed);
        _PUpIcons[2].SetActive(data.CardsRaisePower);
        _PUpIcons[3].SetActive(dino.DefensePersistent > 0 || dino.DefensePercentPersistent > 0);
    }

    public void HideActivePowerUpsIcons() => _PUpIconsFader.StartTransitionOut();

    public void HideAll()
    {
        // Each setter runs, the shield's first, which also cancels its delayed hiding.
        FxDinoInRageVisible = FxFasterDinoVisible = IconWaitingVisible = DefenseSpriteVisible = false;
        HideActivePowerUpsIcons();
        HideCollected();
    }
}
