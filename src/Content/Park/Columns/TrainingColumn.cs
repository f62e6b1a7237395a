namespace Kroxy.Content;

/// <summary>Column -3: the training camp, and the way to friends.</summary>
static class TrainingColumn
{
    public static void Furnish(KroxyParkCell cell)
    {
        TrainingContent.House(cell, new(0, 2.1f));
        SocialContent.Signpost(cell, new(-1.6f, 0.5f));
        SocialContent.GiftBox(cell, new(-0.3f, 0.3f));
        cell.Thing("path;flowerbed", 1.6f, 0.45f);
        cell.Thing("path;lamp", 2.6f, -0.25f, scale: 0.9f);
    }
}
