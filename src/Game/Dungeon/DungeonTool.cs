/*
 * Shows one of three state objects to match State, and pops the tool into view or hides it. A
 * flash overrides the look for a while but leaves State alone, so the true look can be restored
 * from it.
 */
namespace Kroxy.Dungeon;

/// <summary>A place on the plank, and the tool that lies in it.</summary>
public class DungeonTool : Component
{
    public enum EState { ACTIVE, USED, DISABLED, HIDE }

    const float PopSeconds = 0.15f;

    public SceneObject _StateActive = null!, _StateUsed = null!, _StateDisabled = null!;
    public AudioSource _SfxShowed = null!;

    Routine? m_pFlash;

    public EState State
    {
        get;
        set => ShowLook(field = value);
    }

    public void Show()
    {
        // A tool in view is left as it is, so neither pop nor sound repeats; hide it first to
        // replay them.
        if (Object.IsActiveSelf) return;
        Object.SetActive(true);
        ShowLook(State);
        StartRoutine(AnimShowUpdate());
        if (State == EState.ACTIVE) _SfxShowed.Play();
    }

    public void Hide() => Object.SetActive(false);

    /// <summary>Looks disabled for as long as the pointer is down.</summary>
    public void ShowNoMoreTools()
    {
        if (Object.IsActive && m_pFlash is not { IsDone: false }) m_pFlash = StartRoutine(Flash());
    }

    /// <summary>
    /// HIDE matches none of the three, so nothing is drawn although the object stays active.
    /// </summary>
    void ShowLook(EState look)
    {
        _StateActive.SetActive(look == EState.ACTIVE);
        _StateUsed.SetActive(look == EState.USED);
        _StateDisabled.SetActive(look == EState.DISABLED);
    }

    IEnumerator<Wait> AnimShowUpdate()
    {
        yield return Easing.Over(PopSeconds, share => Transform.Scale = new(Easing.Elastic.EaseOut(share, 1)));
        Transform.Scale = Vector2.One;
    }

    IEnumerator<Wait> Flash()
    {
        ShowLook(EState.DISABLED);
        do yield return Wait.NextFrame;
        while (Input.Pointer.IsDown);
        // State is read only now, so a change made during the press shows correctly.
        ShowLook(State);
    }
}
