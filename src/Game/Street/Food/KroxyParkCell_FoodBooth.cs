/*
 * Ties a food booth to its queue, its decorations and the spotlight of the upgrade lesson. Init
 * sets up the booth first and then names the decorations and statue from the settings that the
 * booth has chosen. Customers are counted in the queue against the portions on the counter, while
 * the lesson turns the spotlight on and off from outside.
 */
namespace Kroxy.Street;

/// <summary>A cell between the cages with a food booth, its queue, and decorations for the player to choose.</summary>
public sealed class KroxyParkCell_FoodBooth : KroxyParkCell_CageSpecial, IOpensOneDay
{
    public static QelEvent<KroxyParkCell_FoodBooth> EventButtonBackToGatePressed;

    /// <summary>At the counter.</summary>
    public KroxyNavPoint _FoodBoothNavPoint = null!;

    public KroxyParkCellObject_FoodBooth _FoodBooth = null!;
    public KroxyTutorialSO _TutorialSelectDecoration = null!;
    public ObjectSelectableType[] _Decorations = [];
    public ObjectSelectableType _Statue = null!;
    public Vector2 _TutorialArrowOffset;
    public float _TutorialDelayShowArrow = 1;

    public OpeningSeal _Seal = null!;

    readonly List<Component> m_vHumanQueue = [];
    Spotlight? m_pSpotlight;

    public int NumHumansInQueue => m_vHumanQueue.Count;

    /// <summary>Everybody in the queue has a portion set aside.</summary>
    public bool CanHumanBuyFood => _FoodBooth.CurrentNumFood > NumHumansInQueue;

    public OpeningSeal? Seal => SaveGame.File.HasOpened(Object.Name, open: 1) ? _Seal : null;

    public override string GiftSlotPrefixID => Object.Name;
    public override string SpecialEventPrefix => _FoodBooth._Id;

    public override void Init(KroxyParkManager manager, GridPoint parkPosition, Vector2 position)
    {
        base.Init(manager, parkPosition, position);
        _FoodBooth.Init(manager, this);
        // SelectedSettings is null until the booth's Init has run. The number in the key starts at
        // 1, so 0 earlier ones give the postfix followed by 1.
        ObjectSelectableType.InitAll(_Decorations, earlier => $"{_FoodBooth.SelectedSettings._DecorationsPostfix}{earlier + 1}");
        _Statue.Init(_FoodBooth.SelectedSettings._StatueID);
        // Sets the state for a lesson completed in the past; the listener below sets it again if
        // the lesson is completed later.
        AllowDecorating(_TutorialSelectDecoration);
        _TutorialSelectDecoration.EventCompleted.Listen(this, AllowDecorating);
    }

    /// <summary>
    /// Somebody added twice is counted twice, and each removal takes out one entry.
    /// </summary>
    public void AddHumanToQueue(Component human) => m_vHumanQueue.Add(human);

    /// <summary>Also for whoever leaves without being served.</summary>
    public void RemoveHumanFromQueue(Component human) => m_vHumanQueue.Remove(human);

    public void EvHumanPurchasedFood(Component human) => RemoveHumanFromQueue(human);

    public void OnButtonBackToGatePressed() => EventButtonBackToGatePressed.FastInvoke(this);

    /// <summary>
    /// A second call keeps the spotlight that is already there; StopTutorialUpgrade must clear it
    /// before a new one can be made.
    /// </summary>
    public void StartTutorialUpgrade() => m_pSpotlight ??=
        Spotlight.On(_FoodBooth.Object, arrowAt: GlobalPosition + _TutorialArrowOffset, arrowDelay: _TutorialDelayShowArrow);

    public void HideTutorialArrow() => m_pSpotlight?.HideArrow();

    public void StopTutorialUpgrade()
    {
        m_pSpotlight?.Dispose();
        m_pSpotlight = null;
    }

    public override void CellOnGotFocus()
    {
        base.CellOnGotFocus();
        SaveGame.File.NoteVisit(Object.Name, open: 1);
    }

    public override void CellOnBecameActive()
    {
        // The booth is told only if the cell was not active yet, so the test stands before the
        // base call.
        if (!IsCellActive) _FoodBooth.OnCellBecameActive();
        base.CellOnBecameActive();
    }

    void AllowDecorating(KroxyTutorialSO tutorial) =>
        ObjectSelectableType.SetInteractable([.. _Decorations, _Statue], tutorial.IsCompleted);
}
