namespace Kroxy.UI;

/// <summary>Makes one instance of a template below its own object when it is first asked for.</summary>
public class TemplateOnDemand : Component
{
    /// <summary>Where the template lies in <see cref="Resources"/>.</summary>
    public string _Path = "";

    Template? m_pTemplate;
    SceneObject? m_pTemplateInstance;

    public bool IsPathValid => _Path != "";
    public bool IsLoaded => m_pTemplate is not null;
    public bool HasInstance => m_pTemplateInstance is { IsAlive: true };
    public SceneObject? TemplateInstance => HasInstance ? m_pTemplateInstance : null;
    public string TemplateName => m_pTemplate?.Name ?? "";

    public static void DestroyInstance(Transform? holder) => holder?.Object.Get<TemplateOnDemand>()?.DestroyInstance();

    public void Load() => m_pTemplate ??= Resources.Load<Template>(_Path);

    /// <summary>The instance, named exactly like its template; none if the path holds no template.</summary>
    public SceneObject? CreateInstance()
    {
        Load();
        return m_pTemplateInstance = TemplateInstance ?? m_pTemplate?.Instantiate(Object, name: m_pTemplate.Name);
    }

    public void DestroyInstance() => Destroy(m_pTemplateInstance);
    public void Release() => m_pTemplate = null;

    public void DestroyInstanceAndRelease()
    {
        DestroyInstance();
        Release();
    }
}
