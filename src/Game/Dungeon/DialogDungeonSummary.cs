namespace Kroxy.Dungeon;

/// <summary>What a trip into the mine has brought.</summary>
public sealed class DialogDungeonSummary : TDialog
{
    public static QelEvent EventBtnBackToSaurvalePressed;
}
