/*
 * Labels an achievement asset with one kind of progress, and holds nothing else.
 */
namespace Kroxy.Progression;

/// <summary>An achievement.</summary>
public sealed class AchievementSO : Asset
{
    public enum eType
    {
        none, FirstCombine, SpiecesNumber, Income, TrashNumber, DinoLevel, GamesNumber, Arena, ArenaLeague, GoldsStatuesNo, CommingSoon,
    }

    public eType _Type;
}
