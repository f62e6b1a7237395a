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

    /// <summary>For another battle right away: whoever cannot fight again is replaced by the fit one who is most like them.</summary>
    public void ReadAgain()
    {
        var former = Team.ToArray();
        Read(former.Length);
        foreach (var (place, gone) in former.Index())
        {
            if (gone is null || Team[place] is not null) continue;
            var next = All.Where(dino => IsFit(dino) && !Team.Contains(dino))
                .MinBy(dino => MathF.Abs(dino.GetBattleValue() - gone.GetBattleValue()));
            if (next is not null) Seat(place, next);
        }
    }

    /// <summary>Empties all places. The save keeps the team for another time.</summary>
    public void DismissTeam()
    {
        for (int place = 0; place < Team.Count; place++) Team[place] = null;
    }

    /// <summary>Puts a dinosaur on a place of the side's row, and takes it off the one that it had.</summary>
    public void Choose(int place, ArenaManagerDinoData dino, BattleSide side)
    {
        if (Team.IndexOf(dino) is >= 0 and var former && former != place) Put(former, null, side);
        Put(place, dino, side);
    }

    /// <summary>Empties a place for the next battle.</summary>
    public static void Forget(int place) => Saved[place].Set(Nobody, 0, false);

    void Put(int place, ArenaManagerDinoData? dino, BattleSide side)
    {
        Seat(place, dino);
        side.SwitchDino(place, dino);
    }

    void Seat(int place, ArenaManagerDinoData? dino)
    {
        Team[place] = dino;
        if (dino is null) Forget(place);
        else Saved[place].Set((int)dino._DinoSO._ID, dino._Level, dino.IsSpecial);
    }

    bool IsFit(ArenaManagerDinoData dino) => dino._PauseTime <= 0 && dino._SaveFileDino != training.TrainingDinoSaveData;

    static bool IsOfKind(ArenaManagerDinoData dino, SaveFile.ArenaDinoData entry) =>
        (int)dino._DinoSO._ID == entry._DinoID && dino._Level == entry._Level && dino.IsSpecial == entry._IsSpecial;
}
