/*
 * Raises static events that KroxySfxManager answers, for button presses, selections and clip
 * addresses. PlayButtonPressed and PlayButtonSelected choose between the active and the disabled
 * sound by IsButtonActive; the other button methods name the sound outright. Addresses travel as
 * strings, and the manager resolves them.
 */
namespace Kroxy.UI;

/// <summary>Button sounds that follow the button's <see cref="ButtonStatus"/>, and sounds by address.</summary>
public sealed class PlayOnceSfxFromSfxManager : Component
{
    public static QelEvent<string> EventPlaySfx, EventPlaySfxDonDestroyOnLoad;
    public static QelEvent EventButtonActivePressed, EventButtonDisabledPressed;
    public static QelEvent EventButtonActiveSelected, EventButtonDisabledSelected;
    public static QelEvent EventButtonCloseDialogPressed;

    /// <summary>
    /// Read afresh at each call; an object without a ButtonStatus counts as active.
    /// </summary>
    bool IsButtonActive => Object.Get<ButtonStatus>()?.IsActive ?? true;

    public static void PlaySfx(string? address)
    {
        if (!string.IsNullOrEmpty(address)) EventPlaySfx.FastInvoke(address);
    }

    /// <summary>
    /// Sends the address and not the clip, which the manager then looks up; a null clip gives a
    /// null address and is dropped.
    /// </summary>
    public static void PlaySfx(AudioClip? clip) => PlaySfx(clip?.Address);

    public void PlayOnceFromSfxManager(string address) => EventPlaySfx.FastInvoke(address);
    public void PlayOnceFromSfxManagerDontDestroyOnLoad(string address) => EventPlaySfxDonDestroyOnLoad.FastInvoke(address);
    public void PlayButtonPressed() => (IsButtonActive ? EventButtonActivePressed : EventButtonDisabledPressed).FastInvoke();
    public void PlayButtonActivePressed() => EventButtonActivePressed.FastInvoke();
    public void PlayButtonDisablePressed() => EventButtonDisabledPressed.FastInvoke();
    public void PlayButtonSelected() => (IsButtonActive ? EventButtonActiveSelected : EventButtonDisabledSelected).FastInvoke();
    public void PlayButtonActiveSelected() => EventButtonActiveSelected.FastInvoke();
    public void PlayButtonDisableSelected() => EventButtonDisabledSelected.FastInvoke();
    public void PlayButtonCloseDialogPressed() => EventButtonCloseDialogPressed.FastInvoke();
}
