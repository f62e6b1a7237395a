/*
 * Stands for the online arena in the park and decides whether the player may go to a battle. A
 * press on the building, the button in the arena selection and a friend's challenge all lead to
 * Enter, which checks the obstacles and then raises EventPressed with a ticket. The other buttons
 * only raise their events. The displayed rating is set when the active state begins and again at
 * each change.
 */
namespace Kroxy.ArenaOnline;

/// <summary>The online arena in the park: the way to other players' dinosaurs, to the rankings and to the emoticons.</summary>
public sealed class KroxyParkCellObject_ArenaMultiplayer : KroxyParkCellObject_BattlePlace
{
    /// <summary>The player wants to fight, and nothing stands in the way.</summary>
    public static QelEvent<BattleTicket> EventPressed;

    public static QelEvent EventPressedLocked, EventPressedNeedUpdate, EventPressedUnderMaintnance;
    public static QelEvent EventButtonEmoticonsPressed, EventButtonRankingsressed;

    public Text _MultiplayerRank = null!;

    public override bool IsUnlocked
    {
        // Without a save the answer is false, and SaveGame.File is not touched.
        get => SaveGame.IsSaveExists && SaveGame.File._ArenaMultiplayerUnlocked;
        // Writes the save and the park variable together, so that the two agree.
        set => _VariableUnlocked.Value = SaveGame.File._ArenaMultiplayerUnlocked = value;
    }

    public override void Init(KroxyParkManager parkManager, KroxyParkCell cell)
    {
        base.Init(parkManager, cell);
        KroxyTutorial_Multiplayer.EventUnlockPlace.Listen(this, EvUnlockPlace);
        SaveFile.EventArenaMultiplayerRatingChanged.Listen(this, _ => ShowRating());
        HerokuSessionManager.EventChallengeFriend.Listen(this, id => Enter(friendId: $"{id}"));
        DialogSelectBattleArena.EventButtonGoToMultiplayerPressed.Listen(this, OnPointerDownMultiplayer);
    }

    /// <summary>
    /// An empty id means anybody.
    /// </summary>
    public void OnPointerDownMultiplayer() => Enter(friendId: "");
    public void OnPointerDownLeaderboard() => EventButtonRankingsressed.FastInvoke();
    public void OnPointerDownEmoticons() => EventButtonEmoticonsPressed.FastInvoke();
    public void OnPointerDownLocked() => EventPressedLocked.FastInvoke();

    protected override void InitStateActive()
    {
        base.InitStateActive();
        ShowRating();
    }

    void ShowRating() => _MultiplayerRank.SetGrouped(
        KroxySpectatorManager.SpectatorMode ? KroxySpectatorManager.Trophies : SaveGame.File.ArenaMultiplayerRating);

    /// <summary>To meet the friend of this id, or anybody.</summary>
    void Enter(string friendId)
    {
        // The first obstacle found is the only one reported: connection, then version, then
        // maintenance.
        if (!SystemManager.IsInternetConnection) DialogManager.ShowNoInternetConnection();
        else if (!AppInfo.IsAppVersionUpToDate()) EventPressedNeedUpdate.FastInvoke();
        else if (AppInfo.IsServerUnderMaintnance()) EventPressedUnderMaintnance.FastInvoke();
        else
        {
            MarkWay();
            // An empty id gives a MULTIPLAYER ticket, while an id such as "42" gives a FRIENDLY
            // one that carries it.
            EventPressed.FastInvoke(new(friendId == "" ? EBattleType.MULTIPLAYER : EBattleType.FRIENDLY, friendId));
        }
    }
}
