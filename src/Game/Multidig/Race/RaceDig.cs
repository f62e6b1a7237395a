using Kroxy.Wire;

namespace Kroxy.Multidig;

/// <summary>
/// The dig of a race. The server referees it: it decides on every blow, and is asked every two seconds whether anything is new.
/// </summary>
public sealed class RaceDig : Component, IIslandDig
{
    const float SecondsBetweenPolls = 2, SecondsBetweenBlows = 0.5f;

    public GameplaySO _Gameplay = null!;
    public IslandView _View = null!;

    readonly Dictionary<int, int> m_vLastDigs = [];
    RaceLine m_pLine = null!;
    Dictionary<int, int>? m_vBoneAt;
    int m_nUnanswered;
    bool m_bSilence;
    double m_fNextPoll;

    /// <summary>A maker who opens the scene by itself gets the first island to look at.</summary>
    public MultiDigIslandSO Island =>
        field ??= _Gameplay.GetMultiDigIsland(MultiDigServer._IslandID ?? _Gameplay._MultiDigIslandsData[0]._ID)!;

    public IslandMap Map => field ??= new(Island, bigBones: false);
    public bool IsMapKnown => Players.Count > 0;
    public bool IsHazy => true;

    /// <summary>The server has not decided on the last blow or purchase yet, or does not answer at all.</summary>
    public bool IsServerAwaited => m_nUnanswered > 0 || m_bSilence;

    /// <summary>Everybody in the race, once the room has told of itself.</summary>
    public List<RacePlayer> Players { get; private set; } = [];

    public int Slot => SaveGame.File._MultiDigRoomIndex;
    public int SecondsLeft => Math.Max(0, MultiDigServer.m_ActiveTime);
    public (int Found, int All) Bones => (Players.Sum(NumBones), Map.Bones.Count);
    public int CoinsLeft { get => SaveGame.File._MultiDigCoinsNo; set => SaveGame.File._MultiDigCoinsNo = value; }
    public int PiggysLeft { get => SaveGame.File._MultiDigPiggysNo; set => SaveGame.File._MultiDigPiggysNo = value; }
    public int PickaxesLeft { get => SaveGame.File._MultiDigToolsNo; set => SaveGame.File._MultiDigToolsNo = value; }

    public void TryDig(int cell, Action<bool> answer) =>
        StartRoutine(Ask(() => m_pLine.TryMove(cell), reply => answer(TakeResult(reply, cell))));

    public void AskForBones(Action<bool> answer) => StartRoutine(Ask(() => m_pLine.Ask("GetRoom"),
        reply => answer(CellsLeft(reply)?.Values.Any(static cells => cells > 0) == true)));

    /// <summary>The player's own count without those that still wait to be picked up.</summary>
    public int NumBones(RacePlayer player) => !player.IsMe ? player.BonesNo
        : SaveGame.File._MultiDigBonesWon.Count - Map.Bones.Count(bone => bone.State == BuriedBone.EState.Won);

    protected override void OnCreated() => m_pLine = new(Object);
    protected override void OnStarted() => StartRoutine(FollowRoom());
    protected override void OnDestroyed() => m_pLine.HangUp();

    IEnumerator<Wait> Ask(Func<RaceLine.Answer> ask, Action<NamedTexts?> take)
    {
        m_nUnanswered++;
        NamedTexts? result;
        while (true)
        {
            var reply = ask();
            yield return reply;
            result = NamedTexts.Read(reply.Text);
            if (result?["isEarly"] != "true") break;
            yield return Wait.UnscaledSeconds(SecondsBetweenBlows);   // a slow line can deliver many blows at once
        }
        m_nUnanswered--;
        m_fNextPoll = 0;   // a refusal means that somebody was faster
        take(result);
    }

    /// <summary>How many cells still cover each bone.</summary>
    static Dictionary<int, int>? CellsLeft(NamedTexts? digs) => digs?.Get<Dictionary<int, int>>("BoneCounter");

    bool TakeResult(NamedTexts? result, int cell)
    {
        if (result?["status"] is null or MoveResult.Failed || result.Number("index") != cell) return false;
        Map.Dug[cell] = Slot;
        if (result["status"] == MoveResult.Bone) RacePrizes.Collect(Map, [result.Number("boneindex") ?? 0]);
        return true;
    }

    IEnumerator<Wait> FollowRoom()
    {
        string? seen = null;
        while (true)
        {
            m_fNextPoll = Time.Real + SecondsBetweenPolls;
            var mark = m_pLine.AskKey("hash");
            yield return mark;
            m_bSilence = mark.Text is null && SecondsLeft > 0;   // later the room may be gone for good
            if (mark.Text is { } news && news != seen && m_nUnanswered == 0)
            {
                var (setup, digs) = (m_pLine.Ask("GetRoomSetup"), m_pLine.Ask("GetRoom"));
                if (m_vBoneAt is null) yield return Wait.For(Survey());
                yield return setup;
                yield return digs;
                if (m_vBoneAt is not null && Show(RaceSetup.Read(setup.Text), NamedTexts.Read(digs.Text))) seen = news;
            }
            yield return Wait.Until(() => Time.Real >= m_fNextPoll);
        }
    }

    /// <summary>Asks for what never changes: what stands on the island, and where exactly its bones lie.</summary>
    IEnumerator<Wait> Survey()
    {
        var (standing, buried) = (m_pLine.AskKey("decomap"), m_pLine.Ask("GetBoneMap"));
        yield return standing;
        yield return buried;
        if (Json.Read<List<int>>(standing.Text) is not { } pairs) yield break;
        Map.Decorate(pairs);
        m_vBoneAt = NamedTexts.Read(buried.Text)?.Get<Dictionary<int, int>>("BoneMap");
    }

    /// <summary>False if something is missing, which is then asked for again.</summary>
    bool Show(RaceSetup? setup, NamedTexts? digs)
    {
        if (setup is null || digs?.Get<Dictionary<int, int>>("Map") is not { } dug) return false;
        if (Map.Bones.Count == 0) Map.Bury(setup.Bones, m_vBoneAt);
        foreach (var (cell, slot) in dug)
            if (cell >= 0 && cell < Map.Size) Map.Dug[cell] = slot;
        MultiDigServer.m_MovesNo = Map.Dug.Count;

        RacePrizes.Collect(Map, setup.BonesOfMine);
        var cellsLeft = CellsLeft(digs) ?? [];
        foreach (var bone in Map.Bones.Where(bone => bone.State == BuriedBone.EState.Buried))
            if (cellsLeft.GetValueOrDefault(bone.Index, 1) < 1) bone.State = BuriedBone.EState.Gone;

        bool isFirst = !IsMapKnown;
        Players = setup.Players;
        _View.Refresh();
        ShowDiggers(areNews: !isFirst);
        return true;
    }

    void ShowDiggers(bool areNews)
    {
        foreach (var player in Players)
        {
            if (player.LastDig is not { } cell || m_vLastDigs.GetValueOrDefault(player.Slot, -1) == cell) continue;
            m_vLastDigs[player.Slot] = cell;
            _View.ShowDigger(player.Slot, cell, isNews: areNews && !player.IsMe);
        }
    }
}
