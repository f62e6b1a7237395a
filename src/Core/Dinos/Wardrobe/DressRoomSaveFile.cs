using Slot = Kroxy.Dinos.DinosaurDecorationSO.EType;

namespace Kroxy.Dinos;

/// <summary>What lies in the player's wardrobe and what each dinosaur wears. The fields' names are the stored format.</summary>
public sealed class DressRoomSaveFile
{
    const int MostPieces = 9999;

    /// <summary>What one dinosaur wears.</summary>
    public sealed class DecorationData
    {
        /// <summary>Decoration ids by the number of their slot.</summary>
        public Dictionary<string, string> _Decorations = [];

        public int NumDecorations => _Decorations.Count;

        public void Set(Slot slot, string id) => _Decorations[Key(slot)] = id;
        public void Remove(Slot slot) => _Decorations.Remove(Key(slot));
        public string? Get(Slot slot) => _Decorations.GetValueOrDefault(Key(slot));
        public bool Contains(Slot slot) => _Decorations.ContainsKey(Key(slot));

        static string Key(Slot slot) => ((int)slot).ToString();
    }

    /// <summary>A decoration's id and its new count in stock.</summary>
    public static QelEvent<string, int> EventNumItemsChanged;

    /// <summary>Pieces owned and not worn. Below zero while a piece is tried on that is not paid for.</summary>
    public Dictionary<string, int> m_vAvailableDecorations = [];

    public List<string> m_vUnlockedDecorations = [];

    /// <summary>By the dinosaur's GUID.</summary>
    public Dictionary<string, DecorationData> m_vDinoDecorations = [];

    public int NumAvailableItems(string id) => m_vAvailableDecorations.GetValueOrDefault(id);
    public void IncDecorationItem(string? id) => ChangeStock(id, 1);
    public void DecDecorationItem(string? id) => ChangeStock(id, -1);

    public void UnlockDecoration(DinosaurDecorationSO decoration) => Unlock(decoration._ID);

    /// <summary>A gift from the support console: one piece, unlocked and stored at once.</summary>
    public void SupportDecorationGive(string id)
    {
        IncDecorationItem(id);
        Unlock(id);
        SaveGame.SaveDressRoom();
    }

    public bool IsDecorationUnlocked(DinosaurDecorationSO decoration) =>
        !string.IsNullOrEmpty(decoration._ID) && m_vUnlockedDecorations.Contains(decoration._ID);

    public void SetDecoration(string guid, DinosaurDecorationSO decoration) =>
        (Outfit(guid) ?? (m_vDinoDecorations[guid] = new())).Set(decoration._Type, decoration._ID);

    /// <summary>Empties the decoration's slot, whatever is in it.</summary>
    public void RemoveDecoration(string guid, DinosaurDecorationSO decoration) => Outfit(guid)?.Remove(decoration._Type);

    public void RemoveAllDinoDecorations(string guid) => m_vDinoDecorations.Remove(guid);

    /// <summary>Empty for a dinosaur that was never dressed, none for a free slot.</summary>
    public string? GetDecorationID(string? guid, Slot slot) => Outfit(guid) is { } outfit ? outfit.Get(slot) : "";

    public bool HasDecoration(string? guid, Slot slot) => Outfit(guid)?.Contains(slot) ?? false;
    public bool HasAnyDecoration(string? guid) => Outfit(guid) is { NumDecorations: > 0 };

    /// <summary>Puts the clothes of a dinosaur that leaves the park back in stock.</summary>
    public void ReleaseDinoItems(string? guid)
    {
        if (Outfit(guid) is not { } outfit) return;
        foreach (string id in outfit._Decorations.Values) IncDecorationItem(id);
        RemoveAllDinoDecorations(guid!);
    }

    /// <summary>
    /// Stored while a piece was being tried on, it has a debt for that, and the piece comes off; damaged, it may hold more than can
    /// be counted.
    /// </summary>
    public void RepairStock()
    {
        foreach (var (id, count) in m_vAvailableDecorations.ToList())
        {
            if (count >= 0) m_vAvailableDecorations[id] = Math.Min(count, MostPieces);
            else
            {
                m_vAvailableDecorations.Remove(id);
                foreach (var outfit in m_vDinoDecorations.Values.Where(it => it._Decorations.ContainsValue(id)).Take(-count))
                    outfit._Decorations.Remove(outfit._Decorations.First(worn => worn.Value == id).Key);
            }
        }
    }

    DecorationData? Outfit(string? guid) => string.IsNullOrEmpty(guid) ? null : m_vDinoDecorations.GetValueOrDefault(guid);

    void Unlock(string id)
    {
        if (!m_vUnlockedDecorations.Contains(id)) m_vUnlockedDecorations.Add(id);
    }

    void ChangeStock(string? id, int change)
    {
        if (string.IsNullOrEmpty(id)) return;
        int count = m_vAvailableDecorations[id] = NumAvailableItems(id) + change;
        EventNumItemsChanged.FastInvoke(id, count);
    }
}
