namespace Kroxy.LiveEvents;

/// <summary>
/// Every few days an explorer hides somewhere in the park or on the map, and who has found him often enough gets gems. Only the
/// finds are saved: each new park draws his place anew.
/// </summary>
public sealed class KroxyParkTobbelManager : Component
{
    static readonly DateTime FirstDay = new(2020, 11, 20);

    public static QelEvent<KroxyParkTobbelManager> EventInitCompleted;

    /// <summary>A find that leaves the hunt open, and the one that ends it.</summary>
    public static QelEvent<KroxyParkTobbelManager> EventDiscovered, EventCompleted;

    /// <summary>After one whole hunt he never comes again.</summary>
    public bool _OneTimeEvent;

    public int _NumDaysBtwShow = 1, _NumDiscoverToComplete = 20, _ActiveNumXP = 20, _RewardNumGems = 20;
    public CurrencyVariable _NumXP = null!, _GemsNo = null!;

    /// <summary>Shared with the map: where he hides now, if anywhere, and which places the map has for him.</summary>
    public StringVariable _SelectedSlotID = null!;

    public StringArrayVariable _SelectorIds = null!;
    public Template _TobbelTemplate = null!;

    public int NumVisitedSlots => Visited.Count;
    public static int Today => (TimeManager.Calendar - FirstDay).Days;

    static List<string> Visited => SaveGame.File.m_vTobbelVisitedSlots;

    static int DaysSinceFind => Today - SaveGame.File._TobbelDay;

    bool IsDue => _NumXP.RealValue >= _ActiveNumXP && !(_OneTimeEvent && SaveGame.File._TobbelNumCompleted != 0)
        && DaysSinceFind > _NumDaysBtwShow && !KroxySpectatorManager.SpectatorMode;

    protected override void OnCreated()
    {
        KroxyParkManager.EventInitAfterCells.Listen(this, Init);
        KroxyParkManager.EventParkEnabled.Listen(this, EvParkEnabled);
        KroxyDigSiteSelector_TobbelSlot.EventTobbelPressed.Listen(this, slot => EvTobbelPressed(slot.ID));
    }

    void EvParkEnabled(KroxyParkManager park)
    {
        if (_SelectedSlotID.Value == "") Init(park);
    }

    void Init(KroxyParkManager park)
    {
        _SelectedSlotID.SetValue("");
        if (IsDue) Hide(park);
        EventInitCompleted.FastInvoke(this);
    }

    // A place in the park where he has not been found yet is twice as likely as any other.
    void Hide(KroxyParkManager park)
    {
        SaveGame.File.m_vTobbelVisitedSlots = [.. Enumerable.Reverse(Visited).Distinct().Reverse()];
        var slots = park.GetAllCells().SelectMany(cell => cell._TobbelSlots.OfType<KroxyParkCellObject_TobbelSlot>()).ToList();
        slots.AddRange(slots.FindAll(slot => IsFresh(slot.ID)));
        string[] onMap = Array.FindAll(_SelectorIds._Value, IsFresh);

        int drawn = Dice.Range(0, slots.Count + onMap.Length);
        if (drawn < slots.Count) HideIn(slots[drawn]);
        else if (onMap.Length > 0) _SelectedSlotID.SetValue(onMap[drawn - slots.Count]);

        static bool IsFresh(string id) => id != "" && !Visited.Contains(id);
    }

    void HideIn(KroxyParkCellObject_TobbelSlot slot)
    {
        slot.AddTobbel(_TobbelTemplate);
        slot.EventTobbelPressed.Listen(this, EvSlotPressed);
        slot.Cell.EventCellDestroyed.Listen(this, _ => EvSlotLost(slot));
        _SelectedSlotID.SetValue(slot.ID);
    }

    // A building site gives way to its cage; he finds another place when the park is next shown.
    void EvSlotLost(KroxyParkCellObject_TobbelSlot slot)
    {
        if (slot.HasTobbel) _SelectedSlotID.SetValue("");
    }

    void EvSlotPressed(KroxyParkCellObject_TobbelSlot slot) => EvTobbelPressed(slot.ID);

    void EvTobbelPressed(string id)
    {
        SaveGame.File._TobbelDay = Today;
        _SelectedSlotID.SetValue("");
        Visited.Add(id);
        bool completed = NumVisitedSlots >= _NumDiscoverToComplete;
        if (completed)
        {
            SaveGame.File._TobbelNumCompleted++;
            _GemsNo.Earn(_RewardNumGems);
            Visited.Clear();
        }
        SaveGame.Save();
        (completed ? EventCompleted : EventDiscovered).FastInvoke(this);
    }
}

/// <summary>The explorer's word after a find that leaves the hunt open.</summary>
public sealed class DialogEventTobbelPressed : TDialog
{
    public Text _Progress = null!;
    public Image _ProgressBar = null!;

    public void InitDialog(KroxyParkTobbelManager hunt)
    {
        _Progress.Value = $"{hunt.NumVisitedSlots}/{hunt._NumDiscoverToComplete}";
        _ProgressBar.Fill = (float)hunt.NumVisitedSlots / hunt._NumDiscoverToComplete;
    }

    public void Close() => HideDialog();
}
