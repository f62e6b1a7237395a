/*
 * Counts down one for each drill shot and crushes the rock at zero, while other hits go to the
 * base class.
 */
namespace Kroxy.Superminer;

/// <summary>A rock of the drill's mine: it shows how many more shots it takes.</summary>
public sealed class SuperdrillCellItem_Rock : MineItem_Rock
{
    public Text _Health = null!;

    int m_nHealth;

    public override void Init(GridPoint place, MineGrid grid)
    {
        base.Init(place, grid);
        _Health.Set(m_nHealth = _Durability);
    }

    public override void Hit(EMineHit kind, MinePiece source)
    {
        if (kind == EMineHit.Drill) EvHitBySuperdrill();
        else base.Hit(kind, source);
    }

    void EvHitBySuperdrill()
    {
        _Health.Set(--m_nHealth);
        if (m_nHealth < 1)
        {
            Crush();
            return;
        }
        // With durability 3, the first shot leaves 2 and shows wear 0.33. Without the cast, 2 / 3
        // would be 0 and the wear full.
        ShowWear(1 - (float)m_nHealth / _Durability);
        Show("Land");
        Grid.Play(Grid._Bursts._FxHitRock, Transform.Position);
    }
}
