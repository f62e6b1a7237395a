namespace Kroxy.UI;

/// <summary>Holds the place of a dialog that is made when it is wanted, and may dispose of it once it has hidden.</summary>
public sealed class DialogOnDemand : TemplateOnDemand
{
    public enum EActionOnHide { NONE, DESTROY_INSTANCE, DESTROY_INSTANCE_RELEASE }

    public EActionOnHide _ActionOnHide;
    public string _DialogName = "";

    public bool HasActionOnHide => _ActionOnHide != EActionOnHide.NONE;

    public void PerformActionOnHide()
    {
        if (HasActionOnHide) DestroyInstance();
        if (_ActionOnHide == EActionOnHide.DESTROY_INSTANCE_RELEASE) Release();
    }
}
