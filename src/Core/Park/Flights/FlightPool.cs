namespace Kroxy.Park;

/// <summary>Keeps the sprites that have landed for the next burst, each with the others of its template.</summary>
sealed class FlightPool(SceneObject home)
{
    readonly Dictionary<Template, Stack<KroxyCollectedResource>> m_vResting = [];

    /// <summary>An active sprite that looks as its template does.</summary>
    public KroxyCollectedResource Take(Template<KroxyCollectedResource> template)
    {
        if (!m_vResting.TryGetValue(template, out var resting)) m_vResting[template] = resting = [];
        if (!resting.TryPop(out var sprite)) sprite = template.Instantiate(home);
        var look = template.Component._Sprite;
        (sprite._Sprite.Sprite, sprite._Sprite.Color) = (look.Sprite, look.Color);
        sprite.Pool = resting;
        sprite.Object.SetActive(true);
        return sprite;
    }
}
