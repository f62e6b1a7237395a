using static Kroxy.Arena.BattleBlows;

namespace Kroxy.Arena;

// What a body does at the front line: it strikes, flinches, roars, falls or wins.
public sealed partial class ArenaDinoBody
{
    const float StumbleAt = 0.36f, SecondsDown = 1.7f;

    static readonly string[] AttackClips = ["", "miss_1", "miss_2", "miss_3", "attack", "fury_1", "fury_1", "fury_2", "fury_3"];

    Action? m_pOnImpact;

    /// <summary>Unless it is broken off, calls back once: when the blow lands, or when it is plain that it will not.</summary>
    public IEnumerator<Wait> Strike(EAttackID attack, float speed, Action impact, ArenaDinoBody? spotlit = null)
    {
        string clip = AttackClips[(int)attack];
        Lift(spotlit is null ? _AttackSortingOrder : _FuryAttackSortingOrder);
        spotlit?.Lift(_EnemyFuryAttackSortingOrder);
        (m_pOnImpact, Puppet.Speed) = (impact, speed);
        Puppet.PlayOnce(clip);
        try
        {
            while (Puppet.Clip == clip)
            {
                if (attack < EAttackID.NORMAL && Puppet.NormalizedTime >= StumbleAt) Impact();
                yield return Wait.NextFrame;
            }
            Impact();
        }
        finally
        {
            m_pOnImpact = null;
            Figure?._Puppet.Speed = 1;
            Lift(null);
            spotlit?.Lift(null);
        }
    }

    public void Flinch(bool fromAbove) => Puppet.PlayOnce(fromAbove ? "hit_from_above" : "hit");
    public void Fall() => StartRoutine(FallAndLeave());

    public void Celebrate()
    {
        Puppet.DefaultClip = "dance_1";
        Puppet.PlayOnce("happy");
    }

    public void Roar()
    {
        Figure!._Species._SfxSettings.PlayRoar(Figure._Level - 1);
        _FxRoar.Transform.Position = Figure.MouthPosition;
        _FxRoar.Play();
    }

    void EvHappened(string what)
    {
        if (what == "roar") Roar();
        else if (what == "impact") Impact();
    }

    // Some furies peck three times, of which only the first counts.
    void Impact()
    {
        (var impact, m_pOnImpact) = (m_pOnImpact, null);
        impact?.Invoke();
    }

    /// <summary>The beaten see stars, pick themselves up and trot home.</summary>
    IEnumerator<Wait> FallAndLeave()
    {
        IsDown = true;
        Puppet.Play("knocked_out");
        for (float seconds = 0; seconds < SecondsDown; seconds += Time.Delta)
        {
            _Dizzy.SetActive(seconds > SecondsDown / 4);
            _Dizzy.Transform.Position = Figure!.HeadPosition;
            yield return Wait.NextFrame;
        }
        IsDown = false;
        _Dizzy.SetActive(false);
        _Portrait.Transform.Scale = new(_Facing, 1);
        yield return Wait.For(Walk(Transform.LocalPosition with { X = Offstage.X }, scale: 1, "run"));
        _Fader.SetStateOut();
    }
}
