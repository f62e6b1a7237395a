namespace Kroxy.Park;

/// <summary>A cell between the cages that is no cage: a food booth or the rave party.</summary>
public class KroxyParkCell_CageSpecial : KroxyParkCell;
