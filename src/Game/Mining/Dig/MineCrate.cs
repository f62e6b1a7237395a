namespace Kroxy.Mining;

/// <summary>Catches bones and collectables, counts them, and hops when it is time to press it.</summary>
public sealed class MineCrate : Component
{
    /// <summary>A find has come down in it.</summary>
    public QelEvent<HiddenFind> EventLanded;

    public MineDig _Dig = null!;
    public Template<MineFlight> _ItemCollected = null!;

    /// <summary>Where flights end, and their parent.</summary>
    public SceneObject _CrateRoot = null!;

    /// <summary>With the clips "Open" and "Close"; with "Hop" and "Rest".</summary>
    public ClipPlayer _Anim = null!, _AnimReminder = null!;
    public Text _BonesProgress = null!;
    public ObjectInOutGroup _NumItemsScaleInOut = null!;

    /// <summary>Marks the count once all is in.</summary>
    public SceneObject _Full = null!;
    public AudioClip _SfxOpen = null!, _SfxClose = null!;

    readonly List<MineFlight> m_vFlights = [];
    int m_nNumItems, m_nTotalItems;

    public bool IsCatching => m_vFlights.Count > 0;

    public bool Reminder
    {
        get;
        private set
        {
            if (field != value) _AnimReminder.Play(value ? "Hop" : "Rest");
            field = value;
        }
    }

    bool IsWorthPressing => m_nNumItems > 0 || _Dig.IsDungeonCompleted;

    public void EvCratePressed()
    {
        if (IsWorthPressing) Reminder = false;
        _Dig.OnCratePressed();
    }

    /// <summary>The player has looked into it, and digs on.</summary>
    public void Remind() => Reminder |= IsWorthPressing;

    public void Catch(HiddenFind find)
    {
        if (!IsCatching) Swing(open: true);
        var flight = _ItemCollected.Instantiate(_CrateRoot, name: _ItemCollected.Name);
        m_vFlights.Add(flight);
        flight.Fly(find._SpriteRenderer, landed: () => EvLanded(flight, find));
    }

    /// <summary>Begins to count anew; what is still in the air is saved already.</summary>
    public void Expect(int total)
    {
        if (IsCatching) Swing(open: false);
        foreach (var flight in m_vFlights) Destroy(flight.Object);
        m_vFlights.Clear();
        (m_nNumItems, m_nTotalItems, Reminder) = (0, total, false);
        ShowCount();
    }

    protected override void OnCreated()
    {
        MineDig.EventOutOfTools.Listen(this, dig => Reminder |= !dig.BoughtTools);
        MineDig.EventBoughtTools.Listen(this, _ => Reminder = false);
    }

    void EvLanded(MineFlight flight, HiddenFind find)
    {
        m_vFlights.Remove(flight);
        if (!IsCatching) Swing(open: false);
        Reminder |= ++m_nNumItems == m_nTotalItems;
        ShowCount();
        _NumItemsScaleInOut.Replay();
        EventLanded.FastInvoke(find);
    }

    void ShowCount()
    {
        _BonesProgress.Value = $"{m_nNumItems}/{m_nTotalItems}";
        _Full.SetActive(m_nNumItems > 0 && m_nNumItems == m_nTotalItems);
    }

    void Swing(bool open)
    {
        _Anim.Play(open ? "Open" : "Close");
        KroxySfxManager.PlayOnceSfx(open ? _SfxOpen : _SfxClose);
    }
}
