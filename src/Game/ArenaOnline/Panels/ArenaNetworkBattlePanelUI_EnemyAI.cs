/*
 * Fills the opponent's panel from whichever source applies. A challenged friend's stored details
 * are shown in OnStarted and overwritten by the settings that come with the team; a stranger
 * appears only with those settings. For the computer, EvStartedBot sets everything but the battle
 * value, which a separate event brings. Emoticons from a player and from the computer end in the
 * same bubble.
 */
namespace Kroxy.ArenaOnline;

/// <summary>The opponent's: a player, a friend, who is there from the start, or the computer under a borrowed name.</summary>
public sealed class ArenaNetworkBattlePanelUI_EnemyAI : ArenaNetworkBattlePanelUI
{
    protected override void OnCreated()
    {
        base.OnCreated();
        ArenaNetworkPlayer.EventInitForBattleCompleted.Listen(this, EvInitForBattleCompleted);
        ArenaNetworkBot.EventStarted.Listen(this, EvStartedBot);
        // EvStartedBot leaves the battle value out, so without this listener the computer's panel
        // would keep an old one.
        ArenaNetworkManager.EventBotInitCompleted.Listen(this, (_, bot) => SetBattleValue(bot.BotBattleValue));
        ArenaNetworkPlayer.EventPlayEmoticon.Listen(this, (_, id) => EvPlayEmoticon(id));
        ArenaNetworkBot.EventPlayEmoticon.Listen(this, EvPlayEmoticon);
    }

    protected override void OnStarted()
    {
        if (!QelNetworkManager.IsFriendlyBattle || HerokuFriends.ChallengedFriendInfo is not { } friend) return;
        SetPlayerName(friend._HerokuAlias, friend._XP, _FlagsManager.GetFlag(friend._Region));
        SetPlayerNumCrowns(friend._Crowns);
        SetPlayerNumTotems(friend._NumTotems);
        // Provisional: EvInitForBattleCompleted replaces it with the battle value from the
        // friend's settings.
        SetBattleValue(Maths.Round(QelNetworkManager.RemoteFriendMaxPower));
        // Puts the panel in place at once, where other opponents' panels wait for EventStartBattle
        // to slide in.
        _InOut.SetStateIn();
    }

    protected override void EvBtnFightAgainPressed()
    {
        base.EvBtnFightAgainPressed();
        if (QelNetworkManager.IsFriendlyBattle) HerokuSessionManager.FreezeArenaBattle();
    }

    /// <summary>Children meet no stranger's name.</summary>
    void EvInitForBattleCompleted(ArenaNetworkPlayer player)
    {
        // The local player's data would otherwise overwrite the opponent's on this panel.
        if (player.isLocalPlayer) return;
        var settings = player.Settings;
        // Only the name is replaced; XP, flag and counters remain the opponent's own. A friend
        // keeps the real name even for a child.
        bool anonymous = ParentalControl.IsUnderage && !QelNetworkManager.IsFriendlyBattle;
        string name = anonymous ? Borrow().Name : settings._PlayerName;
        SetPlayerName(name, settings._PlayerXP, _FlagsManager.GetFlag(settings._SystemRegion));
        SetPlayerNumCrowns(settings._PlayerNumCrowns);
        SetPlayerNumTotems(settings._PlayerTotalNumTotems);
        SetBattleValue(settings._PlayerCurrentBattleValue);
    }

    void EvStartedBot(ArenaNetworkBot bot)
    {
        // One draw gives both, so a name from a flag's list appears beside that same flag.
        var (name, flag) = Borrow();
        SetPlayerName(name, bot.BotXP, flag);
        // Zero hides the crown group, whatever it showed before.
        SetPlayerNumCrowns(0);
        SetPlayerNumTotems(bot.TotemsTotalNum);
    }

    (string Name, Sprite Flag) Borrow() => _FlagsManager.GetRandomFlagForBot() is { } flag
        ? (Dice.Pick(flag._BotNames), flag._Sprite)
        : ($"Player {Dice.Range(1000, 100_000)}", _FlagsManager._UnknownRegion);
}
