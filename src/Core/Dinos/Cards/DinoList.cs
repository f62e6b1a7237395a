namespace Kroxy.Dinos;

/// <summary>The player's dinosaurs as cards. A dialog gives the entries, and its rule for who may be picked.</summary>
public sealed class DinoList : Component
{
    /// <summary>A dinosaur was picked, or with null the card that empties a place.</summary>
    public QelEvent<ArenaManagerDinoData?> EventBtnSelectPressed;

    public DinoDataListVariable _AllAvailableDinos = null!;
    public RecycledRows _Rows = null!;
    public int _Columns = 2;

    /// <summary>A shorter list is filled up with vacant places.</summary>
    public int _MinRows = 2;

    /// <summary>Stands in the place of an empty list.</summary>
    public SceneObject _Nobody = null!;

    Func<ArenaManagerDinoData, string?>? m_pRefusal;
    ArenaManagerDinoData?[] m_vTeam = [];

    public ScrollView View => _Rows.View;
    public bool OffersChoice { get; private set; }

    /// <summary>The cages whose dinosaurs the player has met.</summary>
    public static IEnumerable<KroxyParkCell_Cage> OpenCages => KroxyParkManager.IsSingletonCreated
        ? KroxyParkManager.singleton.GetAllCages().Where(cage => cage.SaveData is { _Ready: true, _FirstTime: false })
        : [];

    /// <summary>The dinosaurs in their cages, which neither train nor dance.</summary>
    public static IEnumerable<ArenaManagerDinoData> AtHome() =>
        OpenCages.SelectMany(cage => cage.GetAllActiveDinos()).Where(dino => dino.IsActive).Select(EntryOf);

    public static ArenaManagerDinoData EntryOf(KroxyParkCageDino dino) => new(dino.DinoData, dino.Level, dino.SaveData, 0);

    /// <summary>The refusal gives the id of the words that say why one cannot be picked, or none if it can.</summary>
    public void Show(IEnumerable<ArenaManagerDinoData> dinos, Func<ArenaManagerDinoData, string?>? refusal = null,
        bool offerRemove = false, ArenaManagerDinoData?[]? team = null)
    {
        (OffersChoice, m_pRefusal, m_vTeam) = (true, refusal, team ?? []);
        Fill(dinos, offerRemove);
    }

    /// <summary>Shows the dinosaurs without letting one be picked; the injured can still be healed.</summary>
    public void ShowForLooking(IEnumerable<ArenaManagerDinoData> dinos, Func<ArenaManagerDinoData, string?> refusal)
    {
        (OffersChoice, m_pRefusal, m_vTeam) = (false, refusal, []);
        Fill(dinos, offerRemove: false);
    }

    public void FillRow((SceneObject Row, int Index) row)
    {
        foreach (var (column, card) in row.Row.GetAllInChildren<DinoListCard>(includeInactive: true).Index())
        {
            int index = row.Index * _Columns + column;
            card.Object.SetActive(index < _AllAvailableDinos.Count);
            card._Vacancy.SetActive(index >= _AllAvailableDinos.Count);
            if (index < _AllAvailableDinos.Count) card.Init(this, _AllAvailableDinos[index]);
        }
    }

    public string? RefusalOf(ArenaManagerDinoData dino) => m_pRefusal?.Invoke(dino);
    public bool IsInTeam(ArenaManagerDinoData dino) => m_vTeam.Contains(dino);

    // Not as late as its end: by then another list of the same kind may have been filled.
    protected override void OnHidden() => _AllAvailableDinos.Clear();

    /// <summary>Who may be picked comes first, the strongest before the others; the card that empties a place leads them all.</summary>
    void Fill(IEnumerable<ArenaManagerDinoData> dinos, bool offerRemove)
    {
        _AllAvailableDinos.Clear();
        if (offerRemove) _AllAvailableDinos.Add(null);
        _AllAvailableDinos.AddRange(
            dinos.OrderBy(dino => OffersChoice && RefusalOf(dino) is not null).ThenByDescending(dino => dino.GetBattleValueNoScale()));
        int rows = (_AllAvailableDinos.Count + _Columns - 1) / _Columns;
        _Rows.Count = rows == 0 ? 0 : Math.Max(rows, _MinRows);
        _Nobody.SetActive(rows == 0);
    }
}
