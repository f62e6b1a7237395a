namespace Kroxy.PhotoBooth;

/// <summary>The dialogs of the photo booth, and the events that open them.</summary>
public sealed class PhotoBoothRoutes : Component
{
    public static readonly Route PhotoBoothErase = new("DialogPhotoBoothErase");
    public static readonly Route PhotoBoothShare = new("DialogPhotoBoothShare");
}
