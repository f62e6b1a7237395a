namespace Kroxy.Park;

using EType = KroxyCollectedResource.EType;

/// <summary>
/// Shows a gain as a burst of sprites that fly to their counter, and bring that along. Most gains get here by
/// <see cref="CurrencyVariable.Give"/>. Points are screen pixels.
/// </summary>
public sealed class KroxyCurrencyEmitter : Component
{
    const float EffectSeconds = 2;

    /// <summary>The sorting layer that the sprites of a burst get.</summary>
    public sealed record DrawModeSettings(int _Layer);

    /// <summary>How one kind of currency is shown, and how much of it is in the air.</summary>
    public sealed class CurrencyData
    {
        /// <summary>Where its icon is in the top panel.</summary>
        public Vector3Variable _ScreenPosition = null!;

        public Template<KroxyCollectedResource> _Template = null!;
        public EType _ResourceType;

        /// <summary>Without one, every unit is a sprite.</summary>
        public MaxInstancesValueSO? _MaxNumInstances;

        public int _NumMovingInstances, _NumMovingInstancesValue;

        public int GetNumInstances(int value) => _MaxNumInstances?.GetNumInstances(value) ?? value;
    }

    public static QelEvent<EType, int, Vector2> EventEmitCurrencyFrontUI, EventEmitCurrencyBackUI;
    public static QelEvent<EType, Sprite, int, Vector2> EventEmitCurrencyFrontUISprite, EventEmitCurrencyBackUISprite;
    public static QelEvent<EType, Template<KroxyCollectedResource>, int, Vector2> EventEmitCurrencyFrontUITemplate;
    public static QelEvent<Template, Vector2, float> EventKroxyDigSiteEmitFXBackUI;

    /// <summary>The first sprite of a kind has taken off, or the last one has landed.</summary>
    public static QelEvent<KroxyCurrencyEmitter, EType> EventResourcesStartsMoving, EventResourcesEndMoving;

    public DrawModeSettings _DrawModeFrontUI = null!, _DrawModeBackUI = null!;
    public CurrencyData[] _CurrencyData = [];

    readonly Dictionary<EType, CurrencyData> m_vResourceTypes = [];
    FlightPool m_pPool = null!;

    /// <summary>A burst in front of the dialogs.</summary>
    public static void EmitCurrencyFrontUI(EType type, int value, Vector2 screenPosition) =>
        EventEmitCurrencyFrontUI.FastInvoke(type, value, screenPosition);

    public static void EmitCurrencyFrontUI(EType type, Sprite sprite, int value, Vector2 screenPosition) =>
        EventEmitCurrencyFrontUISprite.FastInvoke(type, sprite, value, screenPosition);

    public static void EmitCurrencyFrontUI(EType type, Template<KroxyCollectedResource> template, int value, Vector2 from) =>
        EventEmitCurrencyFrontUITemplate.FastInvoke(type, template, value, from);

    /// <summary>A burst behind the dialogs.</summary>
    public static void EmitCurrencyBackUI(EType type, int value, Vector2 screenPosition) =>
        EventEmitCurrencyBackUI.FastInvoke(type, value, screenPosition);

    public static void EmitCurrencyBackUI(EType type, Sprite sprite, int value, Vector2 screenPosition) =>
        EventEmitCurrencyBackUISprite.FastInvoke(type, sprite, value, screenPosition);

    /// <summary>Shows an effect of the world for a moment, over the top panel but behind the dialogs.</summary>
    public static void KroxyDigSiteEmitFxBackUI(Template effect, Vector2 screenPosition, float scale) =>
        EventKroxyDigSiteEmitFXBackUI.FastInvoke(effect, screenPosition, scale);

    /// <summary>Until the next burst has landed. One that never comes keeps nobody waiting for long.</summary>
    public static Wait Landing(Component waiter)
    {
        const float LongestFlight = 4;
        var (landed, latest) = (false, Time.Unscaled + LongestFlight);
        EventResourcesEndMoving.Listen(waiter, (_, _) => landed = true);
        return Wait.Until(() => landed || Time.Unscaled > latest);
    }

    public CurrencyData? GetCurrencyData(EType type) => m_vResourceTypes.GetValueOrDefault(type);
    public int GetNumFlyingResources(EType type) => GetCurrencyData(type)?._NumMovingInstances ?? 0;
    public int GetFlyingResourcesValue(EType type) => GetCurrencyData(type)?._NumMovingInstancesValue ?? 0;

    protected override void OnCreated()
    {
        m_pPool = new(Object);
        foreach (var data in _CurrencyData) m_vResourceTypes.Add(data._ResourceType, data);
        KroxyCollectedResource.EventStartAnimToBank.Listen(this, EvResourceStartFlyingToBank);
        KroxyCollectedResource.EventAnimToBankCompleted.Listen(this, EvResourceEndFlyingToBank);
        EventEmitCurrencyFrontUI.Listen(this, (type, value, at) => Emit(_DrawModeFrontUI, type, value, at));
        EventEmitCurrencyBackUI.Listen(this, (type, value, at) => Emit(_DrawModeBackUI, type, value, at));
        EventEmitCurrencyFrontUISprite.Listen(this, (type, look, value, at) => Emit(_DrawModeFrontUI, type, value, at, look));
        EventEmitCurrencyBackUISprite.Listen(this, (type, look, value, at) => Emit(_DrawModeBackUI, type, value, at, look));
        EventEmitCurrencyFrontUITemplate.Listen(this, (type, template, value, at) =>
            Emit(_DrawModeFrontUI, type, value, at, template: template));
        EventKroxyDigSiteEmitFXBackUI.Listen(this, EvKroxyDigSiteEmitFXBackUI);
    }

    void Emit(DrawModeSettings mode, EType type, int total, Vector2 start, Sprite? picture = null,
        Template<KroxyCollectedResource>? template = null)
    {
        if (Supported(type, "EmitCurrencyInstances -> Type Not Supported") is not { } data) return;
        int count = Math.Max(1, Math.Min(total, data.GetNumInstances(total)));
        var (share, rest) = Math.DivRem(total, count);
        if (rest >= 1) Launch(rest);
        for (int i = 0; i < count; i++) Launch(share);

        void Launch(int value)
        {
            var sprite = m_pPool.Take(template ?? data._Template);
            sprite.Object.Sorting = new(mode._Layer);
            sprite.Transform.Position = start;
            sprite.Setup(data._ScreenPosition.Value, value, picture);
        }
    }

    void EvResourceStartFlyingToBank(KroxyCollectedResource resource)
    {
        if (Supported(resource._Type, "EvResourceStartFlyingToBank -> Type Not Supported !") is not { } data) return;
        data._NumMovingInstancesValue += resource.Value;
        if (data._NumMovingInstances++ == 0) EventResourcesStartsMoving.FastInvoke(this, resource._Type);
    }

    void EvResourceEndFlyingToBank(KroxyCollectedResource resource, bool isMaxValue)
    {
        if (Supported(resource._Type, "EvResourceEndFlyingToBank -> Type Not Supported !") is not { } data) return;
        data._NumMovingInstancesValue -= resource.Value;
        if (--data._NumMovingInstances > 0) return;
        data._NumMovingInstancesValue = 0;   // sprites that delivered at a pause land empty
        EventResourcesEndMoving.FastInvoke(this, resource._Type);
    }

    void EvKroxyDigSiteEmitFXBackUI(Template template, Vector2 screenPosition, float scale)
    {
        var effect = template.Instantiate(position: Camera.Main?.ScreenToWorld(screenPosition) ?? screenPosition);
        effect.Sorting = new(_DrawModeBackUI._Layer);
        effect.Transform.Scale *= scale;
        CallAfter(EffectSeconds, effect.Destroy);
    }

    CurrencyData? Supported(EType type, string complaint)
    {
        var data = GetCurrencyData(type);
        if (data is null) Log.Error($"{complaint} -> {type}");
        return data;
    }
}
