using System.Diagnostics.CodeAnalysis;

namespace Kroxy.Save;

/// <summary>
/// What a friend's backup must be like before a park is built from it: the friend's game may be damaged, or made to send
/// anything.
/// </summary>
static class FriendSaveCheck
{
    /// <summary>Many times the save of the largest park.</summary>
    const int LargestSave = 4 << 20;

    const int LongestName = 64, MostDinosInCage = 100, MostEntries = 5000;

    /// <summary>Empty for a text that is damaged, or that unpacks to more than any park needs.</summary>
    public static string Unpack(string? packed, string? checkValue) =>
        CloudText.Unpack(CloudText.Checked(packed, checkValue), LargestSave);

    public static bool IsSound([NotNullWhen(true)] SaveFile? save) =>
        save is not null && save.HasBegun() && save.isTutorialCompleted(KroxyTutorialSO.eTutorialID.Intro)
        && (save._PlayerName ?? "").Length <= LongestName
        && save._Cages.All(entry => IsSound(entry.Key, entry.Value))
        && new[] { save._DiscoveredIDs.Count, save._Trashe.Count, save._RocksPressed.Count, save._Chests.Count }
            .All(count => count <= MostEntries);

    static bool IsSound(string id, SaveFile.cDinoCage? cage) =>
        SaveGame.singleton._Gameplay.GetDino(id) is { } species && cage?._Dinos is { Count: <= MostDinosInCage }
        && cage._Dinos.TrueForAll(dino => dino is not null && dino._Level >= 1 && dino._Level <= species.NumLevels)
        && cage._Poos.Count <= MostDinosInCage && cage._EpicPoos.Count <= MostDinosInCage;
}
