namespace Kroxy.Content;

/// <summary>The mentor's lessons.</summary>
public sealed class TutorialsContent : RoomContent
{
    public override Component Routes => new TutorialsRoutes();
}
