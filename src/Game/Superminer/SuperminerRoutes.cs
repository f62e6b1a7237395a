namespace Kroxy.Superminer;

/// <summary>The dialogs of the old mine and the big drill, and the events that open them.</summary>
public sealed class SuperminerRoutes : Component
{
    public static readonly Route Settings = new(nameof(DialogSuperminerSettings));

    protected override void OnCreated() => SuperminerDigManager.EventButtonSettingsPressed.Listen(this, Settings.Open);
}
