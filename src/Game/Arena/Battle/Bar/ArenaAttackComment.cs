using System.Globalization;

namespace Kroxy.Arena;

/// <summary>A word for a tap in a range that has one, with the factor that the range gave.</summary>
public sealed class ArenaAttackComment : Component
{
    public ArenaDinosManager_Player _Side = null!;
    public Text _Text = null!;
    public ObjectInOutGroup _Fader = null!;
    public float _DelayToHideText = 2;

    float m_fSecondsLeft;

    protected override void OnCreated()
    {
        _Side.EventAttackUIPressed.Listen(this, Show);
        _Side.EventMarkerReachedTop.Listen(this, Show);
    }

    protected override void Tick()
    {
        if (m_fSecondsLeft > 0 && (m_fSecondsLeft -= Time.Delta) <= 0) _Fader.StartTransitionOut();
    }

    void Show(ArenaDinoPowerRange range)
    {
        if (!range.HasComment) return;
        Span<char> words = stackalloc char[64];
        words.TryWrite($"{range.GetLocalizedAttackComment()} ×", out int length);
        range._PowerMultiplier.TryFormat(words[length..], out int digits, provider: CultureInfo.InvariantCulture);
        _Text.Set(words[..(length + digits)]);
        (_Text.Color, m_fSecondsLeft) = (Color.Lerp(range._Color, Color.White, 0.25f), _Fader.AnimationTime + _DelayToHideText);
        _Fader.Replay();
    }
}
