/*
 * Marks its dialog as framed, then each tick steps the group's opacity by what the manager's stack
 * holds above that dialog.
 */
namespace Kroxy.UI;

/// <summary>One frame shows at a time: this one fades away while a dialog with another lies over it.</summary>
public sealed class DialogFrame : Component
{
    const float FadeSeconds = 0.15f;

    public TDialog _Dialog = null!;
    public Group _Group = null!;

    bool IsCovered
    {
        get
        {
            var dialogs = DialogManager.singleton.OpenedDialogs;
            bool framedAbove = false;
            for (int i = dialogs.Count - 1; i >= 0; i--)
            {
                if (dialogs[i] == _Dialog) return framedAbove;
                // A hiding dialog doesn't count, so this frame returns while the upper one leaves.
                framedAbove |= dialogs[i] is { HasFrame: true, Visible: true, IsHiding: false };
            }
            return false;
        }
    }

    protected override void OnCreated() => _Dialog.HasFrame = true;
    /// <summary>
    /// A hide in mid-fade would otherwise leave the next show starting half transparent.
    /// </summary>
    protected override void OnHidden() => _Group.Alpha = 1;

    protected override void Tick()
    {
        if (DialogManager.IsSingletonCreated)
            _Group.Alpha = Maths.Clamp01(_Group.Alpha + (IsCovered ? -1 : 1) * Time.UnscaledDelta / FadeSeconds);
    }
}
