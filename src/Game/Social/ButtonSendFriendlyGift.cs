/*
 * Runs the button with which a visitor leaves a friend one gift a day. Serve waits out the day,
 * asks the services what lies in the park, waits for a press, sends the gift, lets it fly and
 * starts over. SendGift only gives the cue that Serve waits on, and State shows the step reached.
 * A full park ends the loop in Max; the return from a pause runs Serve from the top.
 */
using Kroxy.Wire;

namespace Kroxy.Social;

/// <summary>Leaves a gift in the friend's park that the player visits: one a day, while there is room for it.</summary>
public sealed class ButtonSendFriendlyGift : Component
{
    /// <summary>The button's looks, one at a time.</summary>
    public enum EState { RetrieveData, Ready, Sending, Error, NoInternetConnection, Max, Waiting }

    /// <summary>The gift has flown into the park.</summary>
    public static QelEvent EventButtonSendGiftCompleted;

    public static QelEvent EventButtonMaxPressed;

    const int NoError = 0, LimitReached = 3;
    const float FlightSeconds = 0.9f, FlightHeight = 220;

    /// <summary>
    /// Used when no gift to this friend is stored; it lies more than a day back, so SecondsLeft is
    /// 0.
    /// </summary>
    static readonly DateTime m_pLongAgo = new(2019, 7, 3);

    public SceneObject _StateRetrieveData = null!, _StateReady = null!, _StateSending = null!, _StateError = null!;
    public SceneObject _StateNoInternetConnection = null!, _StateMax = null!, _StateWaiting = null!;
    public Text _WaitingTime = null!;

    /// <summary>The gift that flies from the button into the park.</summary>
    public SceneObject _MovingGift = null!;

    /// <summary>The seconds for which trouble is shown before the next try.</summary>
    public float _StateErrorActiveTime = 3;

    KroxyParkGiftsManager m_pGiftsManager = null!;
    Cue m_pPressed = new();

    public EState State
    {
        get;
        private set
        {
            field = value;
            // Looked up by the number of the state, so the order must be that of EState: Max is 5
            // and lights the sixth look.
            SceneObject[] looks =
            [
                _StateRetrieveData, _StateReady, _StateSending, _StateError, _StateNoInternetConnection, _StateMax, _StateWaiting,
            ];
            foreach (var (index, look) in looks.Index()) look.SetActive(index == (int)value);
        }
    }

    static int Friend => KroxySpectatorManager._FriendID;

    static DateTime LastGift
    {
        get => UtilTime.LoadTimeFromPrefs(LastGiftKey, m_pLongAgo);
        set => UtilTime.SaveTimeToPrefs(LastGiftKey, value);
    }

    static string LastGiftKey => Backend.KeyHere($"FGiftDate_{Friend}");

    /// <summary>Until the next gift to this friend, by the services' time. One from a clock ahead does not count.</summary>
    static int SecondsLeft => LastGift > TimeManager.NowUTC.AddMinutes(1) ? 0
        : (int)Math.Ceiling(Math.Max(0, (LastGift.AddDays(1).AddSeconds(-1) - TimeManager.NowUTC).TotalSeconds));

    public void SendGift() => m_pPressed.Give();
    public void EvButtonMaxPressed() => EventButtonMaxPressed.FastInvoke();

    protected override void OnStarted()
    {
        m_pGiftsManager = KroxyParkManager.singleton.Object.Get<KroxyParkGiftsManager>()!;
        if (SaveGame.File._XPNum < m_pGiftsManager._ActiveNumXP) Object.SetActive(false);   // the friend would never see a gift
        else StartRoutine(Serve());
    }

    protected override void OnAppPaused(bool paused)
    {
        // A stopped routine cannot hide the gift it had in flight, so that is done here.
        StopAllRoutines();
        _MovingGift.SetActive(false);
        if (!paused) StartRoutine(Serve());
    }

    IEnumerator<Wait> Serve()
    {
        yield return Wait.Until(() => KroxyParkManager.IsSingletonCreated && KroxyParkManager.singleton.InitCompleted);
        while (true)
        {
            yield return Wait.For(WaitForTheDay());

            State = EState.RetrieveData;
            var gifts = Ask<PlayerId, ParkGifts>("getGiftsData", new(Friend));
            yield return gifts;
            if (gifts.Value is null)
            {
                yield return Wait.For(ShowTrouble());
                continue;
            }
            if (PickPlace(gifts.Value) is not { } place) break;

            State = EState.Ready;
            // Each round waits on a new cue, so a press made before Ready went to an older one and
            // sends nothing.
            yield return m_pPressed = new();

            State = EState.Sending;
            QelAnalytics.Custom("Spectator.SendGift");
            var receipt = Ask<GiftParcel, GiftReceipt>("addGift", new(HerokuSessionManager.HerokuId, null, Friend, place));
            yield return receipt;
            // A full park ends the loop. Any other failure leads to a new round, even a missing
            // receipt, whose null Err differs from NoError.
            if (receipt.Value?.Err == LimitReached) break;
            if (receipt.Value?.Err != NoError)
            {
                yield return Wait.For(ShowTrouble());
                continue;
            }
            // Stored before the flight, because a pause may stop the routine there and the day
            // must still count as used.
            LastGift = TimeManager.NowUTC;
            TellFriend();
            m_pGiftsManager.Show(new(receipt.Value.Id ?? place, HerokuSessionManager.HerokuId, ""));
            yield return Wait.For(FlyGift());
        }
        State = EState.Max;
    }

    /// <summary>
    /// Turns the transport's callback into a cue that a routine can yield on. A null value means
    /// trouble to Serve.
    /// </summary>
    static Cue<TAnswer?> Ask<TQuestion, TAnswer>(string destination, TQuestion question) where TAnswer : class
    {
        var answer = new Cue<TAnswer?>();
        NetTransporter.SendDataLeague(destination, Envelope.Write(question),
            (_, ok, body) => answer.Give(TNetTransporter.Read<TAnswer>(ok, body)));
        return answer;
    }

    IEnumerator<Wait> WaitForTheDay()
    {
        // Worked out from the clock on each pass, so the countdown does not drift. Right after a
        // gift it is 86400 - 1 = 86399 seconds; a stored date over a minute ahead gives 0.
        while (SecondsLeft > 0)
        {
            State = EState.Waiting;
            _WaitingTime.Value = UtilTime.FormatClock(SecondsLeft);
            yield return Wait.RealSeconds(1);
        }
    }

    IEnumerator<Wait> ShowTrouble()
    {
        // The look is chosen once and stays for the set seconds, and after that until there is a
        // connection.
        State = SystemManager.IsInternetConnection ? EState.Error : EState.NoInternetConnection;
        yield return Wait.RealSeconds(_StateErrorActiveTime);
        yield return Wait.Until(() => SystemManager.IsInternetConnection);
    }

    /// <summary>A free place of the friend's park; none if it is full.</summary>
    static string? PickPlace(ParkGifts lying)
    {
        // Gifts whose id matches no slot still count towards _MaxGifts, though they take no slot.
        // So both the count and the free slots have to allow another gift.
        var taken = (lying.Gifts ?? []).Select(gift => gift.Id ?? "").ToList();
        var free = KroxyParkGiftsManager.Slots.Select(slot => slot.ID).Except(taken).ToList();
        return taken.Count < lying._MaxGifts && free.Count > 0 ? Dice.Pick(free) : null;
    }

    static void TellFriend()
    {
        string news = LocalizationManager.singleton[NotificationsManager.singleton._LIDNotificationsGiftSent];
        var message = new PushMessage([Friend], "KroxyPark", "", news);
        NetTransporter.SendDataPushNotifications("sendMessage", Envelope.Write(message), callback: null);
    }

    /// <summary>In a bow to the middle of the screen. Leaving the park ends the routine, and with it the good news.</summary>
    IEnumerator<Wait> FlyGift()
    {
        State = EState.Waiting;
        _WaitingTime.Value = UtilTime.FormatClock(SecondsLeft);
        var start = Transform.Position;
        _MovingGift.SetActive(true);
        // The sine is 0 at both ends and 1 halfway, so the path starts at the button, is 220 off
        // the straight line at its middle and ends at the screen's centre.
        yield return Easing.Over(FlightSeconds, share => _MovingGift.Transform.Position =
            Maths.Lerp(start, Screen.Center, share) + new Vector2(0, FlightHeight * MathF.Sin(MathF.PI * share)));
        _MovingGift.SetActive(false);
        if (KroxyParkFader.Underway is null) EventButtonSendGiftCompleted.FastInvoke();
    }
}
