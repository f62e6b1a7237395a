namespace Kroxy.PhotoBooth;

/// <summary>Takes the photo: the picture with the park's sign on it, as a PNG file in a folder of its own.</summary>
public sealed class PhotoBoothCamera : Component
{
    public static QelEvent EventScreenshotStart;

    /// <summary>The photo, or none if its file could not be written; and the file's path.</summary>
    public static QelEvent<Sprite?, string> EventScreenshotEnd;

    public PhotoBoothManager _Manager = null!;
    public SceneObject _WaterMark = null!;

    public static string Folder => Path.Combine(UserFolder.Root, "Photos");

    public void EvButtonSharePressed()
    {
        QelAnalytics.Custom("Photobooth.Share");
        EventScreenshotStart.FastInvoke();
        bool viewfinder = _Manager._SceneDecorationsRoot.IsActiveSelf;
        _Manager._SceneDecorationsRoot.SetActive(false);
        _WaterMark.SetActive(true);
        string file = FreeFile();
        var photo = SaveTexture(file);
        _WaterMark.SetActive(false);
        _Manager._SceneDecorationsRoot.SetActive(viewfinder);
        EventScreenshotEnd.FastInvoke(photo, file);
    }

    /// <summary>The file is the player's only copy, so no photo replaces another.</summary>
    static string FreeFile() =>
        Enumerable.InfiniteSequence(0, 1).Select(index => Path.Combine(Folder, $"Photobooth{index}.png")).First(IsFree);

    static bool IsFree(string file) => !File.Exists(file);

    Sprite? SaveTexture(string file)
    {
        var frame = _Manager.Frame.Transformed(Camera.Main!.Matrix);
        try { return Snapshot.SaveWorld(file, new(Vector2.Round(frame.Min), Vector2.Round(frame.Size))); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"PhotoBoothCamera -> {failure.Message}");
            return null;
        }
    }
}
