/*
 * Tracks in HeldBack which parts of the top panel a new player may not see yet. HoldBack sets
 * these flags from the state of two tutorials; game events then clear them through Release, which
 * has the panel refresh its parts. Release also reports whether anything was really new, and
 * callers change what can be pressed only in that case, so repeated events do nothing.
 */
namespace Kroxy.UI;

/// <summary>Keeps from a new player what the first tutorials have not explained yet, and brings it in piece by piece.</summary>
sealed class TopPanelReveal
{
    /// <summary>
    /// XP is left out because it waits for another tutorial and has its own way of being released.
    /// </summary>
    const HudParts IntroParts = HudParts.All & ~HudParts.XP;

    readonly KroxyTopPanelPark m_coPanel;

    public TopPanelReveal(KroxyTopPanelPark panel)
    {
        m_coPanel = panel;
        TopPanelCues.EventCoinsPresented.Listen(panel, () => Present(panel._Coins, HudParts.Coins));
        TopPanelCues.EventGemsPresented.Listen(panel, () => Present(panel._Gems, HudParts.Gems));
        KroxyParkCell_CageUnderConstruction.EventStartTutorialSpeedUp.Listen(panel, _ => Present(panel._Gems, HudParts.Gems));
        KroxyParkCell_Cage.EventDinoBoxPressed.Listen(panel, _ => Present(panel._Likes, HudParts.Likes));
        KroxyCurrencyEmitter.EventResourcesEndMoving.Listen(panel, EvTutorialXpEndFlying);
        panel._TutorialIntro?.EventCompleted.Listen(panel, EvTutorialIntroCompleted);
    }

    public HudParts HeldBack { get; private set; }
    /// <summary>
    /// A panel without an intro tutorial counts as having completed it.
    /// </summary>
    public bool IsIntroCompleted => m_coPanel._TutorialIntro?.IsCompleted ?? true;

    /// <summary>Begins anew from what the save says of the tutorials.</summary>
    public void HoldBack()
    {
        // With both tutorials open this ends as all parts; with only the achievement one open, as
        // XP alone.
        HeldBack = IsIntroCompleted ? HudParts.None : IntroParts;
        if (m_coPanel._TutorialAchievementButton is { IsCompleted: false }) HeldBack |= HudParts.XP;
    }

    /// <summary>False if the player knows all of these parts already.</summary>
    bool Release(HudParts parts)
    {
        // One part still held back is enough: if Coins are out already, releasing all intro parts
        // still goes ahead for the rest.
        if ((HeldBack & parts) == HudParts.None) return false;
        HeldBack &= ~parts;
        m_coPanel.ShowParts();
        return true;
    }

    void Present(KroxyTopPanelElement currency, HudParts part)
    {
        // A part that appears now can be seen but not pressed; one that was out before keeps its
        // state.
        if (Release(part)) currency.Interactable = false;
    }

    void AllowCurrencies(bool allowed) =>
        m_coPanel._Coins.Interactable = m_coPanel._Likes.Interactable = m_coPanel._Gems.Interactable = allowed;

    void EvTutorialIntroCompleted(KroxyTutorialSO intro)
    {
        if (Release(IntroParts)) AllowCurrencies(true);
    }

    void EvTutorialXpEndFlying(KroxyCurrencyEmitter emitter, KroxyCollectedResource.EType type)
    {
        // The type is tested first, since Release has effects: arriving coins must not bring in
        // the XP part.
        if (type != KroxyCollectedResource.EType.XP || !Release(HudParts.XP)) return;
        AllowCurrencies(false);
        m_coPanel._Settings.Interactable = false;
        m_coPanel._XP.Unlock();
    }
}
