namespace Kroxy.DinoHome;

/// <summary>Two shelves of the wardrobe. The upper one is filled first; what has no room in view continues on both.</summary>
public abstract class DinoHomeMenuSelector<T> : SlotStrip<T>
{
    const int Shelves = 2, SlotsInView = 5;

    public DinoHomeManager _Manager = null!;

    protected void Shelve(IReadOnlyList<T> items)
    {
        _ScrollRect.Content.Object.Get<Layout>()!.Columns = Math.Max(SlotsInView, (items.Count + Shelves - 1) / Shelves);
        Fill(items);
    }
}

/// <summary>The dinosaurs of the cage; a tap calls one to the stage.</summary>
public sealed class DinoHomeMenuSelector_Dino : DinoHomeMenuSelector<DinoHomeItem_Dino>
{
    protected override void OnTapped(StripSlot slot) => _Manager.MoveTo(slot.Index);

    protected override void OnCreated()
    {
        DinoHomeManager.EventInitialized.Listen(this, manager => Shelve(manager.Dinos));
        DinoHomeManager.EventDinoSelected.Listen(this, manager => Select(Slots.ElementAtOrDefault(manager.SelectedDinoIndex)));
    }

    protected override void Bind(StripSlot slot, DinoHomeItem_Dino dino)
    {
        slot.ShowDino(dino.Figure._Species, dino.Figure._Level - 1, dino.Figure.IsSpecial);
        slot.IsSelected = dino == _Manager.SelectedDino;
    }
}

/// <summary>Everything that can be worn on one part of the body. Its tab counts the pieces in stock.</summary>
public sealed class DinoHomeMenuSelector_Decoration : DinoHomeMenuSelector<DinosaurDecorationSO>
{
    public DinosaurDecorationContainerSO _Decorations = null!;
    public CategoryButton _Button = null!;

    protected override void OnTapped(StripSlot slot) => ButtonOf(slot).EvButtonPressed();

    protected override void OnCreated()
    {
        DinoHomeManager.EventInitialized.Listen(this, EvManagerInitialized);
        DinoHomeFitting.EventChanged.Listen(this, ShowStock);
        DressRoomSaveFile.EventNumItemsChanged.Listen(this, (_, _) => ShowStock());   // a gift may arrive meanwhile
    }

    protected override void Bind(StripSlot slot, DinosaurDecorationSO piece) => ButtonOf(slot).SelectedDecoration = piece;

    static DinoHomeMenuSelector_DecorationBtn ButtonOf(StripSlot slot) => slot.Object.Get<DinoHomeMenuSelector_DecorationBtn>()!;

    void EvManagerInitialized(DinoHomeManager manager)
    {
        Shelve(_Decorations._Decorations);
        ShowStock();
    }

    void ShowStock()
    {
        foreach (var slot in Slots) ButtonOf(slot).Show(worn: _Manager.IsDecorationSelected(this[slot]));
        _Button.NumItems = Items.Sum(decoration => Math.Max(0, DinoHomeFitting.Count(decoration)));
    }
}
