namespace Kroxy.Arena;

/// <summary>
/// Who can fight, and who stands on which place of the player's row. The save remembers a place by kind, not by animal.
/// Place 0 is the front line, and stays empty.
/// </summary>
public sealed class TeamBook(GameplaySO gameplay, TrainingCampManagerSharedData training)
{
    const int Nobody = -1;

    /// <summary>Strongest first, with those who are healing or training.</summary>
    public List<ArenaManagerDinoData> All { get; } = [];

    public List<ArenaManagerDinoData?> Team { get; } = [];

    public bool HasAnyFit => All.Exists(IsFit);

    static List<SaveFile.ArenaDinoData> Saved => SaveGame.File._ArenaSelectedPlayerDinosID;

    /// <summary>A place for which nobody of its kind is fit stays empty this time, and in the save as it is.</summary>
    public void Read(int places)
    {
        All.Clear();
        All.AddRange(ArenaManagerDinoData.InCages(gameplay).OrderByDescending(dino => dino.GetBattleValue()));
        while (Saved.Count < places) Saved.Add(new(Nobody, 0, false));

        Team.Clear();
        Team.Add(null);
        foreach (var entry in Saved[1..places])
            Team.Add(All.Find(dino => IsOfKind(dino, entry) && IsFit(dino) && !Team.Contains(dino)));
    }

    public void Put(int place, ArenaManagerDinoData? dino)
    {
        Team[place] = dino;
        if (dino is null) Forget(place);
        else Saved[place].Set((int)dino._DinoSO._ID, dino._Level, dino.IsSpecial);
    }

    /// <summary>Empties a place for the next battle.</summary>
    public static void Forget(int place) => Saved[place].Set(Nobody, 0, false);

    bool IsFit(ArenaManagerDinoData dino) => dino._PauseTime <= 0 && dino._SaveFileDino != training.TrainingDinoSaveData;

    static bool IsOfKind(ArenaManagerDinoData dino, SaveFile.ArenaDinoData entry) =>
        (int)dino._DinoSO._ID == entry._DinoID && dino._Level == entry._Level && dino.IsSpecial == entry._IsSpecial;
}
