namespace Kroxy.Content;

/// <summary>Each family has one skeleton; a species' bones share its parts out among themselves.</summary>
static class Skeletons
{
    public static void Finish(BoneSO bone, Row row)
    {
        bone._SpritePath = $"bones;skeleton_{Species.FamilyOf(bone._DinoID)}/{string.Join('+', PartsOf(row))}";
        (bone._ReconstructionTruckRotation, bone._ReconstructionRotation) = (0, -14);
    }

    static string[] PartsOf(Row row) => [.. row.Values.GetProperty("skeleton").EnumerateArray().Select(part => $"{part}")];
}
