namespace Kroxy.UI;

/// <summary>The game's top panel: shows on every screen the parts that belong there, and rests while a dialog is open.</summary>
public sealed class KroxyTopPanelPark : KroxyTopPanel
{
    /// <summary>The tutorials that reveal the panel piece by piece; without them all of it is there from the start.</summary>
    public KroxyTutorialSO? _TutorialIntro, _TutorialAchievementButton;

    public KroxyTopPanelElement _Coins = null!, _Gems = null!, _XP = null!, _Likes = null!, _Settings = null!;
    public Transform _LeftPanelRoot = null!, _RightPanelRoot = null!;
    public KroxyTopPanelElement _Piggy = null!, _XMass = null!, _PowerUpIncome = null!, _PowerUpDigDiscount = null!;

    TopPanelReveal m_pReveal = null!;
    Place m_ePlace;

    protected override void OnCreated()
    {
        m_pReveal = new(this);
        TopPanelCues.RegisterEvents(this);
        EventSetEnabled.Listen(this, EvSetTopPanelEnabled);
        KroxyParkFader.EventJourneyCovered.Listen(this, EvJourneyCovered);
        KroxyParkManager.EventInitCompleted.Listen(this, EvParkInitCompleted);
        DialogManager.EventDialogStartShowing.Listen(this, EvDialogStartShowing);
        DialogManager.EventDialogEndHiding.Listen(this, EvDialogEndHiding);
    }

    protected override void OnStarted() => Enter(Places.Current);

    /// <summary>Shows the parts of the present screen that the player already knows.</summary>
    internal void ShowParts()
    {
        if (HudLayouts.Of(m_ePlace) == HudParts.None) return;   // the whole panel is out
        var parts = HudLayouts.Of(m_ePlace) & ~m_pReveal.HeldBack;
        Show(_Coins, HudParts.Coins);
        Show(_Gems, HudParts.Gems);
        Show(_Likes, HudParts.Likes);
        Show(_XP, HudParts.XP);
        Show(_Settings, HudParts.Settings);
        Show(_Piggy, HudParts.Piggy);
        Show(_XMass, HudParts.Christmas);
        Show(_PowerUpIncome, HudParts.PowerUps);
        Show(_PowerUpDigDiscount, HudParts.PowerUps);
        _LeftPanelRoot.Object.SetActive(parts.HasFlag(HudParts.Left));
        _RightPanelRoot.Object.SetActive(parts.HasFlag(HudParts.Right));

        void Show(KroxyTopPanelElement element, HudParts part) =>
            element.SetVisible(parts.HasFlag(part) && element.IsElementActive);
    }

    void Enter(Place place)
    {
        m_ePlace = place;
        SetVisible(HudLayouts.Of(place) != HudParts.None);
        ShowParts();
    }

    void EvJourneyCovered(Journey journey)
    {
        if (journey.From != journey.To) Enter(journey.To);
    }

    void EvParkInitCompleted(KroxyParkManager park)
    {
        m_pReveal.HoldBack();
        if (m_ePlace == Place.Outside) Enter(Place.Park);
        else ShowParts();
    }

    void EvSetTopPanelEnabled(bool enabled)
    {
        if (enabled) EnableTopPanel();
        else DisableTopPanel();
    }

    // During the first tutorial it is the tutorial that says what can be pressed.
    void EvDialogStartShowing(DialogManager dialogs, TDialog dialog)
    {
        if (dialogs.NumOpenedDialogs > 0 && m_pReveal.IsIntroCompleted) DisableTopPanel();
    }

    void EvDialogEndHiding(DialogManager dialogs, TDialog dialog)
    {
        if (dialogs.NumOpenedDialogs == 0 && m_pReveal.IsIntroCompleted) EnableTopPanel();
    }
}
