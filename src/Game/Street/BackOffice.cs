namespace Kroxy.Street;

/// <summary>A cell for the staff, in which nothing happens.</summary>
public sealed class KroxyParkCell_Office : KroxyParkCell;

/// <summary>A cell in which new buildings can be tried out.</summary>
public sealed class KroxyParkCell_Prototypes : KroxyParkCell;

/// <summary>A house of the staff: it gives way under the finger and stays silent.</summary>
public sealed class KroxyParkOfficeTreasury : KroxyParkCellObjectButton
{
    protected override void EvButtonPressed() { }
}

/// <inheritdoc cref="KroxyParkOfficeTreasury"/>
public sealed class KroxyParkBootCamp : KroxyParkCellObjectButton
{
    protected override void EvButtonPressed() { }
}
