/*
 * Shows a short text after a tap, or when the marker reaches the top, and later fades it out. Both
 * events lead to Show, which writes the text and starts a countdown that Tick runs down.
 */
namespace Kroxy.Arena;

/// <summary>A word for a tap, and what it came to: the dinosaur's strength times the bar's factor.</summary>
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
        // The first test keeps the fade-out to one call: once the countdown is at or below zero,
        // it stays untouched until Show sets it again.
        if (m_fSecondsLeft > 0 && (m_fSecondsLeft -= Time.Delta) <= 0) _Fader.StartTransitionOut();
    }

    void Show(ArenaDinoPowerRange range)
    {
        if (!range.HasComment) return;
        var (strength, factor) = _Side.Round.LastHit;
        Span<char> words = stackalloc char[96];
        words.TryWrite($"{range.GetLocalizedAttackComment()}  <color=#ffffff>", out int length);
        strength.TryFormat(words[length..], out int digits);
        // Appended right behind the strength, so 40 and 1.5 read 40 × 1.5.
        factor.TryFormat(words[(length += digits)..], out digits, "' × '0.##", LocalizationManager.singleton.Numbers);
        _Text.Set(words[..(length + digits)]);
        (_Text.Color, m_fSecondsLeft) = (Color.Lerp(range._Color, Color.White, 0.25f), _Fader.AnimationTime + _DelayToHideText);
        _Fader.Replay();
    }
}
