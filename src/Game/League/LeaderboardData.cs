/*
 * Fills one tab's board with rows and switches between its four states. RefreshPlayersList empties
 * the board and asks HerokuLeaderboards, whose answer comes back through static events that every
 * board hears. A board therefore picks out its own list by region, rebuilds its rows only if
 * something has changed, and then scrolls to the player. A failure counts only while the board is
 * updating.
 */
namespace Kroxy.League;

public sealed partial class DialogArenaRankings
{
    public enum ELeaderboardType { Global, Local, Friends }

    /// <summary>One of the boards. It takes over every newer list that comes while it is shown.</summary>
    public sealed class LeaderboardData : Component
    {
        public enum EState { UPDATING, ACTIVE, ERROR, ERROR_NO_INTERNET }

        public ELeaderboardType _LeaderboardType;

        /// <summary>Each row appears so many seconds after the one above it.</summary>
        public float _DelayShow = 0.15f;

        public SceneObject _StateUpdating = null!, _StateActive = null!, _StateError = null!, _StateErrorNoInternet = null!;
        public Template<ArenaRankingSlot> _Slot = null!;
        public ScrollView _List = null!;

        /// <summary>Keeps a player company who has the board to themselves, or nearly so.</summary>
        public SceneObject _Podium = null!;

        readonly List<ArenaRankingSlot> m_vRankingSlots = [];

        public EState State
        {
            get;
            private set
            {
                field = value;
                _StateUpdating.SetActive(value == EState.UPDATING);
                _StateActive.SetActive(value == EState.ACTIVE);
                _StateError.SetActive(value == EState.ERROR);
                _StateErrorNoInternet.SetActive(value == EState.ERROR_NO_INTERNET);
            }
        }

        /// <summary>Clears the board and fills it anew.</summary>
        public void RefreshPlayersList()
        {
            CleanupPlayersList();
            // Has to be set before the request, because EvPlayersDownloadFailed ignores a board in
            // any other state.
            State = EState.UPDATING;
            if (!HerokuLeaderboards.IsSingletonCreated || !SystemManager.IsInternetConnection) EvPlayersDownloadFailed();
            else if (_LeaderboardType == ELeaderboardType.Global) HerokuLeaderboards.GetLeaderboard();
            else if (_LeaderboardType == ELeaderboardType.Local) HerokuLeaderboards.GetLocalLeaderboard();
            else HerokuLeaderboards.GetFriendsLeaderboard();
        }

        protected override void OnCreated()
        {
            HerokuLeaderboards.EventLoadLeaderboardSuccess.Listen(this, EvPlayersDownloadSuccess);
            HerokuLeaderboards.EventLoadLeaderboardFailed.Listen(this, EvPlayersDownloadFailed);
        }

        protected override void OnAppPaused(bool paused)
        {
            // The "or" belongs to the pattern, so both error states are retried, and only on the
            // return to the app.
            if (!paused && State is EState.ERROR or EState.ERROR_NO_INTERNET) RefreshPlayersList();
        }

        /// <summary>
        /// Any region but the two fixed words is taken for the local board, whatever country it
        /// names.
        /// </summary>
        static ELeaderboardType TypeOf(string region) => region switch
        {
            "global" => ELeaderboardType.Global,
            "friends" => ELeaderboardType.Friends,
            _ => ELeaderboardType.Local,
        };

        /// <summary>
        /// What makes a row count as changed. A difference in the alias alone does not rebuild the
        /// board.
        /// </summary>
        static (int, int, bool) KeyOf(HerokuLeaderboards.HerokuScore score) => (score._HerokuID, score._Value, score._Waits);

        void EvPlayersDownloadSuccess(string region, List<HerokuLeaderboards.HerokuScore> scores)
        {
            if (TypeOf(region) != _LeaderboardType || IsOnDisplay(scores)) return;
            // An empty list is a failure for a board that is updating; one that already shows rows
            // keeps them.
            if (scores.Count == 0)
            {
                EvPlayersDownloadFailed();
                return;
            }
            CleanupPlayersList();
            State = EState.ACTIVE;
            foreach (var (index, score) in scores.Index()) CreateSlot(score, index);
            _Podium.SetActive(scores.Count < 3);
            StartRoutine(ShowOwnPlace());
        }

        /// <summary>
        /// The order counts too: the same players in other places make a new list. The state must
        /// be ACTIVE as well, or an empty list would match a board that has just been cleared.
        /// </summary>
        bool IsOnDisplay(List<HerokuLeaderboards.HerokuScore> scores) =>
            scores.Select(KeyOf).SequenceEqual(m_vRankingSlots.Select(slot => KeyOf(slot.m_pHerokuScore)))
            && State == EState.ACTIVE;

        void CleanupPlayersList()
        {
            // Also ends a ShowOwnPlace still waiting for the previous rows.
            StopAllRoutines();
            foreach (var slot in m_vRankingSlots) Destroy(slot.Object);
            m_vRankingSlots.Clear();
        }

        /// <summary>A player further down the board sees the neighbours first.</summary>
        IEnumerator<Wait> ShowOwnPlace()
        {
            yield return Wait.Until(() => _List.Object.IsActive);
            yield return Wait.Frames(2);   // the rows have their places then
            int own = m_vRankingSlots.FindIndex(slot => slot.m_pHerokuScore._HerokuID == HerokuSessionManager.HerokuId);
            float pitch = _List.ContentBounds.Size.Y / m_vRankingSlots.Count;
            // Puts the player's row near the lower edge with half of the next one below. With rows
            // of 100, a view of 500 and index 9, the offset is 10.5 × 100 - 500 = 550. For a
            // player not on the list the index is -1, which gives 50 - 500, clamped to 0: the top.
            _List.Offset = new(0, Math.Clamp((own + 1.5f) * pitch - _List.Transform.Size.Y, 0, _List.Range.Y));
        }

        /// <summary>
        /// The event names no board, so each one still updating takes it as its own. A list that
        /// arrives later still replaces the error.
        /// </summary>
        void EvPlayersDownloadFailed()
        {
            if (State == EState.UPDATING)
                State = SystemManager.IsInternetConnection ? EState.ERROR : EState.ERROR_NO_INTERNET;
        }

        void CreateSlot(HerokuLeaderboards.HerokuScore score, int index)
        {
            var slot = _Slot.Instantiate(_List.Content.Object, name: $"Player{index + 1}");
            // The delay grows with the index: at 0.15 seconds the first row waits 0 and the fourth
            // 0.45.
            slot.Init(index, score, _DelayShow * index, _LeaderboardType == ELeaderboardType.Friends);
            m_vRankingSlots.Add(slot);
        }
    }
}
