/*
 * Shows one building site's countdown and price. The site calls Init with its species first, then
 * Show whenever the time left changes; the other methods only bring the timer and button groups in
 * or out.
 */
namespace Kroxy.Dinos;

/// <summary>What floats over a building site: who is coming, the time left, and the button that finishes it for gems.</summary>
public sealed class ConstructionSign : Component
{
    public ObjectInOutGroup _TimerRoot = null!, _ButtonRoot = null!;
    public Image _Sticker = null!, _Progress = null!;
    public Text _Timer = null!;
    public PriceTag _Price = null!;
    public ParticleSystem _TimerFx = null!;
    public KroxyParkButton _Button = null!;

    float m_fMinutesInAll;

    public void Init(DinosaurSO species)
    {
        _Sticker.Sprite = species._StickerIcon;
        // At least one minute, because Show divides by it.
        m_fMinutesInAll = Math.Max(species._MinutesToConstruct, 1);
        _TimerRoot.SetStateIn();
        _ButtonRoot.SetStateIn();
    }

    public void Show(TimeSpan remaining, Price price)
    {
        var left = remaining > TimeSpan.Zero ? remaining : TimeSpan.Zero;
        _Timer.Set(UtilTime.WriteClock((int)left.TotalSeconds, stackalloc char[UtilTime.ClockLength]));
        // With 10 minutes in all and 4 left, the bar stands at 0.6; more time left than the total
        // leaves it empty.
        _Progress.Fill = Maths.Clamp01(1 - (float)left.TotalMinutes / m_fMinutesInAll);
        _Price.Show(price);
    }

    public void Hide()
    {
        _TimerRoot.SetStateOut();
        _ButtonRoot.SetStateOut();
        _Button.Interactable = false;
    }

    public void ShowTimer()
    {
        _TimerRoot.StartTransitionIn();
        if (IsShown) _TimerFx.Play();
    }

    public void ShowButton()
    {
        _ButtonRoot.StartTransitionIn();
        _Button.Interactable = true;
    }

    public void HideButton()
    {
        _ButtonRoot.StartTransitionOut();
        // Switched off at once, not when the transition out ends.
        _Button.Interactable = false;
    }
}
