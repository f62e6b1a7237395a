namespace Kroxy.Content;

/// <summary>Gives a picture of a mine the look of the stage's theme; of several looks, any one.</summary>
public sealed class MineThemed : Component
{
    public Action<Sprite> _Show = null!;

    /// <summary>The names of the pictures, less the theme that they begin with.</summary>
    public string[] _Looks = [];

    /// <summary>The parent does the listening, so that a hidden picture is dressed too.</summary>
    public static Image Picture(SceneObject parent, string name, string look)
    {
        var image = parent.AddPicture(name, $"mine;earth_{look}");
        parent.Add(new MineThemed { _Show = sprite => image.Sprite = sprite, _Looks = [look] });
        return image;
    }

    public static SceneObject Thing(SceneObject thing, Sorting sorting, params string[] looks)
    {
        var renderer = thing.Add<SpriteRenderer>();
        thing.Sorting = sorting;
        thing.Add(new MineThemed { _Show = sprite => renderer.Sprite = sprite, _Looks = looks });
        return thing;
    }

    protected override void OnCreated() =>
        MineDig.EventStageChosen.Listen(this, dig => _Show($"mine;{dig.Stage._Theme}_{Dice.Pick(_Looks)}"));
}
