namespace Kroxy.Content;

/// <summary>Round signs that float over a thing in the park, to say that it wants a tap. Visitors do not see them.</summary>
static class ParkSigns
{
    /// <summary>The icon is the sign's child "Icon".</summary>
    public static SceneObject AddParkSign(this SceneObject parent, string name, Sprite face, Sprite icon, float size = 1)
    {
        var place = parent.Add(name).Add<OwnersSign>().Object;
        var sign = place.Add("Sign").Scaled(0.01f * size).Add(new Bob { Reach = new(0, 0.05f), Period = 1.6f }).Object;
        sign.AddPicture("Face", face);
        sign.AddIcon("Icon", icon, 68).At(0, 6);
        return place;
    }
}
