/*
 * Listens on the camera's behalf, so that dialogs stop it from being moved and the first fade to
 * the park starts a zoom. RegisterStaticEvents has to run once before any of this works.
 */
namespace Kroxy.Park;

/// <summary>What the rest of the game wants of the park's camera.</summary>
sealed class CameraErrands(KroxyCameraPark camera)
{
    public void RegisterStaticEvents()
    {
        DialogManager.EventDialogStartShowing.Listen(camera, (_, _) => camera.Interactable = false);
        DialogManager.EventDialogEndHiding.Listen(camera, EvDialogEndHiding);
        KroxyParkFader.EventFadeOutToParkFirstTimeStart.Listen(camera, _ => camera.StartRoutine(ZoomIn()));
    }

    void EvDialogEndHiding(DialogManager dialogs, TDialog dialog)
    {
        // Closing one of several stacked dialogs must not free the camera; the last one does.
        if (dialogs.NumOpenedDialogs == 0 && camera.IsShown) camera.Interactable = true;
    }

    IEnumerator<Wait> ZoomIn()
    {
        var eye = camera._Camera;
        float size = eye.HalfHeight, extra = camera._ZoomOutExtraOrthographicSize;
        try
        {
            // Counts down from the full extra size: with 2 extra at speed 1 the zoom starts at
            // size + 2 and takes two seconds.
            for (float left = extra; left > 0; left -= camera._ZoomOutSpeed * Time.Delta)
            {
                eye.HalfHeight = size + extra * Maths.SmoothStep(left / extra);
                yield return Wait.NextFrame;
            }
        }
        finally { eye.HalfHeight = size; }
    }
}
