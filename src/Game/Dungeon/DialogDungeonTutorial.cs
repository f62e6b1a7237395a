namespace Kroxy.Dungeon;

/// <summary>How a mine is dug, in three pictures.</summary>
public sealed class DialogDungeonTutorial : TDialog
{
    public static QelEvent EventDialogClosed;

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        EventDialogClosed.FastInvoke();
    }
}
