/*
 * Forwards calls made on a component, or through two static methods, to static events that
 * KroxySfxManager listens to. It holds no state of its own and plays nothing itself, so a call
 * makes no sound while no manager is listening.
 */
namespace Kroxy.UI;

/// <summary>The sounds that content wires to buttons.</summary>
public sealed class KroxySfxManagerController : Component
{
    public static QelEvent<AudioClip?> EventPlaySfx;
    public static QelEvent EventPlayButtonActivePressed;
    public static QelEvent EventPlayButtonDisabledPressed;
    public static QelEvent EventPlayMenuSelectActivePressed;
    public static QelEvent EventPlayMenuSelectDisabledPressed;
    public static QelEvent EventPlayButtonCloseDialogPressed;

    public static void FireEventPlayButtonActivePressed() => EventPlayButtonActivePressed.FastInvoke();
    public static void FireEventPlayButtonDisabledPressed() => EventPlayButtonDisabledPressed.FastInvoke();

    /// <summary>
    /// Passes null on unfiltered; KroxySfxManager ignores it on arrival. Overrides apply here too,
    /// as the manager handles this like its own PlayOnceSfx.
    /// </summary>
    public void PlayOnceFromSfxManager(AudioClip? clip) => EventPlaySfx.FastInvoke(clip);
    public void PlayDefaultButtonActivePressed() => EventPlayButtonActivePressed.FastInvoke();
    public void PlayDefaultButtonDisablePressed() => EventPlayButtonDisabledPressed.FastInvoke();
    public void PlayDefaultMenuSelectActivePressed() => EventPlayMenuSelectActivePressed.FastInvoke();
    public void PlayDefaultMenuSelectDisablePressed() => EventPlayMenuSelectDisabledPressed.FastInvoke();
    public void PlayDefaultButtonCloseDialogPressed() => EventPlayButtonCloseDialogPressed.FastInvoke();
}
