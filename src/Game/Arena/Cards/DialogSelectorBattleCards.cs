namespace Kroxy.Arena;

/// <summary>The player's battle cards: to choose one for a slot of the coming battle, or just to look at them.</summary>
public sealed class DialogSelectorBattleCards : TDialog
{
    public static QelEvent EventButtonClosePressed;

    /// <summary>The slot, and its new card or none.</summary>
    public static QelEvent<int, BattleCardSO?> EventCardSelected;

    public BattleCardsContainer _CardsContainer = null!;
    public Template<ArenaDlgSelectorBattleCardSlot> _Slot = null!;
    public SceneObject _SlotRemoveCard = null!, _SlotsRoot = null!, _HintRoot = null!;
    public ScrollView _ScrollRect = null!;

    /// <summary>Beyond the end, from where the list springs back.</summary>
    public float _InitScrollVal = -0.4f;

    public Text _Header = null!;
    public string _LIDHeaderForPark = "", _LIDHeaderForArena = "";

    readonly List<ArenaDlgSelectorBattleCardSlot> m_vSlots = [];
    int m_nSlotIndex;

    /// <summary>For a slot, in which a card may lie already.</summary>
    public void InitDialog(int slotIndex, BattleCardSO? inSlot, EBattleType battle)
    {
        m_nSlotIndex = slotIndex;
        Fill(_LIDHeaderForArena, battle, offerNone: inSlot is not null || _CardsContainer.HasAvailableCards);
    }

    public void OpenForPark() => Fill(_LIDHeaderForPark, battle: null, offerNone: false);

    public override void ShowDialog()
    {
        base.ShowDialog();
        StartRoutine(ScrollIn());
    }

    public override void CloseDialog() => EvBtnClosePressed();

    public void EvSlotBtnSelectPressed(BattleCardSO? card)
    {
        EventCardSelected.FastInvoke(m_nSlotIndex, card);
        HideDialog();
    }

    public void EvBtnClosePressed()
    {
        EventButtonClosePressed.FastInvoke();
        HideDialog();
    }

    void Fill(string header, EBattleType? battle, bool offerNone)
    {
        var cards = _CardsContainer.GetAvailableCards();
        _Header.Value = LocalizationManager.singleton[header];
        _HintRoot.SetActive(cards.Length == 0 && !offerNone);
        _SlotRemoveCard.SetActive(offerNone);
        while (m_vSlots.Count < cards.Length) AddSlot();
        foreach (var (index, slot) in m_vSlots.Index())
        {
            slot.Object.SetActive(index < cards.Length);
            if (index < cards.Length) slot.Init(cards[index], battle);
        }
    }

    void AddSlot()
    {
        var slot = _Slot.Instantiate(_SlotsRoot);
        slot.EventBtnSelectPressed.Listen(this, EvSlotBtnSelectPressed);
        m_vSlots.Add(slot);
    }

    // The list has no height before it has been laid out once.
    IEnumerator<Wait> ScrollIn()
    {
        yield return Wait.NextFrame;
        _ScrollRect.VerticalPosition = _InitScrollVal;
    }
}
