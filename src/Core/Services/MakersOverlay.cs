namespace Kroxy.Services;

/// <summary>For the makers, on F2: what the game knows of its clock, its player, its connection and its friends.</summary>
public sealed class MakersOverlay : Component
{
    const float SecondsBetweenReadings = 0.25f;
    const int FriendsListed = 4;

    /// <summary>Two dialogs for the makers: the days that the clock counts, and how the park takes swipes.</summary>
    public static QelEvent EventClockPressed, EventSwipesPressed;

    /// <summary>The overlay stays up through a restart, which is just when it is wanted.</summary>
    public static bool IsWanted { get; private set; }

    public SceneObject _Panel = null!;
    public Text _Time = null!, _Day = null!, _DinoId = null!, _Connection = null!, _Cloud = null!, _Friends = null!;
    public Text _FriendList = null!;

    /// <summary>Marks the clock's button while there is no server time.</summary>
    public SceneObject _ClockMarker = null!;

    /// <summary>Takes the Dino ID of another game's player.</summary>
    public InputField _NewFriend = null!;

    double m_fNextReading;

    static string Connection =>
        !SystemManager.IsInternetConnection ? "no server"
        : TimeManager.IsOffline ? "offline clock"
        : !TimeManager.IsTimeUpdated ? "connecting"
        : HerokuSocketClient.IsConnected ? "online" : "online, no presence";

    static string Cloud =>
        SaveUtils.CloudDisabled ? "off (under age)"
        : !HerokuSessionManager.CloudEnabled ? "signed out"
        : SaveUtils.IsConflict ? "conflict" : "signed in";

    public static void OnClockPressed() => GiveWayTo(EventClockPressed);
    public static void OnSwipesPressed() => GiveWayTo(EventSwipesPressed);
    public static void OnCopyPressed() => Clipboard.Text = HerokuSessionManager.DinoId;

    /// <summary>What cannot be sent stays in the field.</summary>
    public void OnAddPressed()
    {
        int friend = HerokuSessionManager.DecodeDinoID(_NewFriend.Value.TrimStart('#'));
        if (friend < 1 || !HerokuFriends.IsOnline)
        {
            _NewFriend.Focus();
            return;
        }
        HerokuSessionManager.AddHerokuFriend(friend);
        _NewFriend.Value = "";
    }

    protected override void Tick()
    {
        if (Input.Take(Key.F2)) IsWanted = !IsWanted;
        if (IsWanted != _Panel.IsActiveSelf) _Panel.SetActive(IsWanted);
        if (IsWanted && Time.Real >= m_fNextReading) Read();
    }

    static string DoingsOf(HerokuFriends.Friend friend) =>
        friend._Waits ? "has yet to add you" : friend._IsOnline ? "is online" : "is away";

    static void GiveWayTo(QelEvent pressed)
    {
        IsWanted = false;
        pressed.FastInvoke();
    }

    void Read()
    {
        m_fNextReading = Time.Real + SecondsBetweenReadings;
        _Time.Value = $"{TimeManager.NowUTC.ToLocalTime():yyyy-MM-dd HH:mm:ss}";
        _ClockMarker.SetActive(!TimeManager.IsTimeUpdated);
        _Day.Value = TimeManager.IsTimeUpdated ? $"{TimeManager.GetDaysCounter()}" : "unknown";
        _DinoId.Value = HerokuSessionManager.DinoId;
        _Connection.Value = Connection;
        _Cloud.Value = Cloud;
        _Friends.Value = $"{HerokuFriends.Friends.Count(friend => friend._IsOnline)} of {HerokuFriends.Friends.Count}";
        _FriendList.Value = string.Join('\n', HerokuFriends.Friends.OrderBy(friend => !friend._IsOnline).Take(FriendsListed)
            .Select(friend => $"{friend._Alias} {DoingsOf(friend)}"));
    }
}
