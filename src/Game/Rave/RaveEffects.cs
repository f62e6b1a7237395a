namespace Kroxy.Rave;

/// <summary>The effects that play over the floor or at one dancer, known by the names of their templates.</summary>
sealed class RaveEffects(SceneObject parent)
{
    readonly List<SceneObject> m_vActiveFx = [];

    public void Switch(Template[] off, Template[] on, bool oneOfEach)
    {
        foreach (var template in off) Deactivate(effect => effect.Name == template.Name);
        foreach (var template in on)
            if (!oneOfEach || !m_vActiveFx.Exists(effect => effect.Name == template.Name))
                m_vActiveFx.Add(template.Instantiate(parent, name: template.Name));
    }

    public void Clear() => Deactivate(_ => true);

    void Deactivate(Predicate<SceneObject> which)
    {
        foreach (var effect in m_vActiveFx.FindAll(which)) effect.Destroy();
        m_vActiveFx.RemoveAll(which);
    }
}
