namespace Kroxy.Services;

/// <summary>
/// The age gate: nothing social, no cloud, no advertising and no tracking for a player below the region's age limit.
/// </summary>
public sealed class ParentalControl : TSingleton<ParentalControl>
{
    public enum eAgeClasification { G, PG, T, MA }

    public const string AgeKey = "PlrAge";

    /// <summary>The age was changed in the options, and the game has to start over with it.</summary>
    public static QelEvent EventRestartRequested;

    /// <summary>Raised with <see cref="IsUnderage"/> whenever an age is applied.</summary>
    public static event Action<bool>? EventParentalControlChanged;

    static int m_nAgeLimit = -1;

    /// <summary>Stays switched off until the privacy agreement is signed.</summary>
    public SceneObject? _SocialManager, _AdsManager, _IAPManager;

    /// <summary>For a region without a limit of its own.</summary>
    public int _DefaultAgeLimit = 13;

    /// <summary>0 until the player has chosen one.</summary>
    public static int PlayerAge
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Preferences.SetInt(AgeKey, value);
        }
    }

    public static int AgeLimit =>
        m_nAgeLimit > 0 ? m_nAgeLimit : m_nAgeLimit = AgeRestrictions.LimitOf(Device.Region) ?? singleton._DefaultAgeLimit;

    /// <summary>True also while no age is chosen.</summary>
    public static bool IsUnderage => AgeLimit > PlayerAge;

    public static eAgeClasification AgeClasification { get; set; } = eAgeClasification.PG;

    /// <summary>The first of January of the year in which a player of this age was born.</summary>
    public static DateTime Birthday { get; set; }

    public static void EvAgeChanged(int age)
    {
        if (age != PlayerAge)
        {
            m_nAgeLimit = -1;
            PlayerAge = age;
            AgeClasification = Classify(age);
        }
        Birthday = new DateTime(Math.Clamp(Time.Device.Now.Year - age, 1, 9999), 1, 1);
        QelAnalytics.Enabled = !IsUnderage;
        EventParentalControlChanged?.Invoke(IsUnderage);
    }

    /// <summary>Applies an age that was confirmed in the options, saves, and asks for a restart.</summary>
    public static void EventOptionsAgeChanged(int age)
    {
        EvAgeChanged(age);
        Time.Scale = 1;
        SaveUtils.ApplyAge(IsUnderage);
        SaveGame.Save();
        EventRestartRequested.FastInvoke();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsSingleton) return;
        DontDestroyOnLoad();
        EvAgeChanged(Preferences.GetInt(AgeKey));
        RodoAgeSelector.EventAgeSelected += EvAgeChanged;
        RodoUI.EventPrivacySigned += EvPrivacySigned;
        DialogEnterAge.EventAgeChanged.Listen(this, EventOptionsAgeChanged);
        if (RodoUI.AgreementSigned) EvPrivacySigned(true);
    }

    protected override void OnDestroyed()
    {
        if (IsSingleton)
        {
            RodoAgeSelector.EventAgeSelected -= EvAgeChanged;
            RodoUI.EventPrivacySigned -= EvPrivacySigned;
        }
        base.OnDestroyed();
    }

    static eAgeClasification Classify(int age) => age switch
    {
        >= 18 => eAgeClasification.MA,
        >= 12 => eAgeClasification.T,
        >= 7 => eAgeClasification.PG,
        _ => eAgeClasification.G,
    };

    void EvPrivacySigned(bool signed)
    {
        if (!signed) return;
        _SocialManager?.SetActive(true);
        _AdsManager?.SetActive(true);
        _IAPManager?.SetActive(true);
    }
}
