namespace Kroxy.ArenaOnline;

/// <summary>
/// The button with the player's emoticons. It opens by itself when the opponents meet and when the result is shown. The more
/// the player sends in one battle, the longer it takes a rest after each.
/// </summary>
public sealed class AlertMultiplayerEmoticons : Component
{
    public static QelEvent<int> EventPlayEmoticon;

    public EmoticonContainerSO _EmoticonContainer = null!;
    public EmoticonPlayer[] _SelectedEmoticons = [];
    public ObjectInOutGroup _PanelInOut = null!, _ButtonInOut = null!;
    public Button _Button = null!;
    public SceneObject _EmoticonsOff = null!;
    public float _DeltaWaitTime = 0.5f, _MaxWaitTime = 3;

    float m_fCurrentWaitTime, m_fSecondsToWait;
    bool m_bOpen, m_bClosesWithCountdown, m_bOpensWithResult;

    /// <summary>Whether emoticons are sent, and shown when they come.</summary>
    static bool EmoticonsEnabled { get => SaveGame.File._EmoticonsEnabled; set => SaveGame.File._EmoticonsEnabled = value; }

    /// <summary>Whoever presses the button wants emoticons again.</summary>
    public void EvButtonEmoticonsPressed()
    {
        (EmoticonsEnabled, m_bClosesWithCountdown) = (true, false);
        Open(!m_bOpen);
    }

    public void EvButtonEmoticonsEnabled()
    {
        if (!m_bOpen) return;
        EmoticonsEnabled = false;
        Open(false);
    }

    public void PlayEmoticon(int place)
    {
        if (!m_bOpen) return;
        EventPlayEmoticon.FastInvoke(_SelectedEmoticons[place].Emoticon._ID);
        Open(false);
        m_fCurrentWaitTime = MathF.Min(m_fCurrentWaitTime + _DeltaWaitTime, _MaxWaitTime);
        Rest(m_fCurrentWaitTime);
    }

    protected override void OnCreated()
    {
        ArenaNetworkManager.EventAllNetworkPlayersReadyForBattle.Listen(this, _ => EvAllPlayersReadyForBattle());
        ArenaStartBattleCounter.EventCountingCompleted.Listen(this, () => Open(m_bOpen && !m_bClosesWithCountdown));
        ArenaNetworkManager.EventPlayerWon.Listen(this, EvBattleOver);
        ArenaNetworkManager.EventPlayerLost.Listen(this, EvBattleOver);
        DialogMultiplayerSummary.EventEndShowing.Listen(this, EvDialogSummaryEndShowing);
        DialogTournamentSummary.EventEndShowing.Listen(this, EvDialogSummaryEndShowing);
        ArenaNetworkManager.EventBtnFightAgainPressed.Listen(this, Hide);
    }

    protected override void OnStarted()
    {
        foreach (var (picture, emoticon) in _SelectedEmoticons.Zip(_EmoticonContainer.GetBar(_SelectedEmoticons.Length)))
            picture.Show(emoticon);
        _EmoticonsOff.SetActive(!EmoticonsEnabled);
    }

    protected override void Tick()
    {
        if (m_fSecondsToWait > 0) Rest(m_fSecondsToWait - Time.Delta);
    }

    void Rest(float seconds)
    {
        m_fSecondsToWait = seconds;
        _Button.Interactable = seconds <= 0;
    }

    void Open(bool open)
    {
        m_bOpen = open && m_fSecondsToWait <= 0;
        _PanelInOut.StartTransition(m_bOpen);
        _EmoticonsOff.SetActive(!EmoticonsEnabled);
    }

    void Hide()
    {
        Open(false);
        _ButtonInOut.StartTransitionOut();
    }

    void EvAllPlayersReadyForBattle()
    {
        (m_fCurrentWaitTime, m_bClosesWithCountdown) = (0, true);
        _ButtonInOut.StartTransitionIn();
        Open(EmoticonsEnabled);
    }

    /// <summary>A crown has the last word, and so has the reason why a battle ended early.</summary>
    void EvBattleOver(ArenaNetworkManager arena)
    {
        m_fCurrentWaitTime = 0;
        Rest(0);
        bool stays = arena is { IsTournamentCompleted: false, SummaryExtraMessage: "" };
        m_bOpensWithResult = EmoticonsEnabled && stays;
        if (!stays) Hide();
    }

    void EvDialogSummaryEndShowing()
    {
        if (m_bOpensWithResult) Open(true);
        m_bOpensWithResult = false;
    }
}
