/*
 * Shows the time left of the training and offers to shorten it for gems or by an ad. Tick normally
 * copies the time from the shared data to the bar and text. After a speed-up, CatchUp takes over
 * and moves the shown time to the real one, while the events ask their listeners to do the actual
 * shortening. Cancelling first asks through another dialog, whose answer comes back to
 * EvDialogConfirmCancel.
 */
namespace Kroxy.Training;

/// <summary>The training under way: how long it still takes, two ways to hurry it, and one to give it up.</summary>
public sealed class DialogTrainingCamp : TDialog
{
    public static QelEvent EventButtonCancelPressed, EventTrainingSpeedUp, EventWatchAdSuccess, EventTrainingCancelled;
    public static QelEvent EventBtnWatchAdPressed, EventBtnWatchAdPressedButNoAds;

    public TrainingCampManagerSharedData _TrainingSharedData = null!;
    public DinoGuest _Trainee = null!;

    /// <summary>The second bar leaps ahead with a speed-up, and the first catches up.</summary>
    public Image _WaitingProgressBar = null!, _SpeedUpProgressBar = null!;

    public Text _TextWaitingTime = null!, _TextSpeedUpsLeft = null!;
    [LocalizationID] public string _LIDSpeedUpsLeft = "";

    public PriceTag _SpeedUpPrice = null!;
    public Button _BuySpeedUp = null!, _WatchAd = null!, _Cancel = null!;

    /// <summary>Shown while no ad is ready.</summary>
    public SceneObject _WatchAdsWaitingRoot = null!;

    public float _DelayGemsSpeedUpUpdateProgressBar = 0.25f, _TimeUpdateProgressBarGems = 2;
    public float _DelayAdSpeedUpUpdateProgressBar = 1, _TimeUpdateProgressBarAds = 10;
    public AudioClip? _SfxBuy, _SfxSpeedUp;

    /// <summary>
    /// Set by SpeedUp and cleared when CatchUp ends. While it is set, Tick leaves the shown time
    /// alone.
    /// </summary>
    Routine? m_pSpeedUp;
    /// <summary>
    /// The time on show, which lags behind the real one after a speed-up and is where the next
    /// CatchUp starts.
    /// </summary>
    float m_fTimeShown;
    /// <summary>
    /// The whole seconds last written as text. At -1 it matches no time from 0 up, so the first one
    /// is written.
    /// </summary>
    int m_nTimeLeft = -1;

    static bool IsAdReady => AdsManager.IsAdReady(AdsManager.TrainingAdId);

    TrainingCampManagerSharedData Training => _TrainingSharedData;

    public override void ShowDialog()
    {
        if (Training.IsDinoTraining) _Trainee.Show(Training.TrainingDinoData!, Training.TrainingDinoSaveData!);
        InitSpeedUp();
        SetTimeLeft(Training.TrainingTimeLeft);
        base.ShowDialog();
    }

    public override void CloseDialog() => HideDialog();

    public void OnButtonSpeedUpPressed()
    {
        // TryPay comes last, so no gems are taken when a speed-up isn't possible.
        if (!Training.CanSpeedUp || !_SpeedUpPrice.Price.TryPay()) return;
        KroxySfxManager.PlayOnceSfx(_SfxBuy);
        QelAnalytics.Custom("Training.SpeedUpGems");
        SpeedUp(EventTrainingSpeedUp, _DelayGemsSpeedUpUpdateProgressBar, _TimeUpdateProgressBarGems);
    }

    public void OnButtonWatchAdPressed()
    {
        (IsAdReady ? EventBtnWatchAdPressed : EventBtnWatchAdPressedButNoAds).FastInvoke();
        if (IsAdReady && Training.CanSpeedUp)
        {
            QelAnalytics.Custom("Training.SpeedUpAdPressed");
            AdsManager.Watch(this, EvAdEnded, AdsManager.TrainingAdId);
        }
        InitSpeedUp();
    }

    public void OnButtonCancelPressed() => EventButtonCancelPressed.FastInvoke();

    protected override void OnCreated()
    {
        base.OnCreated();
        AdsManager.EventRewardedAdLoaded.Listen(this, _ => InitSpeedUp());
        DialogTrainingCampCancel.EventButtonCancelPressed.Listen(this, EvDialogConfirmCancel);
    }

    protected override void Tick()
    {
        // Without this check the bar would jump to the new time at once. It also keeps the dialog
        // open until the catching up is done, even if the training is completed by then.
        if (m_pSpeedUp is not null || !IsActive) return;
        SetTimeLeft(Training.TrainingTimeLeft);
        if (Training.IsTrainingCompleted) HideDialog();
    }

    void InitSpeedUp()
    {
        _SpeedUpPrice.Show(new(Gems: Training._SpeedupPrice));
        _BuySpeedUp.Interactable = Training.CanSpeedUp;
        _WatchAd.Interactable = Training.CanSpeedUp && IsAdReady;
        // The waiting sign appears only if an ad would be of use; with no speed-up possible, both
        // it and the ad button are off.
        _WatchAdsWaitingRoot.SetActive(Training.CanSpeedUp && !IsAdReady);
        _Cancel.Interactable = !Training.IsTrainingCompleted;
        int left = Math.Max(0, Training._MaxSpeedUps - Training.NumSpeedUps);
        _TextSpeedUpsLeft.Value = LocalizationManager.singleton.Format(_LIDSpeedUpsLeft, left);
        _SpeedUpProgressBar.Fill = m_pSpeedUp is null ? 0 : ProgressAt(Training.TrainingTimeLeft);
    }

    void EvAdEnded(AdResult result)
    {
        QelAnalytics.Custom(result == AdResult.Finished ? "Training.SpeedUpAdSuccess" : $"Training.SpeedUpAd{result}");
        if (result == AdResult.Finished)
            SpeedUp(EventWatchAdSuccess, _DelayAdSpeedUpUpdateProgressBar, _TimeUpdateProgressBarAds);
        else InitSpeedUp();
    }

    void SpeedUp(QelEvent request, float delay, float seconds)
    {
        m_pSpeedUp?.Stop();
        // The routine is stored before the request goes out, so Tick is already held back when the
        // time drops. InitSpeedUp comes after the request, so that it reads what the listeners
        // have changed.
        m_pSpeedUp = StartRoutine(CatchUp(m_fTimeShown, delay, seconds));
        request.FastInvoke();
        InitSpeedUp();
    }

    IEnumerator<Wait> CatchUp(float from, float delay, float seconds)
    {
        yield return Wait.Seconds(delay);
        KroxySfxManager.PlayOnceSfx(_SfxSpeedUp);
        // The goal is read anew at each step, since the training runs on meanwhile. From 600 shown
        // with 300 left, half the way shows 450, and the end meets the real time without a jump.
        yield return Easing.Over(seconds, share => SetTimeLeft(Maths.Lerp(from, Training.TrainingTimeLeft, share)));
        (m_pSpeedUp, _SpeedUpProgressBar.Fill) = (null, 0);
    }

    /// <summary>
    /// With 90 of 120 seconds left, the bar is filled to 1 - 90 / 120 = 0.25.
    /// </summary>
    float ProgressAt(float timeLeft) => 1 - timeLeft / Training.TotalTrainingTime;

    void SetTimeLeft(float timeLeft)
    {
        (m_fTimeShown, _WaitingProgressBar.Fill) = (timeLeft, ProgressAt(timeLeft));
        // The bar moves each time, but the text is made again only for a new whole second: 59.8
        // and 59.2 both count as 60.
        if (m_nTimeLeft == Maths.Ceiling(timeLeft)) return;
        _TextWaitingTime.Value = ArenaManagerDinoData.GetFormattedTime(m_nTimeLeft = Maths.Ceiling(timeLeft));
    }

    void EvDialogConfirmCancel()
    {
        m_pSpeedUp?.Stop();
        HideDialog();
        EventTrainingCancelled.FastInvoke();
    }
}
