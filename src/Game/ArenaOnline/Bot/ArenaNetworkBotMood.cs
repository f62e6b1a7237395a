/*
 * Answers moments of the battle with an emoticon on behalf of the computer player. The listeners
 * set up on creation each choose a chance and a list of ids, Perhaps rolls the dice, and Play
 * waits a random delay before raising ArenaNetworkBot.EventPlayEmoticon. Each handler first asks
 * whether the bot is active, so the component stays silent otherwise.
 */
namespace Kroxy.ArenaOnline;

/// <summary>The computer's emoticons, which come a moment after what they answer, as a person's would.</summary>
public sealed class ArenaNetworkBotMood : Component
{
    public ArenaNetworkManager _Arena = null!;
    public ArenaNetworkBot _Bot = null!;

    BotEmoticonSettings Own => _Bot.Settings._EmoticonsBotActions;

    protected override void OnCreated()
    {
        _Arena._EnemyAIDinosManager.EventAnimEnterCompleted.Listen(this, _ => EvEntered());
        _Arena._EnemyAIDinosManager.EventDinoTookDamage.Listen(this, EvDinoTookDamage);
        ArenaNetworkManager.EventPlayerWon.Listen(this, _ => EvBattleOver(won: true));
        ArenaNetworkManager.EventPlayerLost.Listen(this, _ => EvBattleOver(won: false));
    }

    void EvEntered()
    {
        if (_Bot.IsActive) Perhaps(Own, Own._EmotWelcomeChance, Own._EmotWelcomeID);
    }

    void EvDinoTookDamage(ArenaDino.AttackData hit)
    {
        if (!_Bot.IsActive) return;
        var level = hit._Attacker.ArenaDinoLevelSettings;
        // True only if each attack of the round was a fury hit and the other hits were all
        // critical. With 3 attacks and 6 total hits, 3 fury and 3 critical pass, 3 and 2 do not.
        bool wasAllFury = hit._NumFuryHits == level._NumAttacksPerRound && hit._NumFuryHits + hit._NumCriticalHits == level.TotalHits;
        if (wasAllFury) Perhaps(Own, Own._EmotFuryHitChance, Own._EmotFuryHitID);
        else if (hit._Power < 1) Perhaps(Own, Own._EmotMissChance, Own._EmotMissID);
        else if (hit._NumCriticalHits < 1) Perhaps(Own, Own._EmotHitChance, Own._EmotHitID);
        else Perhaps(Own, Own._EmotCriticalHitChance, Own._EmotCriticalHitID);
    }

    /// <summary>The computer does not gloat over a player who was away.</summary>
    void EvBattleOver(bool won)
    {
        if (!_Bot.IsActive || (!won && _Arena.WasOnApplicationPause)) return;
        // The delay in Play comes from the same set as the chance and the ids.
        var settings = won ? _Bot.Settings._EmoticonsPlayerActions : Own;
        Perhaps(settings, settings._EmotWonChance, settings._EmotWonID);
    }

    void Perhaps(BotEmoticonSettings settings, float chance, int[] ids)
    {
        if (Dice.Value <= chance) StartRoutine(Play(settings, Dice.Pick(ids)));
    }

    IEnumerator<Wait> Play(BotEmoticonSettings settings, int id)
    {
        yield return Wait.RealSeconds(Dice.Range(settings._MinDelaySendEmoticon, settings._MaxDelaySendEmoticon));
        // Asked after the wait, so switching emoticons off meanwhile still silences this one.
        if (SaveGame.File._EmoticonsEnabled) ArenaNetworkBot.EventPlayEmoticon.FastInvoke(id);
    }
}
