namespace Kroxy.Content;

/// <summary>Keeps a window as high as a column in it needs, for dialogs whose rows come and go.</summary>
public sealed class FitToPage : Component
{
    public Transform _Page = null!;

    /// <summary>The pixels above and below the column, together.</summary>
    public float _Margins;

    protected override void Arrange()
    {
        _Page.Object.Get<IArranger>()?.ArrangeNow();
        Transform.Size = Transform.Size with { Y = _Page.Size.Y + _Margins };
    }
}
