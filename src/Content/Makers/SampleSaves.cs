namespace Kroxy.Content;

/// <summary>
/// Parks to look at and test with, each in the profile "sample-" and its name. A number after it makes it another player's.
/// </summary>
public static class SampleSaves
{
    const string ProfilePrefix = "sample-", OwnersName = "Robin";
    const int OwnersAge = 29;

    static readonly char[] Digits = [.. "0123456789"];

    /// <summary>Puts its sample into the open store, if the profile is named after one and has no save yet.</summary>
    public static void Seed(string profile)
    {
        if (!profile.StartsWith(ProfilePrefix, StringComparison.Ordinal) || Preferences.Has(LocalSave.SaveKey)) return;
        if (Named(profile[ProfilePrefix.Length..].TrimEnd(Digits)) is not { } park) return;
        park.Save._PlayerName = OwnersName;
        park.Store();
        Preferences.SetInt(ParentalControl.AgeKey, OwnersAge);
        RodoUI.AgreementSigned = true;
    }

    public static SamplePark? Named(string name) => name switch
    {
        "new" => New(),
        "grown" => Grown(),
        "party" => Party(),
        "huge" => Huge(),
        "festive" => LiveEventsContent.Festive(Grown()),
        "pupil" => TutorialsContent.Pupil(),
        "rookie" => ArenaLobby.Rookie(),
        "champion" => TournamentsContent.Champion(),
        _ => null,
    };

    /// <summary>The first morning: one cage, and two hatchlings in their box.</summary>
    public static SamplePark New()
    {
        var park = new SamplePark(xp: 0, Shared.Gameplay._StartMoney, Shared.Gameplay._StartBills);
        park.Boxed(eDinoID.Dino5, 1, 1);
        return park;
    }

    /// <summary>After a week: eight cages and a building site, with something to do in each.</summary>
    public static SamplePark Grown(int xp = 22)
    {
        var park = new SamplePark(xp, coins: 24_500, gems: 120) { Save = { _BankLevel = 4, _TicketBoothLevel = 3 } };
        park.Save._DressRoomUnlocked = true;

        var rexes = park.Cage(eDinoID.Dino2, 1, 1, 3, 5);
        rexes._GoldsNo = 1;
        park.Dress(rexes._Dinos[3], "hat_top_hat", "tie");

        // Five merges in a row lead from the two hatchlings to level 6.
        park.Cage(eDinoID.Dino5, 1, 1, 2, 3, 4, 5)._GoldsNo = 2;

        var horned = park.Cage(eDinoID.Dino1, 2, 2, 4);
        horned._Dinos[2]._ArenaRebornTime = Shared.Gameplay.GetDino(eDinoID.Dino1)!.GetHealingDate(level: 4);
        park.AddSpecial(horned);

        park.Cage(eDinoID.Dino9, 1, 1, 2, 4);
        park.Boxed(eDinoID.Dino7, 1, 1, 1);
        park.Cage(eDinoID.Dino4, 1, 2, 6)._GoldsNo = 1;
        park.Cage(eDinoID.Dino8, 1, 3, 3);
        park.Cage(eDinoID.Dino15, 2, 2, 5);
        park.BuildingSite(eDinoID.Dino3);

        // A fair match for the arena that it has reached; its strongest would win with their eyes shut.
        park.Save._ArenaSelectedPlayerDinosID =
            [new(-1, 0, false), new((int)eDinoID.Dino8, 2, false), new((int)eDinoID.Dino1, 1, false)];
        return Furnished(park);
    }

    /// <summary>The dance floor stands, and nobody has been there yet.</summary>
    static SamplePark Party()
    {
        var park = Grown(xp: Shared.Gameplay._RavePartyUnlockLevel);
        park.Save._TutorialCompleted.Remove(nameof(KroxyTutorialSO.eTutorialID.RaveParty));
        return park;
    }

    /// <summary>After months: 40 full cages with 300 dinosaurs.</summary>
    public static SamplePark Huge()
    {
        var park = new SamplePark(xp: 112, coins: 640_000, gems: 900) { Save = { _BankLevel = 9, _TicketBoothLevel = 8 } };
        park.Save._DressRoomUnlocked = true;
        foreach (var (index, kind) in Shared.Gameplay._Dinozaury.Take(40).Index())
        {
            var cage = park.Cage(kind._ID, 1, 1, 2, 3, 4, 5 + index % 2);
            cage._GoldsNo = index % 4;
            for (int special = 0; special <= index % 2; special++) park.AddSpecial(cage);
            if (index % 5 == 0) park.Dress(cage._Dinos[4], "hat_party", "glasses_sun");
        }
        return Furnished(park);
    }

    static SamplePark Furnished(SamplePark park)
    {
        foreach (var room in GameContent.Rooms) room.Furnish(park);
        return park;
    }
}
