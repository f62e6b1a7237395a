/*
 * Adds a drawn price for each bone that arrives to a running total, and offers that total after a
 * short show of counting. A drop locks the sell button; the bone's arrival starts the counting
 * routine afresh, and only a routine that reaches its end unlocks the button. Pressing it raises
 * an event that carries this box, and the dialog's answer then either empties the box or empties
 * it and plays the spitting out. Init must come before any of this, as the page and the prices are
 * set there.
 */
namespace Kroxy.Workshop;

/// <summary>The box that swallows spare bones and makes an offer for them. Nothing is sold until the player agrees.</summary>
public sealed class KroxyReconstructionSellingBones : Component
{
    const float SpitSeconds = 0.5f;

    public static QelEvent<KroxyReconstructionSellingBones> EventPressed;

    public BonePrices _Prices = null!;
    public Button _Button = null!;

    /// <summary>With the flag "Open".</summary>
    public Animator _Animator = null!;

    /// <summary>The box opens for a bone so many pixels from its mouth.</summary>
    public float _Range = 15;
    public Transform _BoneDestPosition = null!;

    public float _CalculatingTime = 2, _CalculatingTimeBtwDots = 0.1f;
    public int _MaxDots = 3;
    public ObjectInOutGroup _InOutSellValue = null!, _InOutPlate = null!;
    public Text _TextSellValue = null!, _PlateText = null!;
    public string _LIDCalculating = "";
    public AudioSource _SfxCalculating = null!;
    public AudioClip? _SfxAddBoneToSell, _SfxUnsold, _SfxPopUpValue;

    KroxyReconstructionPage m_pPage = null!;
    Routine? m_enumCalculating;

    public int NumBonesToSell { get; private set; }
    public int TotalValue { get; private set; }
    public bool CanSellBones => m_pPage._TutoriaIntro.IsCompleted;

    /// <summary>
    /// Keeps what was sent to the animator, not what was asked for: set to true before the intro is
    /// completed, it stays false.
    /// </summary>
    public bool IsOpen
    {
        get;
        set => _Animator.SetBool("Open", field = value && CanSellBones);
    }

    public void Init(KroxyReconstructionPage page)
    {
        // CanSellBones reads the page, so this must come before the box is shown or hidden by it.
        m_pPage = page;
        _Prices.Init(page.SelectedDino);
        Object.SetActive(CanSellBones);
    }

    public bool CheckBoneIsInRange(Vector2 bone) => Vector2.Distance(bone, _BoneDestPosition.Position) <= _Range;

    public void OnButtonSellPressed() => EventPressed.FastInvoke(this);

    protected override void OnCreated()
    {
        // From here until it is counted, an offer would leave a bone out.
        BoneInventoryElement.EventDroppedToSell.Listen(this, _ => StopCalculating(canSell: false));
        BoneInventoryElement.EventEndMovingToSell.Listen(this, EvBoneEndMovingToSell);
        DialogSellBones.EventButtonSellPressed.Listen(this, Empty);
        DialogSellBones.EventButtonCancellPressed.Listen(this, () => StartRoutine(SpitOut()));
        KroxyReconstructionPage.EventButtonBackPressed.Listen(this, () => StopCalculating(canSell: false));
    }

    void EvBoneEndMovingToSell(BoneInventoryElement element)
    {
        IsOpen = false;
        element.AddBoneToSell();
        NumBonesToSell++;
        TotalValue += _Prices.Draw();
        // Stops the count begun for the bone before while its handle is still held; otherwise two
        // routines would write to the same plate.
        StopCalculating(canSell: false);
        m_enumCalculating = StartRoutine(UpdateCalculatingDots());
    }

    void StopCalculating(bool canSell)
    {
        m_enumCalculating?.Stop();
        _SfxCalculating.Stop();
        _Button.Interactable = canSell;
    }

    IEnumerator<Wait> UpdateCalculatingDots()
    {
        KroxySfxManager.PlayOnceSfx(_SfxAddBoneToSell);
        _InOutPlate.StartTransitionIn();
        _InOutSellValue.StartTransitionOut();
        _SfxCalculating.Play();
        _PlateText.Value = LocalizationManager.singleton[_LIDCalculating] + new string('.', _MaxDots);
        for (float time = 0; time < _CalculatingTime; time += Time.Delta)
        {
            // The text holds all its dots from the start and only the visible length changes. With
            // 11 letters and 3 dots, 0.25 seconds at 0.1 a dot is step 2, so 14 - 3 + 2 = 13
            // characters show; after step 3 it wraps to no dots.
            _PlateText.MaxVisible = _PlateText.CharacterCount - _MaxDots + (int)(time / _CalculatingTimeBtwDots) % (_MaxDots + 1);
            yield return Wait.NextFrame;
        }
        _InOutPlate.StartTransitionOut();
        _TextSellValue.Value = $"{TotalValue} <icon=coin>";
        _InOutSellValue.StartTransitionIn();
        KroxySfxManager.PlayOnceSfx(_SfxPopUpValue);
        StopCalculating(canSell: true);
    }

    void Empty()
    {
        NumBonesToSell = TotalValue = 0;
        _InOutSellValue.StartTransitionOut();
    }

    IEnumerator<Wait> SpitOut()
    {
        if (NumBonesToSell == 0) yield break;
        Empty();
        yield return DialogManager.EventDialogEndHiding.Next();
        _Animator.SetBool("Open", true);
        KroxySfxManager.PlayOnceSfx(_SfxUnsold);
        yield return Wait.Seconds(SpitSeconds);
        // The lid was opened through the animator alone, so IsOpen still holds the last request,
        // even one made during the wait, and the lid returns to that.
        _Animator.SetBool("Open", IsOpen);
    }
}
