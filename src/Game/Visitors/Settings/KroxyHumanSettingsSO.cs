namespace Kroxy.Visitors;

/// <summary>How one kind of visitor walks, waits and shows feelings. A range of whole numbers leaves out its upper end.</summary>
public sealed class KroxyHumanSettingsSO : Asset
{
    public KroxyHumanDropItemsContainerSO _DropItemsContainer = null!;

    /// <summary>The height of a jump for joy over its time.</summary>
    public Curve _JumpAnim = Curve.EaseInOut;

    public float _JumpTime = 0.1f;
    public Vector2 _MinMaxWalkSpeed = new(0.5f, 1);

    /// <summary>The rocking of the gait: its degrees a second for each unit of speed, and the seconds of one swing.</summary>
    public float _BounceSpeedScale = 15, _BounceDelta = 0.2f;

    /// <summary>Whoever walks up more steeply is seen from behind.</summary>
    public float _MinAngleToChangeFront = 45;

    /// <summary>The fewest and the most children.</summary>
    public (int Min, int Max) _MinMaxChilds;

    public Template<KroxyHumanChild>[] _Childs = [];
    public float _StateCageView_WaitTime = 3, _StateFoodBoothWaitTime = 2;
    public int _RavePartyNumExtraCoins = 5;
    public float _RavePartyCompletedIdleTimeMax = 2;

    /// <summary>Real seconds.</summary>
    public float _MinTimeInParkToExit = 120;

    /// <summary>Fifths of a second for the dash to a sight, tenths for a short rest.</summary>
    public (int Min, int Max) _NewDinoTranslateTimeMinMax = (2, 6);

    /// <summary>Tenths of a second.</summary>
    public (int Min, int Max) _NewDinoWaitTimeMinMax = (4, 15);

    public Curve _NewDinoCombinedTranslateAnim = Curve.EaseInOut;
    public float _HappyNewDinoProbDropItems = 0.5f;
    public (int Min, int Max) _HappyNewDinoMinMaxJumps = (5, 9);
    public int _HappyNewDinoNumDropItems = 2;

    public Sprite[] _IconsHappy = [], _IconsSad = [], _IconsScared = [], _IconsExited = [];
    public Sprite[] _IconsIdle = [], _IconsPressed = [], _IconsVisitedCage = [];
    public float _IconActiveTime = 2;

    public float _MaxDeltaTimeBtwClick = 0.25f;
    public int _MinClicksToTriggerAction = 2;

    /// <summary>How many times faster a frightened visitor runs, and how quickly that wears off.</summary>
    public float _ClickActionScaredAcceleration = 5, _ClickActionScaredDecelerationRate = 3;

    public bool HasChilds => _MinMaxChilds.Max > 0;

    public static float GetRandomTime((int Min, int Max) range, float inASecond) => Dice.Range(range.Min, range.Max) / inASecond;

    public float GetNewDinoTranslateTime() => GetRandomTime(_NewDinoTranslateTimeMinMax, 5);
    public float GetWalkWaitTime() => GetRandomTime(_NewDinoTranslateTimeMinMax, 10);
    public float GetNewDinoWaitTime() => GetRandomTime(_NewDinoWaitTimeMinMax, 10);
    public float GetRavePartyCompletedIdleTime() => GetWalkWaitTime() + _RavePartyCompletedIdleTimeMax / 10 * Dice.Range(0, 11);

    /// <summary>One of eleven evenly spaced speeds.</summary>
    public float GetWalkSpeed() => _MinMaxWalkSpeed.X + (_MinMaxWalkSpeed.Y - _MinMaxWalkSpeed.X) / 10 * Dice.Range(0, 11);

    public KroxyHumanDropItemsSO? GetDropItems() => _DropItemsContainer.GetDropItems();

    public KroxyHumanChild[] InstantiateChilds(SceneObject? parent) =>
    [
        .. Enumerable.Range(0, Dice.Range(_MinMaxChilds.Min, _MinMaxChilds.Max + 1))
            .Select(_ => Dice.Pick(_Childs).Instantiate(parent)),
    ];
}

/// <summary>How one kind of child keeps up with its grown-up.</summary>
public sealed class KroxyHumanChildSettingsSO : Asset
{
    public float _Speed = 2, _SpeedNewDinoCombined = 6;
    public float _BounceSpeedScale = 15, _BounceDelta = 0.2f;

    /// <summary>The gap to whoever walks ahead, or the radius of the circle that it runs.</summary>
    public float _DistanceFromParent = 0.1f;

    public Vector2 _MaxDistanceFromParent = new(0.2f, 0.1f);
    public float _StateCageView_WaitTime = 2;
    public Sprite[] _IconsHappy = [], _IconsSad = [], _IconsScared = [], _IconsExited = [];
    public float _IconActiveTime = 2;
}
