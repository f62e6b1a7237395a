namespace Kroxy.Content;

/// <summary>A gift box that lets off the next of the park's effects at every tap.</summary>
public sealed class GallerySurprises : Component, IPointerClick
{
    const float LongestShow = 3;

    /// <summary>Where in the world they go off.</summary>
    public Vector2 _Stage;

    int m_nNext;

    public void OnPointerClick(Pointer pointer)
    {
        var effect = Effects.All[m_nNext++ % Effects.All.Count].Instantiate(Object.Parent, _Stage);
        effect.CallAfter(LongestShow, effect.Stop);
    }
}
