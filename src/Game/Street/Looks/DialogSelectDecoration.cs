/*
 * Lists the looks offered for one decoration, and applies or sells the one that is tapped. Init
 * binds the drawer to a decoration and fills the slots, and ShowDialog makes it answer to taps.
 * Each slot reports its tap to EvBtnSelectPressed, which chooses an unlocked look or opens the buy
 * panel for a locked one; a paid purchase comes back through the same method. While m_bTeaches is
 * set, the drawer refuses to close until a look is chosen.
 */
namespace Kroxy.Street;

/// <summary>A drawer with the looks of one decoration. It stays open while the player goes from one to the next.</summary>
public sealed class DialogSelectDecoration : TDialog
{
    /// <summary>The tutorial sells the second look, and makes sure that the player has the coins for it.</summary>
    const int TutorialSlot = 1, TutorialCoins = 10;

    /// <summary>The list slides in by so many slots.</summary>
    const int EnterSlots = 2;

    public static QelEvent EventDialogOpened, EventDialogClosed;
    public static QelEvent<ObjectSelectableType> EventPurchasedDecoration, EventBuyDecorationPressed;

    public CurrencyVariable _CoinsNo = null!, _XPNo = null!;
    public Template<DlgSelectTypeObjectSlot> _Slot = null!;
    public ScrollView _ScrollRect = null!;
    public SceneObject _ExitButton = null!;
    public LookBuyPanel _Buy = null!;
    public float _SwitchSpeed = 0.25f, _EnterTime = 1;
    public Curve _AnimEnter = Curve.EaseOut;
    public KroxyTutorialSO _TutorialParkDecoration = null!;

    readonly List<DlgSelectTypeObjectSlot> m_vSlots = [];
    ObjectSelectableType? m_pSelectedObject;
    Pulse? m_pPulse;
    bool m_bVisible, m_bTeaches;

    public void Init(ObjectSelectableType decoration)
    {
        if (decoration == m_pSelectedObject) return;
        // Compared before the field is overwritten: if the last decoration and the new one share a
        // container and a selected index, the list already stands at the right slot and need not
        // slide in again.
        bool keepScroll = m_pSelectedObject?._AllTypes == decoration._AllTypes
            && m_pSelectedObject.SelectedTypeIndex == decoration.SelectedTypeIndex;
        // Set before FillSlots, because IsOffered and IsShownNow read the decoration from this
        // field.
        m_pSelectedObject = decoration;
        _Buy.Close();
        FillSlots(decoration);
        // Comes after FillSlots, since the lesson picks its slot from the new list.
        if (!_TutorialParkDecoration.IsCompleted) StartTutorial();
        StopAllRoutines();
        if (!keepScroll) StartRoutine(AnimEnter());
    }

    public override void ShowDialog()
    {
        base.ShowDialog();
        m_bVisible = true;
        EventDialogOpened.FastInvoke();
    }

    public void EvButtonBuyPressed()
    {
        // TryPay runs only when a look is on offer. If it fails, nothing is unlocked and the panel
        // stays open.
        if (_Buy.Slot is not { } slot || !_Buy.TryPay()) return;
        SaveGame.File.SetSelectableTypeUnlocked(m_pSelectedObject!._Id, slot.ObjectTypeData.AssetName, true);
        // Must be set before EvBtnSelectPressed below, which would otherwise take the look for a
        // locked one and open the panel again instead of choosing it.
        slot.Unlocked = true;
        EventPurchasedDecoration.FastInvoke(m_pSelectedObject);
        _Buy.Close();
        EvBtnSelectPressed(slot);
        SaveGame.Save();
    }

    public void Close()
    {
        // A second call does nothing, so EventDialogClosed goes out once for each showing. During
        // the lesson the call is refused too.
        if (!m_bVisible || m_bTeaches) return;
        m_bVisible = false;
        // A decoration still on its first look has index -1, which is stored as 0.
        if (m_pSelectedObject is { } last)
            SaveGame.File.SetSelectedSelectableTypeIndex(last._AllTypes.AssetName, Math.Max(0, last.SelectedTypeIndex));
        HideDialog();
        EventDialogClosed.FastInvoke();
    }

    public override void CloseDialog() => Close();

    public override void EvKeyBackPressed()
    {
        // The back key closes the buy panel first and the drawer only when no panel is open. In
        // the lesson it closes neither.
        if (_Buy.Slot is null) Close();
        else if (!m_bTeaches) _Buy.Close();
    }

    /// <summary>A finger on the list takes it over.</summary>
    public void EvPointerDown() => StopAllRoutines();

    // A look that cannot be paid leads to the shop, which sells looks too: then the drawer is out of date, and in their way.
    protected override void OnCreated()
    {
        base.OnCreated();
        DialogIAPShopSpecialOfferSlotHalloween.EventPurchasedDecorations.Listen(this, Close);
        DialogIAPShopSpecialOfferSlotChristmas.EventPurchasedDecorations.Listen(this, Close);
        QelInAppGameSpecific.EventSpecialOfferPurchased.Listen(this, offer =>
        {
            if (offer._UnlockDecorations.Length > 0) Close();
        });
    }

    void FillSlots(ObjectSelectableType decoration)
    {
        foreach (var old in m_vSlots) Destroy(old.Object);
        m_vSlots.Clear();
        foreach (var look in decoration._AllTypes._Types.Where(IsOffered).OrderBy(look => look._DialogIndex))
        {
            var slot = _Slot.Instantiate(_ScrollRect.Content.Object, name: look.AssetName);
            slot.Init(decoration, look, IsShownNow(look), available: _XPNo.RealValue >= look.UnlockXP);
            slot.EventBtnSelectPressed += EvBtnSelectPressed;
            m_vSlots.Add(slot);
        }
    }

    bool IsOffered(ObjectSelectableTypeData look) => !look._UnlockableByIAP
        || SaveGame.File.IsObjectSelectableTypeUnlocked(m_pSelectedObject!._Id, look.AssetName)
        || SaveGame.File.IsObjectSelectableTypePurchased(look.AssetName);

    /// <summary>
    /// With no look chosen yet the index is -1, and no slot counts as shown.
    /// </summary>
    bool IsShownNow(ObjectSelectableTypeData look) => m_pSelectedObject!._AllTypes[m_pSelectedObject.SelectedTypeIndex] == look;

    void EvBtnSelectPressed(DlgSelectTypeObjectSlot slot)
    {
        if (!m_bVisible) return;
        if (slot.Unlocked) Choose(slot);
        else
        {
            _Buy.Show(slot);
            if (m_bTeaches) MovePulse(_Buy._RootButtonBuy);
            EventBuyDecorationPressed.FastInvoke(m_pSelectedObject!);
        }
    }

    /// <summary>
    /// Marks the tapped slot as the selected one and has the decoration switch over _SwitchSpeed
    /// seconds. In the lesson this is also the way out: m_bTeaches is cleared first because Close
    /// returns early while it is set.
    /// </summary>
    void Choose(DlgSelectTypeObjectSlot slot)
    {
        foreach (var each in m_vSlots) each.Init(selected: each == slot);
        m_pSelectedObject!.SwitchType(m_pSelectedObject._AllTypes.GetTypeIndex(slot.ObjectTypeData), _SwitchSpeed);
        if (!m_bTeaches) return;
        m_bTeaches = false;
        Close();
    }

    void StartTutorial()
    {
        // With fewer than two looks on offer there is no second slot to teach, so the drawer opens
        // without a lesson.
        if (m_vSlots.ElementAtOrDefault(TutorialSlot) is not { } taught) return;
        m_bTeaches = true;
        _ExitButton.SetActive(false);
        _Buy._BuyExitButton.SetActive(false);
        foreach (var slot in m_vSlots) slot.ButtonsEnabled = slot == taught;
        MovePulse(taught.Object);
        // Tops the purse up to ten: a player with 4 coins gets 6, one with 10 or more gets 0.
        int missing = Math.Max(0, TutorialCoins - _CoinsNo.RealValue);
        _CoinsNo.Add(missing, missing);
    }

    void MovePulse(SceneObject target)
    {
        // The old pulse may be stopped in mid-beat, so its target is put back to full size before
        // the pulse moves on.
        m_pPulse?.Transform.Scale = Vector2.One;
        Destroy(m_pPulse);
        m_pPulse = target.Add(new Pulse { Amount = 0.045f, Period = 0.9f, UnscaledTime = true });
    }

    IEnumerator<Wait> AnimEnter()
    {
        // Scroll positions run from 0 to 1 across the list. Five slots give a step of 0.25; with
        // the shown look at index 4 the list slides from 0.25 * (4 - 2) = 0.5 to 1. A single slot
        // gives 0 and avoids a division by zero.
        float step = m_vSlots.Count > 1 ? 1f / (m_vSlots.Count - 1) : 0;
        // FindLastIndex gives -1 when no slot is shown now, and the list then starts at its first
        // slot.
        int target = Math.Max(0, m_vSlots.FindLastIndex(slot => IsShownNow(slot.ObjectTypeData)));
        yield return Easing.Over(_EnterTime,
            share => _ScrollRect.HorizontalPosition = step * (target - EnterSlots * (1 - _AnimEnter.Evaluate(share))));
        _ScrollRect.HorizontalPosition = step * target;
    }
}
