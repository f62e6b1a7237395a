namespace Kroxy.Engine;

/// <summary>One level for many sources, such as all effects or all music.</summary>
/// <param name="parameter">The name by which the level is known, such as "SfxVolume".</param>
public sealed class MixerGroup(string parameter) : IShared
{
    public const float Silent = -80, Full = 0;

    public string Parameter => parameter;

    public float Decibels { get; set; } = Full;

    /// <summary>The level as a factor.</summary>
    public float Gain => Decibels <= Silent ? 0 : MathF.Pow(10, Decibels / 20);
}
