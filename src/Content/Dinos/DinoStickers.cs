namespace Kroxy.Content;

/// <summary>Builds the place of a dinosaur on a stage or in a picture; code then shows one in it.</summary>
public static class DinoStickers
{
    public static DinoSticker AddDinoSticker(this SceneObject parent, string name = "Dino")
    {
        var place = parent.Add(name);
        return place.Add(new DinoSticker { _Gameplay = Shared.Gameplay, _Collider = place.Add<BoxCollider>() });
    }
}
