/*
 * Turns the events of a battle into sounds and keeps no state besides the clips. OnCreated
 * subscribes to the player's taps, to misses, to the flow's result, to collected rewards and to
 * both sides; from then on each event picks its clip and hands it to KroxySfxManager. A side that
 * enters with nobody able to fight, or a reward other than gems and coins, hands over null.
 */
namespace Kroxy.Arena;

/// <summary>The sounds of a battle.</summary>
public sealed class ArenaSfxManager : Component
{
    public BattleFlow _Flow = null!;
    public ArenaDinosManager_Player _Player = null!;

    public AudioClip? _ButtonAttackPressed, _ButtonAttackCriticalHitPressed, _ButtonAttackCriticalMissPressed;
    public AudioClip? _DinoTookDamageShield, _DinoTookDamageShieldTotal, _DinoKilled, _DinoEnterRing;
    public AudioClip? _PlayerWon, _PlayerLost, _CollectedRewardCoins, _CollectedRewardGems, _FuryAttack, _FuryMiniAttack;
    public AudioClip[] _DinoTookDamage = [];

    /// <summary>One for each way of missing.</summary>
    public AudioClip[] _MissAttack = [];

    protected override void OnCreated()
    {
        _Player.EventAttackUIPressed.Listen(this, EvBtnAttackPressed);
        _Player.EventMarkerReachedTop.Listen(this, _ => KroxySfxManager.PlayOnceSfx(_ButtonAttackPressed));
        // The way of missing is itself the index, so _MissAttack needs a clip at every index that
        // ArenaDino sends.
        ArenaDino.EventMissAttack.Listen(this, (_, way) => KroxySfxManager.PlaySfx(_MissAttack[way]));
        _Flow.EventBattleCompleted.Listen(this, winner => KroxySfxManager.PlaySfx(winner == _Player ? _PlayerWon : _PlayerLost));
        DialogArenaSummary.EventCollectedReward.Listen(this, EvCollectedReward);
        foreach (var side in (BattleSide[])[_Flow._Player, _Flow._Enemy])
        {
            side.EventAnimEnterStart.Listen(this, _ => KroxySfxManager.PlayOnceSfx(side.HasAnyDinoAlive ? _DinoEnterRing : null));
            side.EventDinoStartsFuryAttack.Listen(this, EvFuryAttack);
            side.EventDinoTookDamage.Listen(this, hit => KroxySfxManager.PlayOnceSfx(SoundOf(hit)));
            side.EventDinoKilled.Listen(this, _ => KroxySfxManager.PlayOnceSfx(_DinoKilled));
        }
    }

    void EvBtnAttackPressed(ArenaDinoPowerRange range)
    {
        KroxySfxManager.PlayOnceSfx(_ButtonAttackPressed);
        // Above 1 the critical sound joins that of the press, and at exactly 0 the miss does; 0.5
        // or 1 adds nothing.
        if (range._PowerMultiplier > 1) KroxySfxManager.PlayOnceSfx(_ButtonAttackCriticalHitPressed);
        else if (range._PowerMultiplier == 0) KroxySfxManager.PlayOnceSfx(_ButtonAttackCriticalMissPressed);
    }

    void EvFuryAttack(ArenaDino dino) =>
        KroxySfxManager.PlaySfx(dino.AttackID == BattleBlows.EAttackID.MINI_FURY ? _FuryMiniAttack : _FuryAttack);

    void EvCollectedReward(ArenaReward.EType type) => KroxySfxManager.PlaySfx(
        type == ArenaReward.EType.GEMS ? _CollectedRewardGems : type == ArenaReward.EType.COINS ? _CollectedRewardCoins : null);

    /// <summary>
    /// The order of the tests matters. For a blow of power 30, damage 0 gives the total shield;
    /// damage 20 gives the shield if the dinosaur can still fight, and an ordinary hit if it fell.
    /// Power 0 with damage 0 passes both tests by.
    /// </summary>
    AudioClip? SoundOf(ArenaDino.AttackData hit) =>
        hit is { _Power: > 0, _Damage: < 1 } ? _DinoTookDamageShieldTotal
        : hit._Damage < hit._Power && hit._Dino.CanFight ? _DinoTookDamageShield
        : Dice.Pick(_DinoTookDamage);
}
