using System.Diagnostics;
using Kroxy.Content;

namespace Kroxy.Bench;

/// <summary>Two legends before a full crowd, and a player who hits the flame on every line.</summary>
sealed class ArenaBattle : Scenario
{
    ArenaManager m_pArena = null!;
    ArenaDinosManager_Player m_pPlayer = null!;

    bool IsStriking => IsLifted(m_pPlayer) || IsLifted(m_pArena._EnemyAIDinosManager);

    public override void Run(string[] arguments)
    {
        Frame();
        GameContent.Register();
        var park = SampleSaves.Huge();
        park.Save._ArenaTutorialShowed = true;
        park.Store();
        Time.Device = DeviceClock.StoppedAt(DateTimeOffset.Now);
        Opening.Scene(Place.Arena.SceneName);
        Fight(frames: 1200);
        DialogDinoSelector.EventDinoSelected.FastInvoke(1, m_pArena.GetAllPlayerDinos()[0]);
        Fight(frames: 60);
        AwaitPictures();
        Scenes.FindAll<ArenaButtonStartBattle>().Single().EvBtnPressed();
        Fight(frames: 2000);

        // Whole rounds with their strikes; the bytes of all frames in which neither dinosaur strikes.
        var (times, bytes, frames) = (new double[6000], 0L, 0);
        foreach (ref double time in times.AsSpan())
        {
            bool wasStriking = IsStriking;
            var (before, started) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            Fight(frames: 1);
            time = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
            if (wasStriking || IsStriking) continue;
            (bytes, frames) = (bytes + GC.GetAllocatedBytesForCurrentThread() - before, frames + 1);
        }
        Array.Sort(times);
        Report("logic and draw list", times[times.Length / 2], "ms", atMost: 1);
        Report("slowest in a hundred", times[times.Length * 99 / 100], "ms");
        Report("between strikes, allocated", (double)bytes / frames, "bytes", atMost: 0);
        Frame();
        Report("draw calls", Host.DrawCalls, "", atMost: 10);
    }

    /// <summary>Nobody falls, so that the battle lasts.</summary>
    void Fight(int frames)
    {
        m_pArena = ArenaManager.singleton;
        m_pPlayer = m_pArena._PlayerDinosManager;
        for (int frame = 0; frame < frames; frame++)
        {
            Time.Device.Advance(TimeSpan.FromSeconds(Time.UnscaledDelta));
            if (m_pPlayer._AttackUI.GetCurrentPowerRange() is { _FuryAttack: true }) Input.Strike(Key.Left);
            Strengthen(m_pPlayer.SelectedDino);
            Strengthen(m_pArena._EnemyAIDinosManager.SelectedDino);
            Logic();
        }
    }

    static bool IsLifted(BattleSide side) => side.SelectedDino._Body._SortingGroup.Override is not null;

    static void Strengthen(ArenaDino dino) => dino.CurrentHealth = dino.CanFight ? 100_000 : 0;
}
