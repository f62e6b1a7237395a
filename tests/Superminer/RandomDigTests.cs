/*
 * Plays digs in both kinds of mine with random moves and checks that they come to an end. The
 * theory enters a mine under a chosen site, then lets Until poll Stumble, which makes the moves
 * and reports completion. Between digs the avatar must stand exactly on its cell.
 */
namespace Kroxy.Tests.Superminer;

public sealed class RandomDigTests : SuperminerTest
{
    [WorldTheory]
    [InlineData(Place.Superminer, "portal")]
    [InlineData(Place.Superminer, "snow")]
    [InlineData(Place.Superdrill, "volcano")]
    public void Digs_of_random_moves_all_end(Place mine, string selected)
    {
        EnterUnder(selected, mine);
        Host.Run(4);
        var mentor = DialogManager.singleton.OpenedDialogs.OfType<DialogMentor>().SingleOrDefault();
        Assert.Equal(!Grid.Rules.GravityActive, mentor is not null);   // nothing falls here, and she says so once
        mentor?.HideDialog();
        for (int dig = 0; dig < Digs; dig++)
        {
            Until(Stumble, seconds: 600, what: $"the end of dig {dig}");
            Assert.Equal(Grid.CalcCellPosition(Player.Place), Player.Transform.Position);
            Dig.DigAgain();
            // Without this wait the next Until could end at once on the completion of the dig
            // before.
            Until(() => !Dig.IsDungeonCompleted);
        }
    }

    bool Stumble()
    {
        // Moves are tried on every eighth frame at most; the other polls just read the state.
        if (Time.Frame % 8 == 0 && Player.CanPlay)
        {
            // A stick or a container in the way takes a tap of its own.
            var side = Dice.Pick(MineGrid.Sides);
            Grid[Player.Place + side]?.Items.OfType<IPointerDown>().FirstOrDefault()?.OnPointerDown(Input.Pointer);
            Player.Move(side);
        }
        return Dig.IsDungeonCompleted;
    }
}
