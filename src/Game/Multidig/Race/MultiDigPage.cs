namespace Kroxy.Multidig;

/// <summary>What only a race shows above its island: who digs there, and that the room is still being reached.</summary>
public sealed class MultiDigPage : Component
{
    public RaceDig _Dig = null!;
    public RaceNames _Names = null!;

    /// <summary>Over the island until the room has told of itself.</summary>
    public ObjectInOutGroup _ConnectingRoot = null!;

    /// <summary>One for each seat.</summary>
    public MultiDigPlayerUI[] _Players = [];

    protected override void OnCreated() => _Dig.EventRoomChanged.Listen(this, _ => ShowPlayers());

    void ShowPlayers()
    {
        foreach (var player in _Dig.Players)
            _Players[player.Slot].Show(player, _Names.Shown(player.Alias, player.IsMe), _Dig.NumBones(player));
        if (_ConnectingRoot.IsInState(ObjectInOutGroup.EState.IN)) _ConnectingRoot.StartTransitionOut();
    }
}
