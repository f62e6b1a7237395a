namespace Kroxy.Arena;

/// <summary>The choice of an arena.</summary>
public sealed class DialogSelectBattleArena : TDialog
{
    public static QelEvent EventButtonGoToBattleArenaPressed;
}
