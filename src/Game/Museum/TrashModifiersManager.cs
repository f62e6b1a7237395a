namespace Kroxy.Museum;

/// <summary>Turns the special finds that the player holds into their bonuses, and one of those into room for coins.</summary>
public sealed class TrashModifiersManager : TSingleton<TrashModifiersManager>
{
    public TrashContainerSO _TrashItems = null!;
    public DinoBankSO _DinoBank = null!;

    /// <summary>In percent.</summary>
    public FloatVariable _MaxCoinsInTheBank = null!;
    public CurrencyVariable _CoinsNo = null!;

    /// <summary>Sets a kind's bonuses from the number held; with none held they stay as they are.</summary>
    public static void HandleItem(TrashSO item)
    {
        if (SaveGame.File.CollectableGet(item._ID) is not (> 0 and var held)) return;
        foreach (var modifier in item._Modifiers) modifier._Variable.SetValue(modifier._ValuePerItem * held);
    }

    protected override void SingletonStart()
    {
        // The variables outlive a restart, which may have brought another save.
        var specials = _TrashItems.GetSpecialItems();
        foreach (var modifier in specials.SelectMany(item => item._Modifiers)) modifier._Variable.SetValue(0);
        Array.ForEach(specials, HandleItem);
        EvValueMaxNumCoinsInTheBankChanged(_MaxCoinsInTheBank.Value);

        _MaxCoinsInTheBank.onValueChanged.Listen(this, EvValueMaxNumCoinsInTheBankChanged);
        SaveFile.EventCollectableAdded.Listen(this, EvCollectableCollected);
        SaveGame.EventFadeInFromSpectatorParkToParkCompleted.Listen(this, _ =>
            EvValueMaxNumCoinsInTheBankChanged(_MaxCoinsInTheBank.Value));
    }

    void EvCollectableCollected(string id, int count)
    {
        if (_TrashItems.Item(id) is { } item) HandleItem(item);
    }

    /// <summary>A bonus that shrinks takes no coins away: what lies above the limit stays until it is spent.</summary>
    void EvValueMaxNumCoinsInTheBankChanged(float percent) =>
        _CoinsNo.SetMax(_DinoBank.CapacityAt(SaveGame.File._BankLevel, percent), clampValues: false);
}
