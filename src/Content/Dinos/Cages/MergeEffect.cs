using static Kroxy.Content.Effects;
using static Kroxy.Content.Particles;
using static Kroxy.Content.Scenery;
using static Kroxy.Engine.ParticleShape;

namespace Kroxy.Content;

/// <summary>A merge, above the shade: the two are drawn into a light, a breath is held, and it bursts.</summary>
public static class MergeEffect
{
    /// <summary>With the bar's coming, as long as the sound that leads up to the burst.</summary>
    const float Seconds = 1.15f;

    static readonly Template Flash = new("FXMergingCompleted", top =>
    {
        top.Sorting = new(SortingLayers.Spotlight, 2);
        top.Add(new KroxySfxManagerPlayOnAwake { _SfxOnAwake = "sfx/dinos/merge" });
        var middle = Disc(0) with { Position = new(0, 0.7f) };
        Burst(top, Glow with { Size = 3, Life = 0.35f }, 2, middle).DestroyWhenDone = true;
        Burst(top.Add("Rays"), Rays with { Size = 1.3f, Life = 0.4f }, 1, middle);
        Burst(top.Add("Waves"), Wave with { Size = 4.2f }, 1, middle, [0, 0.12f]);
        Burst(top.Add("Stars"), Stars with { Speed = (6, 10) }, 22, middle);
        Stream(top.Add("Sparkles"), Sparkles, 20, Ring(1.3f) with { Position = middle.Position }, 0.8f);
    });

    public static readonly Template<KroxyParkMergingDinoFX> Template = new("FXMerging", top =>
    {
        top.Sorting = new(SortingLayers.Spotlight);
        top.Add(new KroxySfxManagerPlayOnAwake { _SfxOnAwake = "sfx/dinos/merge_start" });
        var stage = top.Add("Dance");
        var light = Light(stage.Add("Light").At(0, 0.7f));
        var effect = top.Add(new KroxyParkMergingDinoFX
        {
            _MergeTime = Seconds,
            _FXMergingCompletedTemplate = Flash,
            _Fx = Stream(light.Add("Whirl"), Sparkles with { Speed = -2.2f, Life = 0.55f }, 60, Ring(1.4f)),
        });
        var bar = Bar(effect, top.Add("Bar"));
        effect._OnRun.Add(stage.Add(new MergeDance { _Effect = effect, _Light = light.Transform, _Bar = bar.Transform }).Begin);
    });

    /// <summary>Rays behind the two, and a core that outshines them at last.</summary>
    static SceneObject Light(SceneObject light)
    {
        Put(light, "effects;rays", 0, 0, 0.6f).Add(new Spin { Period = 3 });
        Put(light, "effects;glow", 0, 0, 1.6f);
        var core = Cells.Layer(light, "Core", SortingLayers.Spotlight, order: 3);
        Put(core, "effects;glow", 0, 0, 0.6f);
        Put(core, "effects;sparkle", 0, 0, 1.2f).Add(new Spin { Period = -1.2f });
        return light;
    }

    static SceneObject Bar(KroxyParkMergingDinoFX effect, SceneObject bar)
    {
        bar.At(0, -0.4f).Scaled(0.008f);
        bar.AddThinBar("Frame", Hue.Yellow, out var fill);
        var (left, level) = (fill.Transform.Rect.Left, fill.Transform.LocalPosition.Y);
        fill.Transform.Pivot = new(0, 0.5f);   // so that it grows from its left end
        fill.Transform.LocalPosition = new(left, level);
        effect._BarRoot = fill.Transform;
        effect._ProgressBarInOut = bar.Add(new ObjectInOutGroup { _TimeInOut = 0.18f }).Grows(bar);
        return bar;
    }
}
