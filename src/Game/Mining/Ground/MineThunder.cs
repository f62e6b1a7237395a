namespace Kroxy.Mining;

/// <summary>The sound of explosions: each link of a chain is a semitone above the last, and a long chain rumbles.</summary>
public sealed class MineThunder : Component
{
    const int LinksToRumble = 3, HighestLink = 7;

    public AudioSource _Blast = null!, _Rumble = null!;
    public AudioClip _SfxDynamiteExloded = null!, _SfxGasExploded = null!;

    /// <summary>After so many seconds of quiet the next explosion begins a new chain.</summary>
    public float _Pause = 1;

    int m_nLinks;
    float m_fQuiet = float.PositiveInfinity;

    /// <summary>What goes off in the same frame is one link, and heard once.</summary>
    public void Play(MinePiece explosive)
    {
        if (m_fQuiet == 0) return;
        (m_nLinks, m_fQuiet) = (m_fQuiet < _Pause ? m_nLinks + 1 : 1, 0);
        _Blast.Pitch = MathF.Pow(2, (Math.Min(m_nLinks, HighestLink) - 1) / 12f);
        _Blast.PlayOneShot(explosive is MineItem_Gas ? _SfxGasExploded : _SfxDynamiteExloded);
        if (m_nLinks == LinksToRumble) _Rumble.Play();
    }

    protected override void LateTick() => m_fQuiet += Time.UnscaledDelta;
}
