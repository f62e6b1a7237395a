namespace Kroxy.Visitors;

/// <summary>A famous guest. The one that a zoo event asks for stays until it is found; after that it is like anybody.</summary>
public sealed class KroxyHumanVip : KroxyHumanAdult
{
    public static QelEvent<KroxyHumanVip> EventPressed, EventForcedDeactivated;

    bool m_bPressed;

    public string ID => GenderSettings.ID;
    public override float TimeInPark => m_bPressed ? base.TimeInPark : 0;
    public override bool IsEventActor => !m_bPressed;

    /// <summary>An id that nobody has changes nothing.</summary>
    public void InitSprites(string id) =>
        InitSprites(Array.Find(_SpritesContainer._Items, look => look.ID == id) ?? GenderSettings);

    /// <summary>One who was found before, and has come back.</summary>
    public void InitAsVisitor(KroxyHumanGenderSO look)
    {
        m_bPressed = true;
        InitSprites(look);
    }

    public override void DropRandomItem(bool isEarned = false) { }

    public override void OnPointerClick(Pointer pointer)
    {
        if (m_bPressed)
        {
            base.OnPointerClick(pointer);
            return;
        }
        (m_bPressed, Interactable) = (true, false);
        SaveGame.File.DiscoverID(ID);
        EventPressed.FastInvoke(this);
        FSM.Change<FSMHumanStateHappyNewDino>();
    }

    protected override void OnCreated() => this.WhenCancelled(ZooEventsSO.eEventType.FindVIP, () =>
    {
        if (!m_bPressed) EventForcedDeactivated.FastInvoke(this);
    });
}
