/*
 * Offers the lost battle for gems and gives one answer, bought or cancelled. CountDown starts when
 * the dialog has finished showing, and its end counts as a press on close. Every answer goes
 * through Decide, which raises the event and hides the dialog; EventEndHiding follows when it is
 * gone, and DialogTournamentSummary waits for that before it goes on. m_bIsDecided is shared by
 * the buttons and the countdown, so whichever comes first wins.
 */
namespace Kroxy.ArenaOnline;

/// <summary>Ten seconds to buy back the lost last battle of a run. They stand still while the shop is open.</summary>
public sealed class DialogTournamentLastChance : TDialog
{
    const float Seconds = 10;

    public static QelEvent EventPurchasedLastChance, EventCancellLastChance;

    /// <summary>The offer has gone from the screen.</summary>
    public static QelEvent EventEndHiding;

    /// <summary>Another second is over.</summary>
    public static QelEvent EventPlayBounce;

    /// <summary>In gems.</summary>
    public int _Price = 30;

    public PriceTag _TextPrice = null!;
    public BoolVariable _PurchasedLastChanseVariable = null!;

    public Text _TextCounter = null!;
    public ObjectInOutGroup _InOutTimer = null!;
    public ClipPlayer _AnimTimer = null!;
    public float _DelayToStartCounter = 0.5f;

    /// <summary>The last seconds tick, higher and higher.</summary>
    public int _TickTimeStart = 5;
    public Vector2 _TickPitchMinMax = new(1, 1.15f);
    public AudioSource _TickAudioSource = null!, _TimeOutAudioSource = null!;

    /// <summary>
    /// Starts at the full ten, so the first frame of the countdown neither ticks nor bounces; the
    /// first change is to 9.
    /// </summary>
    int m_nShownSecond = (int)Seconds;
    bool m_bIsDecided;

    /// <summary>By the shop, most likely.</summary>
    bool IsCovered => DialogManager.singleton.OpenedDialogs[^1] != this;

    public override void ShowDialog()
    {
        _TextPrice.Show(new(Gems: _Price));
        _TextCounter.Set(m_nShownSecond);
        _InOutTimer.SetStateOut();
        base.ShowDialog();
    }

    public void ObButtonPurchasePressed()
    {
        // The decision is checked before the payment, so a second press cannot pay twice. If the
        // payment does not go through, the offer stays open and the countdown runs on.
        if (m_bIsDecided || !_TextPrice.TryPay()) return;
        _PurchasedLastChanseVariable.Value = true;
        // The price is noted in the save because TournamentDebts hands this field to Price.PayBack
        // when the player is in the park.
        SaveGame.File._TournamentLastChanceGems = _Price;
        Decide(EventPurchasedLastChance);
    }

    public void OnButtonClosePressed()
    {
        if (!m_bIsDecided) Decide(EventCancellLastChance);
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        StartRoutine(CountDown());
    }

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        EventEndHiding.FastInvoke();
    }

    IEnumerator<Wait> CountDown()
    {
        yield return Wait.Seconds(_DelayToStartCounter);
        _InOutTimer.StartTransitionIn();
        // While another dialog lies on top, nothing is subtracted, but the loop keeps running, so
        // the count goes on from the same point. A decision ends it at the next check.
        for (float left = Seconds; left > 0 && !m_bIsDecided; left -= IsCovered ? 0 : Time.Delta)
        {
            // Rounded up, so 9.4 seconds left still read as 10, and 0 appears only when the time
            // is over.
            ShowSecond(Maths.Ceiling(left));
            yield return Wait.NextFrame;
        }
        if (m_bIsDecided) yield break;
        _TextCounter.Set(0);
        _TimeOutAudioSource.Play();
        OnButtonClosePressed();
    }

    void ShowSecond(int second)
    {
        // Called every frame, but sound, animation and bounce belong only to the change of a
        // second.
        if (second == m_nShownSecond) return;
        m_nShownSecond = second;
        _TextCounter.Set(second);
        _AnimTimer.Play();
        EventPlayBounce.FastInvoke();
        if (second > _TickTimeStart) return;

        // Runs from 0 to 1 over the ticking seconds: with a start of 5, second 5 gives 0 and pitch
        // 1, second 3 gives 0.5 and 1.075, second 1 gives 1 and 1.15. The start must not be 1,
        // which would divide by zero.
        float late = (_TickTimeStart - second) / (_TickTimeStart - 1f);
        _TickAudioSource.Pitch = Maths.Lerp(_TickPitchMinMax.X, _TickPitchMinMax.Y, late);
        _TickAudioSource.Play();
    }

    void Decide(QelEvent answer)
    {
        // Set before the event, so nothing that the answer sets off can bring a second one.
        m_bIsDecided = true;
        answer.FastInvoke();
        HideDialog();
    }
}
