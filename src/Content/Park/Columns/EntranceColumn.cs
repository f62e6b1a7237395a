/*
 * Furnishes the column of the park's gate and wires its special cell: booth, decorations, offers,
 * tutorial and the circle of the park's fader. It moves slots that the cell already has, so those
 * must be laid out before Furnish runs.
 */
namespace Kroxy.Content;

/// <summary>Column 0: the gate with its decorations, and the ticket booth.</summary>
static class EntranceColumn
{
    const float GateY = 2.3f;

    public static void Furnish(KroxyParkCell cell)
    {
        // Throws for any other kind of cell.
        var entrance = (KroxyParkCell_Entrance)cell;
        cell.Drive(0, length: 4.5f, width: 1);
        cell.Plant(kind: 3, 1.6f, 4.2f, scale: 0.7f);
        cell.Plant(kind: 2, -1.5f, 4.2f, scale: 0.7f);
        entrance._TicketBooth = TicketBoothHouse.Build(cell, -1.95f, 0.25f);
        entrance._DecorationGate = cell.Decoration("gate", "Gate", 0, GateY);
        entrance._Decorations =
        [
            entrance._DecorationGate,
            cell.Decoration("entrance", "DecorationFront", 2.25f, 0.38f),
            cell.Decoration("entrance", "DecorationBack", 2.15f, 1.3f),
        ];
        // Shares the array of decorations, so it has to come after that is assigned.
        entrance._SpecialOfferHandler = cell.Object.Add(new EntranceSpecialOfferHandler
        {
            _SpecialOffersContainer = ShopContent.AllOffers, _SelectableObjectsToAutoFill = entrance._Decorations,
        });
        entrance._TutorialSelectDecoration = Shared.Tutorials[KroxyTutorialSO.eTutorialID.RebuildPark];
        entrance._TutorialArrowOffset = new(0, 3.2f);
        HumanWalkways.Gate(entrance);

        // Clear of the professor, who stands beside the drive.
        cell._TobbelSlots[0].Object.At(2.55f, -0.55f);
        // The slot is moved, not made anew, so it keeps the name by which saves know it.
        cell._GiftSlots[0].Object.At(-0.9f, -0.7f);
        cell._HidingPlacesEasy = [];

        entrance._ParkFaderCircleScreenPos = Shared.CircleScreenPos;
        // Follows the gate: 2.3 + 1.4 puts the focus at a height of 3.7.
        entrance._ParkFaderCircleFocus = cell.Object.Add("CircleFocus").At(0, GateY + 1.4f).Transform;
    }
}
