/*
 * Follows the release of a top-level dinosaur in exchange for gems and a totem, both through the
 * cage dialog and by calling `ReleaseDinoForTotem`. `FullHouse` supplies a cage with one dinosaur
 * of each level from 1 to 6, and a test spoils one condition or none before `Enter`. A release
 * runs over several seconds with input held; the record changes late in it, so the tests look at
 * the state during the flight and again after the payout.
 */
[assembly: Kroxy.Tests.ChangingLabel("DialogCageStats/Confirmation/Message", "ID_RELEASE_QUESTION", "Pachycephalosaurus")]

namespace Kroxy.Tests.Dinos;

/// <summary>A dinosaur of the top level leaves for gems and a totem.</summary>
public sealed class ReleaseTests : CageTest
{
    /// <summary>
    /// Looked up on each access. A missing dialog passes through the cast as null, which the
    /// pattern in `OpenDialog` reads as not open yet.
    /// </summary>
    static DialogCageStats Dialog => (DialogCageStats)DialogManager.singleton[nameof(DialogCageStats)]!;

    [WorldTheory]
    [InlineData(0)]
    [InlineData(2)]
    public void The_plain_one_flies_off_and_leaves_its_hat_gems_and_a_totem(int totems)
    {
        var record = FullHouse(totems);
        // A special dinosaur of level 6 joins as the seventh; the plain one at index 5 has to be
        // the one that leaves.
        record.CreateSpecialDino(record._DinoID!)._Level = 6;
        Sample.Dress(record._Dinos[5], "hat_party");
        Enter();
        List<string> news = [];
        // Records both gem values at the moment of the event: 30 are already booked while the
        // counter still shows 5, so the reward is 25.
        KroxyParkCell_Cage.EventDinoReleased += _ => news.Add($"released {Shared.Gems.RealValue}/{Shared.Gems.CounterValue}");
        KroxyParkCell_Cage.EventNewTotemInCage += _ => news.Add($"totem {KroxyGameInput.IsActive}");

        AskToRelease();
        Tap("Confirmation/ButtonYes");
        Host.Run(3);
        Assert.False(KroxyGameInput.IsActive);
        Assert.Equal((7, totems), (Cage.SaveData._Dinos.Count, Cage.NumTotems));   // what a game that ends now would keep
        Until(() => Shared.Gems.CounterValue == 30);

        Assert.Equal(["released 30/5", "totem True"], news);
        // The total stays at 7 after the departure; it does not follow the number of dinosaurs
        // present.
        Assert.Equal((totems + 1, 7, 30), (StoredCage._GoldsNo, StoredCage._TotalDinosNo, Stored._BillsNo));
        Assert.True(Assert.Single(StoredCage._Dinos, dino => dino._Level == 6)._Special);
        Assert.Equal(1, Json.Read<DressRoomSaveFile>(SaveGame.GetDressData())!.NumAvailableItems("hat_party"));
        Assert.Equal(totems + 1, Cage.Object.GetInChildren<KroxyParkCellObject_CageTotems>()!.Totems.Count);
        // The perk needs the third totem, so it is active just in the case that began with two.
        Assert.Equal(totems == 2, Shared.Perks._HP.IsActive);
        Assert.Equal(SaveGame.File.CalcParkIncome(Shared.Gameplay), Shared.Likes.RealValue);
    }

    /// <summary>
    /// The second value names what the release button opens; null means that the button is not
    /// shown.
    /// </summary>
    [WorldTheory]
    [InlineData("three totems", null)]
    [InlineData("no legend", null)]
    [InlineData("not upgraded", null)]
    [InlineData("a level missing", "ReleaseInfo")]
    [InlineData("the legend away", "DialogMentor")]
    [InlineData("only a special legend at home", "DialogMentor")]
    [InlineData("second thoughts", "Confirmation")]
    public void Nobody_leaves_unless_all_is_ready(string twist, string? answer)
    {
        var record = FullHouse(totems: twist == "three totems" ? 3 : 0);
        if (twist == "no legend") record._Dinos[5]._Level = 5;
        if (twist == "not upgraded") record._CurrentLevel = 1;
        if (twist == "a level missing") record._Dinos[2]._Level = 1;
        if (twist == "only a special legend at home") record.CreateSpecialDino(record._DinoID!)._Level = 6;
        Enter();
        if (answer == "DialogMentor") Cage.DisableDino(Cage.SaveData._Dinos[5]);
        // Here the method is called past the dialog and has to refuse by itself, which shows in
        // input staying active.
        if (twist is "three totems" or "no legend" || answer == "DialogMentor") Cage.ReleaseDinoForTotem();
        Assert.True(KroxyGameInput.IsActive);

        OpenDialog();
        Assert.Equal(answer is not null, Find("ButtonRelease").IsActive);
        if (answer is null) return;
        Tap("ButtonRelease");
        Until(() => Scenes.Find(answer) is { IsActive: true }, 2);
        if (answer == "DialogMentor") return;

        // Escape closes the top panel alone: the cage dialog stays open and all six dinosaurs
        // remain.
        Input.Strike(Key.Escape);
        Host.Run(1);
        Assert.True(Dialog.IsActive && !Find(answer).IsActive && Cage.NumDinosActive == 6);
    }

    [WorldFact]
    public void A_cage_that_falls_asleep_finishes_its_release_once()
    {
        FullHouse(totems: 0);
        Enter();
        Cage.ReleaseDinoForTotem();
        // The second call comes while the first release is running and must not start another.
        Cage.ReleaseDinoForTotem();
        Host.Run(2.5f);

        Eye.MoveToParkCellNow(new(-3));
        Assert.True(KroxyGameInput.IsActive);
        Eye.MoveToParkCellNow(Cage.ParkPosition);
        // Long enough for a second payout to show: one totem, five dinosaurs and 5 + 25 gems are
        // the result of a single release.
        Host.Run(8);

        Assert.Equal((1, 5, 30), (StoredCage._GoldsNo, Cage.NumDinosActive, Shared.Gems.CounterValue));
    }

    SaveFile.cDinoCage FullHouse(int totems)
    {
        // Levels 1 to 6 sit at indices 0 to 5, which is why the tests reach the top one through
        // `_Dinos[5]`.
        var record = Sample.Cage(Raptor, 1, 2, 3, 4, 5, 6);
        record._GoldsNo = totems;
        return record;
    }

    void OpenDialog()
    {
        Host.Tap(Park.ParkToScreenPoint(Cage._InfoBoard.Transform.Position + Vector2.UnitY));
        Until(() => Dialog is { IsActive: true });
    }

    void AskToRelease()
    {
        OpenDialog();
        Tap("ButtonRelease");
        Host.Run(0.4f);
    }
}
