namespace Kroxy.DigSite;

/// <summary>
/// Decides which bones a location gives next. Deal with <see cref="GetBones"/>, strike off what the player has really
/// received with <see cref="RemoveBone"/>, then <see cref="Cleanup"/>. What is not struck off is dealt again.
/// </summary>
public static class DigBonesDispenser
{
    /// <summary>One dealt bone.</summary>
    public sealed class cDispenserBone
    {
        public const int NotQueued = -1;

        public BoneSO _Bone = null!;

        /// <summary>Whose queue it is from: the location that was asked, or one of its extra decks.</summary>
        public LocationSO _Location = null!;

        /// <summary>The bone's place in the queue when it was dealt, and what stood there.</summary>
        public int _Index = NotQueued, _Entry;
        public Color _Color;
    }

    /// <summary>Fewer than asked for if a deck runs short.</summary>
    public static List<cDispenserBone> GetBones(LocationSO location, int bones_no)
    {
        LocationSO[] decks = [location, .. location._DodatkoweTalie];
        int[] shares = new int[decks.Length];
        for (int i = 0; i < bones_no; i++) shares[Dice.Range(0, decks.Length)]++;
        return [.. decks.SelectMany((deck, place) => shares[place] > 0 ? _GetBones(deck, shares[place]) : [])];
    }

    /// <summary>Appends a whole skeleton for each card of the location's deck.</summary>
    public static void Refill(LocationSO location, SaveFile.cLocationBoneQueue bone_queue)
    {
        foreach (var card in location._TalieKart)
        {
            int place = Array.FindIndex(location._Dinos, config => config._Dino._ID == card._ID);
            if (place < 0) continue;
            int first = location._Dinos.Take(place).Sum(config => config._Dino._AllBones.Length);
            bone_queue._Queue.AddRange(Enumerable.Range(first, card._AllBones.Length));
        }
    }

    /// <summary>The player has received the bone. Call it once for each.</summary>
    public static void RemoveBone(cDispenserBone bone)
    {
        if (bone._Index == cDispenserBone.NotQueued) return;
        var queue = QueueOf(bone._Location);

        // A prize drawn in the meantime has closed the queue's gaps, or has taken this very bone.
        bool inPlace = queue.IsBoneAvailable(bone._Index) && queue._Queue[bone._Index] == bone._Entry;
        int place = inPlace ? bone._Index : queue._Queue.IndexOf(bone._Entry);
        if (place >= 0) queue.RemoveBone(place);
    }

    /// <summary>Closes the gaps in the queues of a location and of its extra decks.</summary>
    public static void Cleanup(LocationSO? location)
    {
        if (location is null) return;
        foreach (var deck in location._DodatkoweTalie.Prepend(location)) QueueOf(deck).Clenup();
    }

    static List<cDispenserBone> _GetBones(LocationSO location, int bones_no)
    {
        var queue = QueueOf(location);
        List<BoneSO> bones = [.. location._Dinos.SelectMany(config => config._Dino._AllBones)];
        queue._Queue.RemoveAll(entry => entry < 0 || entry >= bones.Count);
        if (queue.Count() < bones_no) Refill(location, queue);

        List<int> candidates = [.. Enumerable.Range(0, queue.Count())];
        List<cDispenserBone> dealt = [];
        while (dealt.Count < bones_no && candidates.Count > 0)
        {
            // Every other bone is the oldest in the queue, so that skeletons get finished.
            int any = Dice.Range(0, candidates.Count);
            int place = candidates[Dice.Value > 0.5f ? 0 : any], entry = queue._Queue[place];
            candidates.Remove(place);
            dealt.Add(new()
            {
                _Bone = bones[entry], _Location = location, _Index = place, _Entry = entry, _Color = location._BonesColor,
            });
        }
        return dealt;
    }

    static SaveFile.cLocationBoneQueue QueueOf(LocationSO location) => SaveGame.File.GetLocationDinoQueue(location._ID);
}
