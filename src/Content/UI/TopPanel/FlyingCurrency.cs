namespace Kroxy.Content;

using EType = KroxyCollectedResource.EType;

/// <summary>How the currencies fly to the top panel.</summary>
public static class FlyingCurrency
{
    /// <summary>The icons fly at half the size they were drawn.</summary>
    const float PixelsPerUnit = 2;

    /// <summary>Hangs in the burst for a moment, then gathers speed.</summary>
    static readonly Curve Fly = new(new(0, 0), new(0.3f, 0), new(1, 1, 3, 3));

    /// <summary>Springs out, and stays wide so long that the way bends.</summary>
    static readonly Curve Spread = new(new(0, 0, 9, 9), new(0.3f, 1), new(0.6f, 0.95f, -0.5f, -0.5f), new(1, 0, -4, -4));

    /// <summary>The flying coins live beside the top panel, so that a flight goes on through a change of screens.</summary>
    public static void AddTo(Scene scene) => scene.AddCanvas(nameof(KroxyCurrencyEmitter)).Add(new KroxyCurrencyEmitter
    {
        _DrawModeFrontUI = new(SortingLayers.CurrencyInFront),
        _DrawModeBackUI = new(SortingLayers.CurrencyBehindDialogs),
        _CurrencyData = [.. Currency.All.Select(Data)],
    });

    static KroxyCurrencyEmitter.CurrencyData Data(Currency kind) => new()
    {
        _ResourceType = kind.Type,
        _ScreenPosition = kind.Target,
        _Template = new($"Flying{kind.Type}", root => BuildSprite(root, kind)),
        _MaxNumInstances = new MaxInstancesValueMaxSO
        {
            _MaxInstances = kind.Crowd, _MaxInstancesValue = kind.CrowdAt,
            _MaxInstancesCurve = new(new(0, 0.3f, 1.5f, 1.5f), new(1, 1)),
        },
    };

    static void BuildSprite(SceneObject root, Currency kind)
    {
        var picture = root.Add("Picture");
        root.Add(new KroxyCollectedResource
        {
            _Sprite = picture.Add(new SpriteRenderer { Sprite = kind.Flier, Centered = true, PixelsPerUnit = PixelsPerUnit }),
            _Tumble = kind.Type == EType.COIN ? Flip(Swell(root), picture) : Rock(Swell(root), picture),
            _ResourceSettings = new()
            {
                _Type = kind.Type, _ResourceNo = kind.Variable, _SfxAnimCollectedCompleted = $"sfx/currency/{kind.Landing}",
                _Duration = 0.75f, _SpreadPower = 170, _SpreadCurve = Spread, _FlyCurve = Fly,
                _FallTime = 0.8f, _MaxValVelocity = new(420, 240), _MaxValAngle = 70, _Gravity = 2400,
                _MaxValueFade = Curve.Through((0.5f, 1), (1, 0)),
            },
        });
    }

    static Clip Swell(SceneObject root) =>
        new Clip("Tumble").Scale(root, (0, 0.3f), (0.14f, 1.2f), (0.3f, 1), (0.7f, 1.05f), (1, 0.8f));

    static Clip Flip(Clip clip, SceneObject coin) =>
        clip.Stretch(coin, (0.2f, 1, 1), (0.38f, 0.2f, 1), (0.56f, 1, 1), (0.74f, 0.2f, 1), (0.92f, 1, 1));

    static Clip Rock(Clip clip, SceneObject picture) => clip.Turn(picture, (0, -25), (0.3f, 14), (0.65f, -12), (1, 0));
}
