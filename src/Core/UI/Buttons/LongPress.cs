namespace Kroxy.UI;

/// <summary>A press that stays on its object for a while. It takes the place of the click.</summary>
public sealed class LongPress : Component, IPointerDown, IPointerUp
{
    const float Seconds = 0.8f;

    public CallList _Held = new();

    Routine? m_pWaiting;

    public void OnPointerDown(Pointer pointer) => m_pWaiting = StartRoutine(Hold(pointer));
    public void OnPointerUp(Pointer pointer) => m_pWaiting?.Stop();

    IEnumerator<Wait> Hold(Pointer pointer)
    {
        yield return Wait.UnscaledSeconds(Seconds);
        if (pointer.HasMoved) yield break;
        Input.LetGo();
        _Held.Invoke();
    }
}
