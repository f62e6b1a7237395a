namespace Kroxy.Multidig;

/// <summary>
/// Spare: the game uses <see cref="IslandTreasure"/>. A gem on an island. It is hidden until it is to be had.
/// </summary>
public sealed class MultiDigCell_Gem : Component
{
    public static QelEvent<MultiDigCell_Gem> EventClaimed;

    public SceneObject _Gem = null!;

    public bool Active { get => _Gem.IsActiveSelf; set => _Gem.SetActive(value); }

    public void Claim() => EventClaimed.FastInvoke(this);

    protected override void OnCreated() => Active = false;
}
