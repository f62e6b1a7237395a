namespace Kroxy.Visitors;

/// <summary>Somebody who works here: never leaves, never buys, and loses no coins.</summary>
public abstract class KroxyHumanStaff : KroxyHuman
{
    public override float TimeInPark => 0;

    public override void DropRandomItem(bool isEarned = false) { }

    /// <summary>Whoever is in sight must run the whole way.</summary>
    public override void EvNewDinoDiscovered(KroxyParkCell_Cage cage, KroxyParkCageDino dino)
    {
        if (IsVisible) this.EvNewObjectDiscovered(cage);
        else base.EvNewDinoDiscovered(cage, dino);
    }
}

/// <summary>He sweeps wherever he stops, and takes his time over news.</summary>
public sealed class KroxyHumanJanitor : KroxyHumanStaff
{
    public float _DelayNewDinoDiscovered = 4;

    public override void EvNewDinoDiscovered(KroxyParkCell_Cage cage, KroxyParkCageDino dino) =>
        CallAfter(_DelayNewDinoDiscovered, () => base.EvNewDinoDiscovered(cage, dino));
}

/// <summary>Somebody in a dinosaur suit, who cheers up the children on the way.</summary>
public sealed class KroxyHumanMascot : KroxyHumanStaff
{
    /// <summary>The seconds to the next try after one that found no children, and after one that did.</summary>
    public int _MinTimeBtwReactions = 5, _MaxTimeBtwReactions = 5;

    public float _MascotRange = 1;

    float m_fTimeBtwReactions;

    protected override void OnCreated() => m_fTimeBtwReactions = _MinTimeBtwReactions;

    protected override void Tick()
    {
        base.Tick();
        if (IsVisible && (m_fTimeBtwReactions -= Time.Delta) <= 0) Cheer();
    }

    protected override void EvBecameVisible()
    {
        base.EvBecameVisible();
        m_fTimeBtwReactions = _MinTimeBtwReactions;
    }

    void Cheer()
    {
        m_fTimeBtwReactions = _MinTimeBtwReactions;
        for (int i = 0; i < HumanManager.NumActiveHumans; i++)
        {
            var family = HumanManager.ActiveHumans[i];
            if (!family.HasAnyChilds || MathF.Abs(family.Position.X - Position.X) > _MascotRange) continue;
            family.PlayAllChildrenHappy();
            m_fTimeBtwReactions = _MaxTimeBtwReactions;
        }
    }
}
