/*
 * Lets a sensible player dig in the mines, compares the bones collected with those in the chests,
 * and writes the yield per minute. The theory adds up two runs of Play, a thorough and a picky
 * one, and Play returns the bones of its run.
 */
using Kroxy.Tests.Keeper;
using Xunit.Abstractions;

namespace Kroxy.Tests.Superminer;

/// <summary>With KROXY_ROUNDS=200, what this writes can be held against the table of simulate.py.</summary>
public sealed class YieldTests(ITestOutputHelper output) : SuperminerTest
{
    /// <summary>
    /// Added to the measured time of a dig, so that the rates also cover the way between digs.
    /// </summary>
    const float SecondsOutAndIn = 3;
    const int MostDigsForABone = 20;

    [WorldTheory]
    [InlineData(Place.Superminer, "beach")]
    [InlineData(Place.Superminer, "snow")]
    [InlineData(Place.Superdrill, "volcano")]
    public void A_sensible_player_finds_bones_and_each_is_kept_once(Place mine, string selected)
    {
        EnterUnder(selected, mine);
        int found = Play(picky: false, leastBones: 1) + Play(picky: true, leastBones: 0);

        Assert.NotEqual(0, found);
        // The chests are summed over all kinds, so a bone that is lost or stored twice breaks the
        // equality.
        Assert.Equal(found, Stored._Chests.Values.Sum(chest => chest.GetAllBonesNo()));
    }

    int Play(bool picky, int leastBones)
    {
        int digs = 0, bones = 0, piles = 0;
        double seconds = 0;
        // Goes beyond Digs while bones are still missing, up to 20 digs. With Digs at 1 and
        // leastBones at 1, a first dig without a bone is followed by a second; the picky run asks
        // for none and stops after Digs.
        for (; digs < Digs || (bones < leastBones && digs < MostDigsForABone); digs++)
        {
            double start = Time.Game;
            Until(new SensiblePlayer(new(Host), Dig, picky).Play, seconds: 300, what: $"the end of dig {digs}");
            seconds += Time.Game - start + SecondsOutAndIn;
            bones += Dig._Finds.Bones.Count(bone => bone.IsCollected);
            piles += Dig._Finds.All.Count(find => find is HiddenPile { IsCollected: true });
            DialogManager.singleton.CloseDialogs();   // the summary, if the last bone took the last of the tools
            Dig.DigAgain();
            Until(() => !Dig.IsDungeonCompleted);
        }
        output.WriteLine($"{(picky ? "picky" : "thorough")}: {seconds / digs:F0} s a dig; "
            + $"{bones * 60 / seconds:F2} bones and {piles * 60 / seconds:F1} piles a minute");
        return bones;
    }
}
