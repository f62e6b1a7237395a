namespace Kroxy.Content;

/// <summary>The places on a cell where something may turn up. Saves know them by their names, which must not change.</summary>
public static class CellSlots
{
    /// <summary>The places of a cell with houses on it: all along the kerb, where nothing can stand before them.</summary>
    public static void Garden(KroxyParkCell cell)
    {
        string name = cell.Object.Name;
        cell._GiftSlots = [cell.GiftSlot($"{name}Gift", 0.9f, -0.7f)];
        cell._TobbelSlots = [cell.ExplorerSlot($"{name}Explorer", -2.55f, -0.55f)];
        cell._SpecialEventSlots = [cell.Slot($"{name}SeasonalGift", 0, -0.85f)];
    }

    extension(KroxyParkCell cell)
    {
        public Transform Slot(string name, float x, float y) => Cells.Spot(cell.Object, name, x, y).Transform;

        /// <summary>Bushes at the kerb, on the left (-1) or the right (1): only where they would cover no house.</summary>
        public void Hideouts(int easyOn, int hardOn)
        {
            cell._HidingPlacesEasy = [cell.Slot("HideoutEasy", 1.9f * easyOn, -0.05f)];
            cell._HidingPlacesHard = [cell.Slot("HideoutHard", 1.9f * hardOn, -0.05f)];
        }

        public KroxyParkCellObject GiftSlot(string name, float x, float y) =>
            cell.Slot(name, x, y).Object.Add(new KroxyParkCellObject_GiftSlot { _IDPostfix = name });

        public KroxyParkCellObject_TobbelSlot ExplorerSlot(string name, float x, float y) => cell.Slot(name, x, y).Object
            .Add(new KroxyParkCellObject_TobbelSlot { _IDPostfix = name, _FX = LiveEventsContent.ExplorerFound });
    }
}
