/*
 * Looks up a player by the id typed and sends the request to become friends. EvTextChanged tidies
 * the text and calls UpdatePlayer, which asks over the socket; EvPlayerReceived turns the answer
 * into a state, and only PlayerInfo enables the button that starts Add. AddFriendState drives the
 * looks, the button and the deadline that Tick watches. Changes of the connection or the friends'
 * list can repeat the lookup or close the dialog.
 */
using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.Social;

/// <summary>
/// Finds a player by Dino ID and makes friends with them. Those at home hand out their own id here, which the other has to add
/// as well; the dialog says so, and closes once that has happened.
/// </summary>
public sealed class DialogAddFriends : TDialog
{
    /// <summary>
    /// The setter of AddFriendState walks from Idle to Enough, so a new state belongs between them
    /// and needs its own case in LookOf. Without one it would share the Idle look, and its later
    /// turn in the loop would switch that look off again.
    /// </summary>
    public enum eAddFriendState { Unknown, Idle, Updating, Exists, NotFound, Error, ErrorNoInternet, PlayerInfo, Waits, Enough }

    public static QelEvent EventButtonClosePressed;

    const float Patience = 10;

    public Text _LocalPlayerId = null!;
    public InputField _PlayerId = null!;
    public SceneObject _StateIdle = null!, _StateUpdating = null!, _StateExists = null!, _StateNotFound = null!;
    public SceneObject _StateError = null!, _StateErrorNoInternet = null!, _StatePlayerInfo = null!, _StateWaits = null!;

    /// <summary>The services tell only so many names an hour.</summary>
    public SceneObject _StateEnough = null!;

    public Text _PlayerName = null!, _Waits = null!;
    public Image _PlayerFlag = null!;
    public ArenaNetworkFlagsManager _FlagsManager = null!;
    public Button _AddFriendBtn = null!;

    [LocalizationID] public string _LIDLocalPlayer = "ID_FRIEND_MY_ID", _LIDWaits = "ID_FRIEND_WAITS";

    /// <summary>
    /// The first holds the bare digits, the second the text last written into the field, with # and
    /// dashes.
    /// </summary>
    string m_strPlayerId = "", m_strPrevId = "";
    double m_fGiveUpAt = double.PositiveInfinity;

    /// <summary>The player behind the id that has been typed; 0 if there is none.</summary>
    int m_nPlayerIdx;

    public eAddFriendState AddFriendState
    {
        get;
        set
        {
            field = value;
            // Entering Updating starts the ten seconds anew, and any other state calls them off,
            // so Tick reports the error just once.
            m_fGiveUpAt = value == eAddFriendState.Updating ? Time.Real + Patience : double.PositiveInfinity;
            for (var state = eAddFriendState.Idle; state <= eAddFriendState.Enough; state++)
                LookOf(state).SetActive(state == value);
            _AddFriendBtn.Interactable = value == eAddFriendState.PlayerInfo;
        }
    }

    public override void ShowDialog()
    {
        (_PlayerId.Value, m_strPlayerId, m_strPrevId, m_nPlayerIdx) = ("", "", "", 0);
        AddFriendState = eAddFriendState.Idle;
        ShowOwnId();
        base.ShowDialog();
    }

    public void Close()
    {
        if (IsHiding) return;
        HideDialog();
        EventButtonClosePressed.FastInvoke();
    }

    public void EvTextChanged(string raw)
    {
        if (raw == m_strPrevId) return;   // the field repeats what this very method writes into it
        // The earlier text reveals a deleted dash: "#ab-" cut to "#ab" yields the digit "a" and is
        // shown as "#a". Otherwise Format would put the dash straight back.
        string digits = DinoIdEntry.DigitsOf(raw, m_strPrevId);
        // A stray character leaves the digits as they were: the field is tidied, but nobody is
        // looked up again.
        bool isOther = digits != m_strPlayerId;
        m_strPlayerId = digits;
        // m_strPrevId is assigned before the field, so the change this write reports is recognised
        // at the top and ignored.
        _PlayerId.Value = m_strPrevId = raw == "" ? "" : DinoIdEntry.Format(digits);
        if (isOther) UpdatePlayer();
    }

    public void EvAddFriendButtonPressed()
    {
        // The friendship may have come about since the card was shown; then there is nothing left
        // to ask for.
        if (m_nPlayerIdx < 1 || HerokuFriends.IsFriend(m_nPlayerIdx)) Close();
        else StartRoutine(Add());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _PlayerId._Changed.Add(EvTextChanged);
        _PlayerId._Submitted.Add(_ =>
        {
            if (_AddFriendBtn.Interactable) EvAddFriendButtonPressed();
            else _PlayerId.Focus();   // Enter came too early
        });
        HerokuSessionManager.EventChallengeFriend.Listen(this, _ => HideDialog());   // off to a battle
        HerokuSocketClient.EventDataReceived.Listen(this, (_, command, data) =>
        {
            if (command == "evGetFriend") EvPlayerReceived(data);
        });
        HerokuFriends.EventOnlineFriendsListUpdated.Listen(this, () =>
        {
            if (AddFriendState == eAddFriendState.ErrorNoInternet) UpdatePlayer();   // the channel may be back
            if (AddFriendState == eAddFriendState.Waits && HerokuFriends.IsFriend(m_nPlayerIdx)) Close();
        });
        // This static event would keep a destroyed dialog alive and go on calling it, hence the
        // removal in OnDestroyed.
        SystemManager.EventInternetConnectionChanged += EvInternetStatusChanged;
    }

    protected override void OnDestroyed()
    {
        SystemManager.EventInternetConnectionChanged -= EvInternetStatusChanged;
        base.OnDestroyed();
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        _PlayerId.Focus();
    }

    protected override void Tick()
    {
        if (Time.Real >= m_fGiveUpAt) AddFriendState = eAddFriendState.Error;
    }

    SceneObject LookOf(eAddFriendState state) => state switch
    {
        eAddFriendState.Updating => _StateUpdating,
        eAddFriendState.Exists => _StateExists,
        eAddFriendState.NotFound => _StateNotFound,
        eAddFriendState.Error => _StateError,
        eAddFriendState.ErrorNoInternet => _StateErrorNoInternet,
        eAddFriendState.PlayerInfo => _StatePlayerInfo,
        eAddFriendState.Waits => _StateWaits,
        eAddFriendState.Enough => _StateEnough,
        _ => _StateIdle,
    };

    void ShowOwnId()
    {
        string dinoId = $"#{HerokuSessionManager.DinoId}";
        _LocalPlayerId.Value = LocalizationManager.singleton.Format(_LIDLocalPlayer, dinoId);
        _Waits.Value = LocalizationManager.singleton.Format(_LIDWaits, dinoId);
    }

    void EvInternetStatusChanged(bool connected) => UpdatePlayer();

    /// <summary>Asks who stands behind the id, once it is complete.</summary>
    void UpdatePlayer()
    {
        // Cleared first, so that every branch without a lookup leaves no player behind for the
        // button to add.
        m_nPlayerIdx = 0;
        if (!SystemManager.IsInternetConnection || !HerokuFriends.IsOnline) AddFriendState = eAddFriendState.ErrorNoInternet;
        else if (m_strPlayerId.Length < DinoIdEntry.Length) AddFriendState = eAddFriendState.Idle;
        else if (HerokuSessionManager.DecodeDinoID(m_strPlayerId) is var id && (id < 1 || id == HerokuSessionManager.HerokuId))
            AddFriendState = eAddFriendState.NotFound;
        else
        {
            // The id and the state are set before the question goes out, as EvPlayerReceived
            // checks both before it accepts an answer.
            m_nPlayerIdx = id;
            AddFriendState = eAddFriendState.Updating;
            HerokuSocketClient.Emit("getFriend", new() { ["fuid"] = id });
        }
    }

    void EvPlayerReceived(string data)
    {
        // An answer that comes after the deadline, or after the text has changed to an incomplete
        // id, is dropped here.
        if (AddFriendState != eAddFriendState.Updating) return;
        if (data == "")
        {
            AddFriendState = eAddFriendState.Enough;
            return;
        }
        // A card for an id typed earlier is passed over and the wait goes on. If the data cannot
        // be read, Read has already set Error.
        if (Read(data) is not { } card || card.Id != m_nPlayerIdx) return;
        _PlayerName.Value = card.Alias;
        _PlayerFlag.Sprite = _FlagsManager.GetFlag(card.Reg);
        AddFriendState = card.Alias == "" ? eAddFriendState.NotFound
            : HerokuFriends.IsFriend(card.Id) ? eAddFriendState.Exists
            : HerokuFriends.IsFriendWaiting(card.Id) ? eAddFriendState.Waits
            : eAddFriendState.PlayerInfo;
    }

    PlayerCard? Read(string data)
    {
        try { return Envelope.Read<PlayerCard>(data); }
        catch (JsonException failure)
        {
            Log.Warning($"DialogAddFriends -> {failure.Message}");
            AddFriendState = eAddFriendState.Error;
            return null;
        }
    }

    IEnumerator<Wait> Add()
    {
        // Updating also disables the button, so a second press cannot start another Add. The
        // setter starts the deadline, so it can be lifted only afterwards.
        AddFriendState = eAddFriendState.Updating;
        m_fGiveUpAt = double.PositiveInfinity;   // the change has a patience of its own
        // Taken before the request, so that a quick confirmation is not missed.
        var added = HerokuFriends.EventFriendAdded.Next();
        HerokuSessionManager.AddHerokuFriend(m_nPlayerIdx);
        // Takes up to ten seconds for the confirmation and, once that is there, up to ten more for
        // the friends' board.
        yield return Wait.For(FriendsChange.Follow(this, added));
        // Only the confirmation decides: a board that fails to load does not undo the friendship.
        // If the other side has yet to add the player, the dialog stays open in Waits.
        if (!added.IsGiven) AddFriendState = eAddFriendState.Error;
        else if (HerokuFriends.IsFriendWaiting(m_nPlayerIdx)) AddFriendState = eAddFriendState.Waits;
        else Close();
    }
}
