/*
 * Shows the birthday cake and answers taps on it. Init must come first, since taps and
 * AnniversaryYear read the manager it stores. While that manager reports the gems as uncollected,
 * a tap raises EventCakePressed, which leads to the dialog; afterwards a tap only throws confetti.
 */
namespace Kroxy.LiveEvents;

/// <summary>The birthday cake. It has gems for the player once, and confetti for ever after.</summary>
public sealed class SpecialEventAnniversaryPlayer : Component
{
    public static QelEvent<SpecialEventAnniversaryPlayer> EventCakePressed;

    /// <summary>The confetti.</summary>
    public ParticleSystem _FxSettings = null!;

    public ObjectInOutGroup _InOutCake = null!;
    public float _DelayToShowCake = 2;
    public AudioClip? _SfxCakeShow, _SfxConfetti;

    AnniversaryManager m_pManager = null!;

    public int AnniversaryYear => m_pManager.AnniversaryYear;

    public void Init(AnniversaryManager manager)
    {
        m_pManager = manager;
        // The dialog raises this before it calls SaveGame.Save, so the year goes into the same
        // save as the gems.
        DialogAnniversary.EventButtonCollectPressed.Listen(this, () => SaveGame.File._AnniversaryCollected = AnniversaryYear);
    }

    public void SetAninversaryActive() => _InOutCake.SetStateIn();

    public void PlayIntro()
    {
        ThrowConfetti();
        CallAfter(_DelayToShowCake, Rise);
    }

    public void OnClick()
    {
        if (m_pManager.IsCollected) ThrowConfetti();
        else EventCakePressed.FastInvoke(this);
    }

    void Rise()
    {
        _InOutCake.StartTransitionIn();
        KroxySfxManager.PlayOnceSfx(_SfxCakeShow);
    }

    void ThrowConfetti()
    {
        _FxSettings.Play();
        KroxySfxManager.PlayOnceSfx(_SfxConfetti);
    }
}
