namespace Kroxy.Street;

/// <summary>Spare: the game has no such place. A cell for the staff, in which nothing happens.</summary>
public sealed class KroxyParkCell_Office : KroxyParkCell;

/// <summary>Spare: the game uses the makers' gallery. A cell in which new buildings can be tried out.</summary>
public sealed class KroxyParkCell_Prototypes : KroxyParkCell;

/// <summary>
/// Spare: the game uses <see cref="KroxyParkCellObject_Bank"/>. A house of the staff: it gives way under the finger and
/// stays silent.
/// </summary>
public sealed class KroxyParkOfficeTreasury : KroxyParkCellObjectButton
{
    protected override void EvButtonPressed() { }
}

/// <summary>Spare: the game uses the training camp. As silent as the <see cref="KroxyParkOfficeTreasury"/>.</summary>
public sealed class KroxyParkBootCamp : KroxyParkCellObjectButton
{
    protected override void EvButtonPressed() { }
}
