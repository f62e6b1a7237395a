/*
 * Counts down in unscaled time and hands one AdResult to the callback given to InitDialog. Tick
 * hides the dialog at zero, CloseDialog hides it sooner, and the time left decides the result once
 * hiding has ended.
 */
namespace Kroxy.Shop;

/// <summary>The break that stands for an ad. Who sits it out gets the reward; who skips it does not.</summary>
public sealed class DialogIntermission : TDialog
{
    public float _Seconds = 5;
    public Text _Countdown = null!;

    Action<AdResult>? m_pEnded;
    float m_fLeft;

    public void InitDialog(Action<AdResult> ended)
    {
        (m_pEnded, m_fLeft) = (ended, _Seconds);
        _Countdown.Set(Maths.Ceiling(m_fLeft));
    }

    public override void CloseDialog() => HideDialog();

    protected override void Tick()
    {
        if (!IsActive) return;
        m_fLeft -= Time.UnscaledDelta;
        if (m_fLeft > 0) _Countdown.Set(Maths.Ceiling(m_fLeft));
        else HideDialog();
    }

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        End(m_fLeft > 0 ? AdResult.Skipped : AdResult.Finished);
    }

    protected override void OnDestroyed()
    {
        // Matters only if the dialog dies before its hiding has ended; afterwards m_pEnded is null
        // and this call does nothing.
        End(AdResult.Failed);
        base.OnDestroyed();
    }

    void End(AdResult result)
    {
        m_pEnded?.Invoke(result);
        m_pEnded = null;
    }
}
