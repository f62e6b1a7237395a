namespace Kroxy.Content;

/// <summary>Column -1: the garage, its car and the crates of bones.</summary>
static class GarageColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        WorkshopDepot.Build((KroxyParkCell_Reconstruction)cell);
        GarageYard.Build(cell);
    }
}
