namespace Kroxy.ArenaOnline;

/// <summary>The opponent's side: its values come over the wire, or from the computer.</summary>
public sealed class ArenaNetworkDinosManager_EnemyAI : BattleSide
{
    public ArenaNetworkBot _Bot = null!;

    protected override void Collect(ArenaDino dino) { }
}
