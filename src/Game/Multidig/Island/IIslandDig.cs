namespace Kroxy.Multidig;

/// <summary>
/// A dig on an island, as the island's view and page see it. Who decides on each blow and keeps the map may be the player's
/// own save or the server of the race.
/// </summary>
public interface IIslandDig
{
    const int PickaxesInSet = 10;

    /// <summary>The island's size and look; known before the view starts.</summary>
    MultiDigIslandSO Island { get; }

    /// <summary>What is known of the land so far. Whoever changes it calls <see cref="IslandView.Refresh"/>.</summary>
    IslandMap Map { get; }

    /// <summary>All of the map has arrived: its bones, what stands on it, and where it has been dug.</summary>
    bool IsMapKnown { get; }

    /// <summary>Whether clouds hang over the land until the player digs near.</summary>
    bool IsHazy { get; }

    /// <summary>The player's place among the diggers, 0 to 9, which gives their flag its colour.</summary>
    int Slot { get; }

    /// <summary>0 once nobody may dig any more.</summary>
    int SecondsLeft { get; }

    /// <summary>The bones that all diggers have won, and those that were buried.</summary>
    (int Found, int All) Bones { get; }

    /// <summary>What still lies in the ground for the player to pick up, now and on the next visit.</summary>
    int CoinsLeft { get; set; }

    /// <inheritdoc cref="CoinsLeft"/>
    int PiggysLeft { get; set; }

    /// <summary>What is left of the pickaxes that were paid for. The save keeps it, for whoever is thrown off the island.</summary>
    int PickaxesLeft { get; set; }

    /// <summary>
    /// Answers exactly once, at once or later, whether the cell gives way. By then the map knows of it, and a bone that the dig
    /// has won is <see cref="BuriedBone.EState.Won"/> and lies in its chest. The view takes the pickaxe, and saves.
    /// </summary>
    void TryDig(int cell, Action<bool> answer);

    /// <summary>Answers at once or later whether a bone is left in the ground, also if somebody has just dug elsewhere.</summary>
    void AskForBones(Action<bool> answer);
}
