/*
 * Carries the chosen arena, the number of battles won and the battle events, without logic of its
 * own.
 */
namespace Kroxy.Arena;

/// <summary>Runs battles against the computer.</summary>
public sealed class ArenaManager : TSingleton<ArenaManager>
{
    public static QelEvent<ArenaManager> EventStartBattle, EventPlayerWon, EventPlayerLost;

    public ArenaBattleSettings SelectedBattleSettings { get; set; } = null!;
    public int PlayerNumBattlesWon { get; set; }
}
