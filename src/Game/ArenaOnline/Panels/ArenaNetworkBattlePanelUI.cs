/*
 * Holds what the panels of a battle share: the texts and counters, the bubble, and the moments at
 * which they come and go. Derived classes decide whose data goes into the setters and when, and
 * must call the base OnCreated, or the panel never slides in at the battle's start. An emoticon
 * opens the bubble, and the end of its animation closes it again.
 */
namespace Kroxy.ArenaOnline;

/// <summary>Tells whose side it is, and has the bubble in which that player's emoticons appear.</summary>
public abstract class ArenaNetworkBattlePanelUI : Component
{
    /// <summary>Whoever has less shows so much.</summary>
    const int LeastBattleValue = 9;

    public ArenaNetworkFlagsManager _FlagsManager = null!;
    public ObjectInOutGroup _InOut = null!;
    public Text _PlayerName = null!, _PlayerXP = null!, _BattleValue = null!;
    public Image _Flag = null!;
    public SceneObject _PlayerXPRoot = null!, _PlayerCrownsRoot = null!, _PlayerTotemsRoot = null!;
    public Text _PlayerCrownsNum = null!, _PlayerTotemsCounter = null!;

    public EmoticonContainerSO _EmoticonContainer = null!;
    public ObjectInOutGroup _EmoticonInOut = null!;
    public EmoticonPlayer _EmoticonPlayer = null!;

    protected override void OnCreated()
    {
        ArenaNetworkButtonStartBattle.EventStartBattle.Listen(this, _InOut.StartTransitionIn);
        ArenaNetworkManager.EventBtnFightAgainPressed.Listen(this, EvBtnFightAgainPressed);
        DialogTournamentSummary.EventButtonCollectPressed.Listen(this, _InOut.StartTransitionOut);   // for the chest
        _EmoticonPlayer.EventAnimCompleted.Listen(this, _EmoticonInOut.StartTransitionOut);
    }

    protected virtual void EvBtnFightAgainPressed()
    {
        _EmoticonInOut.StartTransitionOut();
        _InOut.StartTransitionOut();
    }

    /// <summary>Of a friend, the XP may not be known before the team is.</summary>
    protected void SetPlayerName(string name, int xp, Sprite flag)
    {
        // An XP of 0 hides the whole XP group. Otherwise at least two digits are shown, so 7 reads
        // 07.
        _PlayerXPRoot.SetActive(xp > 0);
        (_PlayerName.Value, _PlayerXP.Value, _Flag.Sprite) = (name, $"{xp:D2}", flag);
    }

    /// <summary>
    /// A value of 4 is shown as 9, and 12 as 12. Only the text is raised; the caller's value stays
    /// as it is.
    /// </summary>
    protected void SetBattleValue(int value) => _BattleValue.Set(Math.Max(value, LeastBattleValue));

    /// <summary>A single crown needs no number.</summary>
    protected void SetPlayerNumCrowns(int crowns)
    {
        _PlayerCrownsRoot.SetActive(crowns > 0);
        _PlayerCrownsNum.Set(crowns);
        _PlayerCrownsNum.Object.SetActive(crowns > 1);
    }

    protected void SetPlayerNumTotems(int totems)
    {
        // Unlike the crowns, a single totem still shows its number.
        _PlayerTotemsRoot.SetActive(totems > 0);
        _PlayerTotemsCounter.Set(totems);
    }

    protected void EvPlayEmoticon(int id)
    {
        // An id that the container does not know is dropped before the bubble is touched.
        if (_EmoticonContainer.GetEmoticon(id) is not { } emoticon) return;
        _EmoticonInOut.Replay();
        _EmoticonPlayer.Show(emoticon);
        _EmoticonPlayer.Play();
    }
}
