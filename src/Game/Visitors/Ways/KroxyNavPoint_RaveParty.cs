namespace Kroxy.Visitors;

/// <summary>The dance floor. Visitors join the dance and leave it only when its loop begins anew.</summary>
public sealed class KroxyNavPoint_RaveParty : KroxyNavPoint, IHumanStop
{
    /// <summary>The music begins, for so many dinosaurs on the stage.</summary>
    public static QelEvent<KroxyNavPoint_RaveParty, int> EventPartyBegan;

    /// <summary>What the clip moves: each dancer hops like one of these spots, and the shadow swells like its anchor.</summary>
    public Transform[] _DanceRoot = [], _ShadowRoot = [];

    /// <summary>One beat of the dance: the clip loops, and begins by calling <see cref="OnAnimDanceStart"/>.</summary>
    public ClipPlayer _AnimDancing = null!;

    readonly List<(KroxyHuman Human, int Spot)> m_vRavePartyHumans = [];
    readonly List<KroxyHuman> m_vRavePartyWaitingHumans = [];
    bool m_bRavePartyCompleted;

    public bool RavePartyActive { get; private set; }

    public void StartParty(float beatsASecond, int numDinos)
    {
        RavePartyActive = true;
        EvCellBMPChanged(beatsASecond);
        _AnimDancing.Play();
        EventPartyBegan.FastInvoke(this, numDinos);
    }

    public void StopParty(bool completed)
    {
        (RavePartyActive, m_bRavePartyCompleted) = (false, completed);
        if (!completed) return;
        foreach (var (human, _) in m_vRavePartyHumans) human.TipForParty();
    }

    public void EvCellBMPChanged(float beatsASecond) => _AnimDancing.Speed = beatsASecond;

    public void ProcessHuman(KroxyHuman human)
    {
        human.ProcessNavPoint(this);
        if (!RavePartyActive) return;
        human.ShowHumanBack();
        m_vRavePartyWaitingHumans.Add(human);
    }

    public void OnAnimDanceStart()
    {
        if (!RavePartyActive)
        {
            Dismiss();
            return;
        }
        foreach (var human in m_vRavePartyWaitingHumans) human.EvRavePartyStart(this);
        m_vRavePartyWaitingHumans.Clear();
    }

    /// <summary>A sleeping cell plays no clip, so no loop would begin to let the dancers go.</summary>
    public override void CellOnBecameDisabled() => Dismiss();

    public override void CellOnBecameActive()
    {
        if (RavePartyActive) _AnimDancing.Play();
    }

    internal void StartParty(KroxyHuman human) => m_vRavePartyHumans.Add((human, Dice.Range(0, _DanceRoot.Length)));

    /// <summary>The visitor leaves the floor, for whatever reason.</summary>
    internal void StopParty(KroxyHuman human)
    {
        m_vRavePartyWaitingHumans.Remove(human);
        m_vRavePartyHumans.RemoveAll(dancer => dancer.Human == human);
        (human._Figure._Human.LocalPosition, human._Figure.ShadowScale) = (Vector2.Zero, Vector2.One);
    }

    protected override void LateTick()
    {
        foreach (var (human, spot) in m_vRavePartyHumans)
        {
            human._Figure._Human.LocalPosition = _DanceRoot[spot].LocalPosition;
            human._Figure.ShadowScale = _ShadowRoot[spot].Scale;
            human._Figure.Dance(spot, _AnimDancing.Speed);
        }
    }

    void Dismiss()
    {
        _AnimDancing.Stop();
        while (m_vRavePartyHumans is [var (human, _), ..]) human.EvRavePartyStop(this, m_bRavePartyCompleted);
        while (m_vRavePartyWaitingHumans is [var late, ..]) late.EvRavePartyStop(this, completed: false);
    }
}
