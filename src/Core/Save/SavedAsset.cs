namespace Kroxy.Save;

/// <summary>A shared list of a feature that the player's own save keeps.</summary>
public abstract class SavedAsset : Asset
{
    /// <summary>Takes everything from the live save, and keeps nothing of the save before it.</summary>
    public abstract void Init();
}
