/*
 * Brings the visitors into the game: Register sets up looks, the policeman's dialog and the data
 * of zoo events, Furnish prepares a sample save, and AddToPark fills the park. AddToPark hangs the
 * human manager, the professor and the policeman on one Crowd object, while Santa belongs to his
 * cell.
 */
namespace Kroxy.Content;

/// <summary>The crowd, the park's characters and the zoo events.</summary>
public sealed class VisitorsContent : RoomContent
{
    public override Component Routes => new VisitorsRoutes();

    public override void Register()
    {
        HumanLooks.Register();
        PolicemanDialog.Register();
        Economy.Finish<ZooEventsSO>((zooEvent, row) =>
            (zooEvent._LikesNo, zooEvent._IconResourcePath) = (Shared.Likes, row.Note("picture")));
    }

    /// <summary>The professor has a task, the policeman a reward, and two famous guests know the way.</summary>
    public override void Furnish(SamplePark sample)
    {
        // A save without experience stays as it is, so the sample of a fresh start has no tasks or
        // known guests.
        if (sample.Save._XPNum == 0) return;
        sample.Save._MiniAchievementID = Economy.All<MiniAchievementSO>()[0]._ID;
        sample.Save._PoliceOfficerStatus = KroxyHumanPoliceman.STATUS_WAITING;
        foreach (var guest in Shared.Gameplay._VIPs._Items.Take(2)) sample.Save.DiscoverID(guest.ID);
    }

    public override void AddToPark(KroxyParkManager park)
    {
        // The street follows the order of the park's columns. Indexes 0, 2 and 3 are used below,
        // so there must be at least four.
        var street = park._CellsOnAwake.ConvertAll(column => column._Cell);
        // The first cell, where the professor has his post, gets no walkway here.
        foreach (var cell in street.Skip(1)) HumanWalkways.Street(cell);

        var crowd = park.Object.Add("Crowd");
        crowd.Add(Economy.Fill(new KroxyHumanManager
        {
            _ParkIsOpen = Shared.ParkOpen, _XPNo = Shared.XP,
            _HumanAdult = HumanKinds.Adult, _HumanAdultFamily = HumanKinds.Family, _HumanAdultSchoolTrip = HumanKinds.SchoolTrip,
            _StaffJanitor = HumanKinds.Janitor, _StaffMascot = HumanKinds.Mascot,
            _HumanVip = HumanKinds.Vip, _HumanInCage = HumanKinds.InCage, _DinoEscaped = HumanKinds.Runaway,
            _HidingDinoTemplateEasy = DinoHideouts.Easy, _HidingDinoTemplateHard = DinoHideouts.Hard,
            _TutorialConnectDinos = Shared.Tutorials[KroxyTutorialSO.eTutorialID.ConnectDinos],
            _TutorialFirstSpecialDino = Shared.Tutorials[KroxyTutorialSO.eTutorialID.FirstSpecialDino],
        }));
        ParkCharacters.Professor(crowd, street[0]);
        ParkCharacters.Policeman(crowd, street[2]);
        ParkCharacters.Santa(street[3], 1.9f, -0.8f);
    }
}
