namespace Kroxy.Catalogue;

/// <summary>One league of the online arena. All its ranges of ratings include both ends.</summary>
public sealed class MultiplayerLeagueSettings : Asset
{
    /// <summary>A step within a league.</summary>
    public sealed class Division
    {
        /// <summary>Stands behind the league's name.</summary>
        public string _DivisionId = "";

        public Color _DivisionColor = Color.White;

        /// <summary>The sign that its players bear.</summary>
        public Sprite _Plate = null!;

        public (int Lowest, int Highest) _ScoreRange;

        /// <summary>Gems at the end of a season, on top of the league's.</summary>
        public int _Reward;

        public bool Contains(int rating) => Holds(_ScoreRange, rating);
    }

    public (int Lowest, int Highest) _RankRange;

    /// <summary>The ratings that belonged to it in the very first season.</summary>
    public (int Lowest, int Highest) _HistoricalRankRange;

    [LocalizationID] public string _RankName = "";

    /// <summary>The arena's picture, unless <see cref="_SpriteArena"/> is set.</summary>
    public string _ArenaSprite = "";

    public Sprite? _SpriteArena;
    public Color _ArenaColor = Color.White;
    public int _BattleValue;
    public int _CoinsForLost = 5, _CoinsForWin = 10;

    /// <summary>A grown park gets at least so much of a full till.</summary>
    public float _TillShareForLost, _TillShareForWin;

    /// <summary>Gems for ending the first season here, and any later one.</summary>
    public int _InitialReward, _BaseReward;

    public Division[] _Divisions = [];

    public string LeagueName => LocalizationManager.singleton.GetText(_RankName);

    public bool Contains(int rating) => Holds(_RankRange, rating);
    public bool ContainsHistorical(int rating) => Holds(_HistoricalRankRange, rating);
    public Sprite? LoadMiniature() => _SpriteArena ?? Pictures.Find(_ArenaSprite);

    static bool Holds((int Lowest, int Highest) range, int rating) => rating >= range.Lowest && rating <= range.Highest;
}

/// <summary>The leagues, lowest first.</summary>
public sealed class MultiplayerLeagueSettingsContainer : Asset
{
    public MultiplayerLeagueSettings[] _LeagueSettings = [];

    /// <summary>Beyond the end it is the last one.</summary>
    public MultiplayerLeagueSettings this[int index] => _LeagueSettings[Math.Min(index, Length - 1)];

    public int Length => _LeagueSettings.Length;

    /// <summary>0 for a rating that no league holds.</summary>
    public int GetLeagueIndex(int rating) => Math.Max(0, Array.FindIndex(_LeagueSettings, league => league.Contains(rating)));

    /// <summary>The last league for a rating that none holds.</summary>
    public MultiplayerLeagueSettings GetSettings(int rating) =>
        Array.Find(_LeagueSettings, league => league.Contains(rating)) ?? _LeagueSettings[^1];

    /// <inheritdoc cref="GetSettings"/>
    public MultiplayerLeagueSettings GetSettingsHistorical(int rating) =>
        Array.Find(_LeagueSettings, league => league.ContainsHistorical(rating)) ?? _LeagueSettings[^1];

    public MultiplayerLeagueSettings.Division? GetDivision(int rating) =>
        Array.Find(GetSettings(rating)._Divisions, division => division.Contains(rating));

    /// <summary>The first rating of the next division; none above the last.</summary>
    public int? Above(int? rating) =>
        rating is { } known && GetDivision(known) is { } division && GetDivision(division._ScoreRange.Highest + 1) is { } next
        && next != division ? next._ScoreRange.Lowest : null;

    /// <summary>The league and the division, such as "Silver II".</summary>
    public string GetFullName(int rating)
    {
        string league = GetSettings(rating).LeagueName;
        return GetDivision(rating) is { _DivisionId: not "" and var division }
            ? LocalizationManager.singleton.Format("ID_LEAGUE_DIVISION", league, division)
            : league;
    }
}
