namespace Kroxy.Social;

/// <summary>
/// The places for gifts on cells that this park does not have yet. A friend may see them already: in the visited park, a home is
/// finished as soon as its time is up, and here when its owner comes by.
/// </summary>
static class PlacesToCome
{
    public static bool Have(string? place, KroxyParkManager park) => place is not null && Cells(park).Any(cell =>
        place.StartsWith(cell.Prefix) && PrototypeOf(cell.Template)._GiftSlots.OfType<KroxyParkCellObject_GiftSlot>()
            .Any(slot => place == cell.Prefix + slot._IDPostfix));

    /// <summary>A cage learns only from its record whose it is.</summary>
    static IEnumerable<(Template Template, string Prefix)> Cells(KroxyParkManager park) =>
    [
        .. park._Gameplay._Dinozaury.Select(species => (species._KroxyCageTemplate!, $"{species._ID}")),
        .. park._SpecialCagesSettings._Items.Select(settings => settings._CageSpecialTemplate)
            .Append(park._CellRaveParty).Append(park._EmptyCell).OfType<Template>()
            .Select(template => (template, PrototypeOf(template).GiftSlotPrefixID)),
    ];

    static KroxyParkCell PrototypeOf(Template template) => template.Prototype.Get<KroxyParkCell>()!;
}
