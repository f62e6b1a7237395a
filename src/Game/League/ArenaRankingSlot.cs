namespace Kroxy.League;

/// <summary>A player's row on a board.</summary>
public sealed class ArenaRankingSlot : Component
{
    public static QelEvent<ArenaRankingSlot> EventSlotPressed;

    /// <summary>The entry that it shows.</summary>
    public HerokuLeaderboards.HerokuScore m_pHerokuScore = null!;
}
