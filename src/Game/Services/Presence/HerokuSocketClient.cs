/*
 * Announces socket state through a static delegate, so each listener must unsubscribe itself.
 */
namespace Kroxy.Services;

/// <summary>The presence channel.</summary>
public sealed class HerokuSocketClient : Component
{
    public static Action<bool>? EventSocketStateChanged;
}
