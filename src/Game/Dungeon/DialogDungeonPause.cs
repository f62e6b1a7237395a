namespace Kroxy.Dungeon;

/// <summary>A rest in the mine.</summary>
public sealed class DialogDungeonPause : TDialog
{
    public static QelEvent EventBtnBackToSaurvalePressed;
}
