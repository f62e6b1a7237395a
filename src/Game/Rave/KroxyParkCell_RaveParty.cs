namespace Kroxy.Rave;

/// <summary>The park's dance floor.</summary>
public sealed class KroxyParkCell_RaveParty : KroxyParkCell_CageSpecial
{
    public static QelEvent<KroxyParkCell_RaveParty> EventStartParty;

    /// <summary>True if the party ran to its end.</summary>
    public static QelEvent<KroxyParkCell_RaveParty, bool> EventStopParty;

    public float BMPCellScale = 1;

    public int NumDinosInSlots => 0;

    /// <summary>Beats a second.</summary>
    public float CalcCellAnimationSpeed() => 1 / BMPCellScale;
}
