namespace Kroxy.ArenaOnline;

/// <summary>
/// The computer, which stands in when no person can be found. It brings a dressed team that suits the player's
/// XP; its best tier mirrors the player's own dinosaurs.
/// </summary>
public sealed class ArenaNetworkBot : Component
{
    /// <summary>The computer has taken the opponent's place.</summary>
    public static QelEvent<ArenaNetworkBot> EventStarted;

    /// <summary>The computer shows the emoticon of this number.</summary>
    public static QelEvent<int> EventPlayEmoticon;

    public ArenaNetworkManager _Arena = null!;
    public ArenaNetworkBotSettingsContainer _BotSettings = null!;
    public DinosaurDecorationsDatabaseSO _DecorationsDatabase = null!;

    /// <summary>How far above the player's XP its own may be, and the highest that it shows.</summary>
    public (int Min, int Max) _ExtraXP = (0, 5);

    public int _MaxXP = 136;

    /// <summary>How many totems more or fewer than the player it has when it mirrors the player's dinosaurs.</summary>
    public (int Min, int Max) _ExtraTotems = (-4, 5);

    /// <summary>From this XP on, this species of its has a totem.</summary>
    public int _MinXPFirstTotem = 120, _MinXPSecondTotem = 128;

    public DinosaurSO _FirstTotemDino = null!, _SecondTotemDino = null!;

    /// <summary>The XP that the player needs to dress dinosaurs. The computer wears nothing before.</summary>
    public int _DressRoomXP;

    /// <summary>How likely the computer's dinosaurs wear something there, and how likely the computer plays a card.</summary>
    public float _ProbDecorationHead = 0.5f, _ProbDecorationEyes = 0.5f, _ProbDecorationTorso = 0.5f, _ProbForOneCard = 0.5f;

    public bool IsActive { get; private set; }
    public ArenaNetworkBotSettings Settings { get; private set; } = null!;

    /// <summary>The XP and the battle value that it shows.</summary>
    public int BotXP { get; private set; }

    public int BotBattleValue { get; private set; }
    public int TotemsTotalNum { get; private set; }

    /// <summary>The player has lost again and again, and the computer goes easy. A crown has to be earned.</summary>
    bool m_bIsKind;

    int TotemsByXP => BotXP >= _MinXPSecondTotem ? 2 : BotXP >= _MinXPFirstTotem ? 1 : 0;

    /// <summary>The team for so many places, the first of which stays empty.</summary>
    public List<ArenaManagerDinoData?> DrawTeam(int places)
    {
        var team = _BotSettings.IsMirror(Settings) ? MirrorPlayer() : Recruit();
        while (team.Count >= places) team.RemoveAt(Dice.Range(0, team.Count));
        foreach (var dino in team) Dress(dino);
        BotBattleValue = Maths.Round(team.Max(dino => dino.GetBattleValue()));
        return [null, .. team];
    }

    /// <summary>A card by chance; null without luck, or without a slot for one yet.</summary>
    public BattleCardSO? DrawCard(BattleCardsContainer cards) =>
        cards.GetNumSlots(BotXP) > 0 && Dice.Value <= _ProbForOneCard ? Dice.Pick(cards._Cards) : null;

    /// <summary>The battle is over.</summary>
    public void EvStopNetworkBot() => IsActive = false;

    protected override void OnCreated() =>
        QelNetworkManager.EventTimeOutSearchingForPlayers.Listen(this, EvTimeOutSearchingForPlayers);

    /// <summary>
    /// The computer is about as far as the player. Against one who has lost again and again it steps back until its team is no
    /// stronger than the player's.
    /// </summary>
    void EvTimeOutSearchingForPlayers(QelNetworkManager network)
    {
        bool hasBadLuck = SaveGame.File._ArenaMultiplayerLostStrike >= network._NumLostStrikeToEnableBot;
        int xp = _Arena._XpSO.RealValue;
        if (!hasBadLuck) xp = Math.Min(xp + Dice.Range(_ExtraXP.Min, _ExtraXP.Max), _MaxXP);
        int tier = _BotSettings.GetIndexForRating(xp);
        m_bIsKind = hasBadLuck && !QelNetworkManager.IsTournamentBattle;
        if (m_bIsKind)
        {
            float own = StrengthOf(_Arena.Book.Team);
            do tier = Math.Max(0, tier - 1);
            while (tier > 0 && StrengthOf(TeamOf(_BotSettings._BotSettings[tier])) > own);
        }

        Settings = _BotSettings._BotSettings[tier];
        BotXP = _BotSettings.IsMirror(Settings) ? xp : _BotSettings.DrawXP(tier);
        (IsActive, TotemsTotalNum) = (true, 0);
        _Arena._EnemyPerks.SetBattlePerks(false, false, false);
        EventStarted.FastInvoke(this);
    }

    List<ArenaManagerDinoData> Recruit()
    {
        TotemsTotalNum = Settings._BotDinos[0]._TotalTotems;
        var team = TeamOf(Settings);
        if (!m_bIsKind) GrowUp(team);
        return team;
    }

    static List<ArenaManagerDinoData> TeamOf(ArenaNetworkBotSettings tier) =>
        [.. tier._BotDinos.Select(dino => new ArenaManagerDinoData(dino._Dino, dino._Level, record: null, pauseTime: 0)
        {
            _CageTotems = dino._CageTotems, _TotalNumTotems = dino._TotalTotems,
        })];

    static float StrengthOf(IEnumerable<ArenaManagerDinoData?> team) => team.Sum(dino => dino?.GetBattleValue() ?? 0);

    /// <summary>
    /// A strong team meets no weak one: the weakest grow, level by level, until both sides are equals. Who is grown up and still
    /// weaker has the player's totems.
    /// </summary>
    void GrowUp(List<ArenaManagerDinoData> team)
    {
        float wanted = StrengthOf(_Arena.Book.Team);
        while (StrengthOf(team) < wanted)
        {
            var weakest = team.Where(dino => dino._Level + 1 < dino._DinoSO.NumLevels).MinBy(dino => dino.GetBattleValue());
            if (weakest is null)
            {
                var own = _Arena.Book.Team.OfType<ArenaManagerDinoData>().ToList();
                TotemsTotalNum = own[0]._TotalNumTotems;
                foreach (var (dino, equal) in team.Zip(own)) (dino._CageTotems, dino._TotalNumTotems) = (equal._CageTotems, TotemsTotalNum);
                return;
            }
            weakest._Level++;
        }
    }

    /// <summary>Two of the player's best, with about as many totems.</summary>
    List<ArenaManagerDinoData> MirrorPlayer()
    {
        var best = _Arena.GetAllPlayerDinos().Take(_BotSettings._MirrorDinosRange).ToList();
        int totems = best[0]._TotalNumTotems + Dice.Range(_ExtraTotems.Min, _ExtraTotems.Max);
        while (best.Count > 2) best.RemoveAt(Dice.Range(0, best.Count));
        var cages = best.ConvertAll(dino => Math.Max(dino._CageTotems, HasTotem(dino._DinoSO) ? 1 : 0));

        TotemsTotalNum = Math.Max(cages.Sum(), Math.Max(totems, TotemsByXP));
        var perks = _Arena._PerksContainer;
        _Arena._EnemyPerks.SetBattlePerks(perks._HP.IsActive, perks._Power.IsActive, perks._Defense.IsActive);
        return [.. best.Zip(cages, (dino, cage) => new ArenaManagerDinoData(dino._DinoSO, dino._Level + 1, null, 0)
        {
            _CageTotems = cage, _TotalNumTotems = TotemsTotalNum,
        })];
    }

    bool HasTotem(DinosaurSO species) =>
        (BotXP >= _MinXPFirstTotem && species == _FirstTotemDino) || (BotXP >= _MinXPSecondTotem && species == _SecondTotemDino);

    void Dress(ArenaManagerDinoData dino)
    {
        dino._Decorations = [];
        if (BotXP <= _DressRoomXP) return;
        PutOn(DinosaurDecorationSO.EType.HEAD, _ProbDecorationHead);
        PutOn(DinosaurDecorationSO.EType.EYES, _ProbDecorationEyes);
        PutOn(DinosaurDecorationSO.EType.TORSO, _ProbDecorationTorso);

        void PutOn(DinosaurDecorationSO.EType place, float probability)
        {
            if (Dice.Value <= probability && _DecorationsDatabase.GetRandomDecoration(place) is { } piece)
                dino._Decorations[$"{(int)place}"] = piece._ID;
        }
    }
}
