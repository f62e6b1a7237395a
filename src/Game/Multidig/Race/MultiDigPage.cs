namespace Kroxy.Multidig;

/// <summary>What only a race shows above its island: who digs there, and that the room is still being reached.</summary>
public sealed class MultiDigPage : Component
{
    public RaceDig _Dig = null!;
    public RaceNames _Names = null!;

    /// <summary>Over the island until the room has told of itself.</summary>
    public ObjectInOutGroup _ConnectingRoot = null!;

    /// <summary>Shown while the player waits for the server.</summary>
    public ObjectInOutGroup _ServerBlock = null!;

    /// <summary>One for each seat.</summary>
    public MultiDigPlayerUI[] _Players = [];

    protected override void OnCreated()
    {
        IslandView.EventRefreshed.Listen(this, _ => ShowPlayers());
        IslandFinds.EventBonePickedUp.Listen(this, _ => ShowPlayers());
    }

    protected override void Tick() => _ServerBlock.StartTransition(_Dig.IsServerAwaited);

    void ShowPlayers()
    {
        foreach (var player in _Dig.Players)
            _Players[player.Slot].Show(player, _Names.Shown(player.Alias, player.IsMe), _Dig.NumBones(player));
        _ConnectingRoot.StartTransition(!_Dig.IsMapKnown);
    }
}
