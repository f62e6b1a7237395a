/*
 * Adds a foot button that carries an IslandTicket, and gives the ticket both a price and a count
 * of pickaxes to show.
 */
namespace Kroxy.Content;

/// <summary>The button that leads onto an island, with what the way there costs.</summary>
static class IslandDoor
{
    public static IslandTicket AddIslandDoor(this SceneObject root, string name, Words label, Action pressed)
    {
        var button = root.AddFootButton(name, Hue.Orange, label, pressed, width: 560);
        button.Label.Fill(44, 16, 250, 32);
        var ticket = button.Object.Add(new IslandTicket { _Fee = MultidigContent.Fee });
        // Price and pickaxe plate are pinned to the same spot at the right end, so they cover each
        // other if both are shown.
        ticket._Price = button.Inside.AddPrice("Price", coinsWidth: 210).Pin(Anchor.Right, -34, 8).Dims(button);
        ticket._PickaxesRoot = button.Inside.AddPlate("Pickaxes", "island;pickaxe", out ticket._Pickaxes, width: 150)
            .Pin(Anchor.Right, -34, 8);
        return ticket;
    }
}
