namespace Kroxy.ArenaOnline;

/// <summary>The opponent's side. A person's values come over the wire, often early; the computer rolls its own.</summary>
public sealed class ArenaNetworkDinosManager_EnemyAI : ArenaDinosManager_EnemyAI
{
    public ArenaNetworkBot _Bot = null!;

    readonly Queue<AttackValues> m_vPost = [];
    bool m_bWaiting;

    public override void Halt()
    {
        base.Halt();
        m_vPost.Clear();
        m_bWaiting = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ArenaNetworkPlayer.EventDinoAttack.Listen(this, EvDinoAttack);
    }

    protected override float GetDelayToAttack(int numAttacksPerRound) =>
        Tier._DelayToAttackMultiplayer + Tier._ExtraDelayPerAttackMultiplayer * numAttacksPerRound;

    protected override void Collect(ArenaDino dino)
    {
        if (_Bot.IsActive) base.Collect(dino);
        else Read();
    }

    /// <summary>Cuts values down to the most that anybody can reach, by landing every hit on the bar's best range.</summary>
    static AttackValues Possible(AttackValues values, ArenaDino dino)
    {
        int hits = dino.ArenaDinoLevelSettings.TotalHits;
        return new(
            Math.Clamp(values.Damage, 0, Most(dino.CurrentPower)), Math.Clamp(values.Defense, 0, Most(dino.BaseDefense)),
            Math.Clamp(values.CriticalHits, 0, hits), Math.Clamp(values.FuryHits, 0, hits));

        int Most(int strength) => hits * Maths.Round(strength * dino.PowerRanges.BestMultiplier);
    }

    void EvDinoAttack(ArenaNetworkPlayer player)
    {
        if (player.isLocalPlayer) return;
        m_vPost.Enqueue(player.AttackData);
        if (m_bWaiting) Read();
    }

    /// <summary>One attack for each round.</summary>
    void Read()
    {
        m_bWaiting = !m_vPost.TryDequeue(out var values);
        if (m_bWaiting) return;
        Marks.IconWaitingVisible = false;
        Ready(Possible(values, SelectedDino));
    }
}
