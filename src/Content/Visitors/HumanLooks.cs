/*
 * Puts together the looks that the walkers' templates draw on, pairing pictures with voices, and
 * completes the settings held by Economy. The containers for adults, children and toddlers are
 * built once and shared, while Only makes a new one at each call. Register hands Economy the
 * finishing steps, which add moods, voices, child templates and movement values to the settings.
 */
namespace Kroxy.Content;

/// <summary>The faces and voices of the park's people, and the bubbles over their heads.</summary>
static class HumanLooks
{
    public static KroxyHumanGenderContainerSO Adults { get; } = new()
    {
        _Items = [.. Enumerable.Range(1, 10).Select(n => Adult($"visitor{n}", $"visitor{n}_front", $"visitor{n}_back"))],
    };

    public static KroxyHumanGenderContainerSO Children { get; } = Young("child", 6);
    public static KroxyHumanGenderContainerSO Toddlers { get; } = Young("toddler", 3);

    /// <summary>Somebody whom there is only one of, and who is never seen from behind.</summary>
    public static KroxyHumanGenderContainerSO Only(string name) => new() { _Items = [Adult(name, name, name)] };

    public static void Register()
    {
        // Only voices are added to a famous guest here; Voiced changes the object it is given, so
        // its return value can be ignored.
        Economy.Finish<KroxyHumanGenderSO_VIP>(vip => Voiced(vip));
        Economy.Finish<KroxyHumanSettingsSO>(Finish);
        Economy.Finish<KroxyHumanChildSettingsSO>(child =>
        {
            (child._IconsHappy, child._IconsSad) = (Moods("happy1", "happy3", "excited3", "love"), Moods("sad1", "sad2"));
            (child._IconsScared, child._IconsExited) = (Moods("scared1", "scared2"), Moods("excited1", "excited3"));
            child._BounceSpeedScale = 6;
        });
        Economy.Finish<KroxyHumanDropItemsContainerSO>(drops =>
            (drops._Items, drops._XPNo) = (Economy.All<KroxyHumanDropItemsSO>(), Shared.XP));
    }

    static void Finish(KroxyHumanSettingsSO settings)
    {
        settings._IconsHappy = Moods("happy1", "happy2", "happy3");
        settings._IconsSad = Moods("sad1", "sad2");
        settings._IconsScared = Moods("scared1", "scared2");
        settings._IconsExited = Moods("excited1", "excited2", "excited3");
        settings._IconsIdle = Moods("idle1", "idle2", "idle3");
        settings._IconsPressed = Moods("tapped1", "tapped2");
        settings._IconsVisitedCage = Moods("visited1", "visited2", "photo", "love");
        // A school trip brings pupils only; all other settings allow the three kinds of children.
        settings._Childs = settings.AssetName == "school_trip"
            ? [HumanKinds.Pupil]
            : [HumanKinds.Pupil, HumanKinds.Toddler, HumanKinds.Rascal];

        // The puppets have legs and a spring of their own: they need little rocking, and time enough to run and jump.
        (settings._BounceSpeedScale, settings._JumpTime) = (5, 0.5f);
        // The curve starts and ends at 0, so that a jump lands at the height it left, with its
        // peak of 0.16 halfway.
        settings._JumpAnim = Curve.Through((0, 0), (0.5f, 0.16f), (1, 0));
        (settings._NewDinoTranslateTimeMinMax, settings._HappyNewDinoMinMaxJumps) = ((6, 10), (4, 8));
        (settings._ClickActionScaredAcceleration, settings._ClickActionScaredDecelerationRate) = (4.5f, 1.2f);
        settings._MaxDeltaTimeBtwClick = 0.35f;
    }

    static Sprite[] Moods(params string[] names) => [.. names.Select(name => Pictures.Get($"moods;{name}"))];

    /// <summary>
    /// Numbering starts at 1: Voices("happy", 3) gives happy_1, happy_2 and happy_3.
    /// </summary>
    static AudioClip[] Voices(string cry, int count) =>
        [.. Enumerable.Range(1, count).Select(n => (AudioClip)$"sfx/visitors/{cry}_{n}")];

    static KroxyHumanGenderSO Adult(string name, string front, string back) =>
        Voiced(new KroxyHumanGenderSO_Adult { AssetName = name, _Front = $"people;{front}", _Back = $"people;{back}" });

    static KroxyHumanGenderSO Voiced(KroxyHumanGenderSO look)
    {
        (look._SfxHappy, look._SfxSad, look._SfxScared) = (Voices("happy", 3), Voices("angry", 3), Voices("scared", 3));
        // Idle and pressed share one array, so changing an element through one field changes it
        // for the other.
        look._SfxIdle = look._SfxPressed = Voices("wow", 3);
        return look;
    }

    /// <summary>
    /// Children get a front picture and two happy cries, and don't pass through Voiced as adults
    /// do.
    /// </summary>
    static KroxyHumanGenderContainerSO Young(string kind, int count) => new()
    {
        _Items =
        [
            .. Enumerable.Range(1, count).Select(n => new KroxyHumanGenderSO_Child
            {
                AssetName = $"{kind}{n}", _Front = $"people;{kind}{n}", _SfxHappy = Voices("child_happy", 2),
            }),
        ],
    };
}
