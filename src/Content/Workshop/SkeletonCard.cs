/*
 * Gives a skeleton preview its framed card, fader and limits, and hands the same preview back; the
 * caller still has to add it to an object.
 */
namespace Kroxy.Content;

/// <summary>The blueprint in a wooden frame on which a skeleton is shown in passing.</summary>
static class SkeletonCard
{
    const float Width = 560, Height = 450;

    public static T Fill<T>(T preview, SceneObject canvas) where T : SkeletonPreview
    {
        var place = canvas.Add("SkeletonCard");
        var card = place.AddFramedView("Card", Color.Rgb(0x25658f), out var view).Sized(Width, Height);
        preview._DinoThumbnailRoot = view.Add("Skeleton").At(Anchor.Bottom, 0, 26).Scaled(0.78f).Transform;
        preview._Fader = place.AddInOut(0.18f).Fades().Pops(card).StartsOut();
        preview._Offset = new(0, Height / 2 + 60);
        // Keeps half a card clear of the edges, so the corners start from (280, 225), with 100
        // more at the far end of y.
        preview._Room = Rect.Between(new Vector2(Width, Height) / 2, Screen.Size - new Vector2(Width / 2, Height / 2 + 100));
        return preview;
    }
}
