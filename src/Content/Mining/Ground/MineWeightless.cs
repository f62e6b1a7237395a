namespace Kroxy.Content;

/// <summary>Tells at a glance that a thing will not fall: without gravity it bobs in a violet light.</summary>
public sealed class MineWeightless : Component
{
    public MineItem_Moving _Item = null!;

    protected override void OnStarted()
    {
        if (_Item.GravityActive) return;
        Object.Add(new Bob { Period = 2.6f, Reach = new(0, 0.1f) });
        Object.Add(new Sway { Degrees = 7, Period = 4.2f });
        var light = Object.Add("Light");
        light.Sorting = MineOrder.Water;
        var glow = light.Add(new SpriteRenderer { Sprite = "effects;glow", Centered = true, Color = Color.Rgb(0xb45cff) });
        light.Scaled(2.1f / glow.Bounds.Width).Add(new Pulse { Amount = 0.08f, Period = 2.6f });
    }
}
