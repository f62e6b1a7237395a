/*
 * Plays digs in five mines with random taps, drags and purchases, and checks after each dig that
 * it came to its end and that its collected bones are in the stored save. The test alternates
 * between Move, which makes one random action, and a short random stretch of game time, until the
 * summary dialog opens. It then presses the button for another dig and begins again.
 */
namespace Kroxy.Tests.Dungeon;

public sealed class DungeonRandomPlayTests : DungeonTest
{
    /// <summary>
    /// Serves both as the number of digs and as the vehicle's charges, so the two stay equal.
    /// </summary>
    static readonly int Digs = Rounds.Usually(2);

    [WorldTheory]
    [InlineData("mine_meadow", "radar_van")]
    [InlineData("mine_jungle", "dynamite_truck")]
    [InlineData("mine_desert", "radar_van")]
    [InlineData("mine_swamp", "dynamite_truck")]
    [InlineData("mine_snow", "dynamite_truck")]
    public void Every_dig_of_random_play_ends_and_its_bones_are_in_their_chests(string mine, string vehicle)
    {
        Enter(Digger(vehicle, charges: Digs), mine);
        // Starts from what the chests already hold, because the comparison below is with their
        // total, not with the gain of one dig.
        int bones = BonesIn(Live);
        for (int dig = 0; dig < Digs; dig++)
        {
            for (int moves = 0; !IsOpen(nameof(DialogMineSummary)); moves++)
            {
                // Turns a dig that never ends into a failure that tells the state of the grid.
                Assert.True(moves < 400, $"Dig {dig} does not end: still {Grid.IsStill}, digging {Grid.IsDigging}.");
                Move();
                Host.Run(Dice.Range(0f, 0.4f));
            }
            // Must be counted before the next dig is chosen, while Dig still has the finds of this
            // one.
            bones += Dig._Finds.Bones.Count(bone => bone.IsCollected);
            Assert.Equal(bones, BonesIn(Stored));
            Choose(nameof(DialogMineSummary), "ButtonDigAgain");
        }

        static int BonesIn(SaveFile save) => save._Chests.Values.Sum(chest => chest.GetAllBonesNo());
    }

    void Move()
    {
        var hard = Grid.Cells.Where(cell => cell.IsDestructable).ToList();
        var anywhere = Dice.Pick(Grid.Cells).Place;
        // With nothing left to play for, only the time that the caller lets pass brings the
        // summary.
        if (Dig.IsOverForGood) return;
        // Until all is still, a stick can go off and shut the offer.
        if (Dig.OffersRefill && Grid is { IsStill: true, IsDigging: false } && Dice.Chance(0.2f)) ChooseFromOffer("ButtonBuy");
        else if (Tools.Special is { CanBeCarried: true, HasUse: true } tool && Dice.Chance(0.1f))
        {
            // Three drags in ten may end on a cell that the tool refuses, so refusals are played
            // too.
            var target = Dice.Chance(0.3f) ? anywhere : Dice.Pick([.. Grid.Cells.Where(cell => tool.Accepts(cell.Place))]).Place;
            Host.Drag(Screen.PointOf(tool.Object), Grid.ScreenPointOf(target), 0.7f);
        }
        else if (Dig._Finds.All.FirstOrDefault(find => find.CanBeCollected) is { } free && Dice.Chance(0.5f))
            Host.Tap(Grid.ScreenPointOf(Dice.Pick(free.Cells)));
        else Host.Tap(Grid.ScreenPointOf(hard.Count > 0 && Dice.Chance(0.7f) ? Dice.Pick(hard).Place : anywhere));
    }
}
