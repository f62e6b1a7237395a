namespace Kroxy.DigSite;

/// <summary>One pickaxe on the plank. A spent one leaves its shadow.</summary>
public sealed class KroxyDigSitePickaxe : Component
{
    public ObjectInOutGroup _InOutRoot = null!, _InOutIcon = null!;
    public AudioClip _SfxShow = null!;

    /// <summary>The player still has it.</summary>
    public bool IsActive
    {
        get;
        set => _InOutIcon.StartTransition(field = value);
    } = true;

    public void Show()
    {
        _InOutRoot.StartTransitionIn();
        KroxySfxManager.PlayOnceSfx(_SfxShow);
    }

    public void HideNow() => _InOutRoot.SetStateOut();
}
