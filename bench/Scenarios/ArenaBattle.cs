/*
 * Measures a battle in the arena scene without drawing most of its frames. Run stores a park,
 * opens the arena, picks a dinosaur, starts the battle and then times 6000 frames one by one. The
 * battle is driven by Fight, which advances the clock, strikes and restores health before each
 * step of the game. Derived classes can change the arena, the chosen dinosaur and the way the
 * battle begins.
 */
using System.Diagnostics;
using Kroxy.Content;

namespace Kroxy.Bench;

/// <summary>Two legends before a full crowd, and a player who hits the flame on every line.</summary>
class ArenaBattle : Scenario
{
    BattleFlow m_pFlow = null!;

    protected virtual Place Arena => Place.Arena;
    protected virtual ArenaManagerDinoData Strongest => ArenaManager.singleton.GetAllPlayerDinos()[0];

    ArenaDinosManager_Player Player => (ArenaDinosManager_Player)m_pFlow._Player;
    bool IsStriking => IsLifted(m_pFlow._Player) || IsLifted(m_pFlow._Enemy);

    public override void Run(string[] arguments)
    {
        Frame();
        GameContent.Register();
        var park = SampleSaves.Huge();
        park.Save._ArenaTutorialShowed = true;
        park.Store();
        // From here the device's clock moves only when Fight advances it by one step, however fast
        // the frames run.
        Time.Device = DeviceClock.StoppedAt(DateTimeOffset.Now);
        Opening.Scene(Arena.SceneName);
        Fight(frames: 1200);
        DialogDinoSelector.EventDinoSelected.FastInvoke(1, Strongest);
        Fight(frames: 60);
        AwaitPictures();
        Begin();
        Fight(frames: 2000);

        // Whole rounds with their strikes; the bytes of all frames in which neither dinosaur strikes.
        var (times, bytes, frames) = (new double[6000], 0L, 0);
        foreach (ref double time in times.AsSpan())
        {
            bool wasStriking = IsStriking;
            var (before, started) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            Fight(frames: 1);
            time = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
            // A strike may begin or end within the frame, so both sides of it are checked. The
            // frame's time is already stored and still counts.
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

    protected virtual void Begin() => Scenes.FindAll<ArenaButtonStartBattle>().Single().EvBtnPressed();

    /// <summary>Keeps everybody standing, so that the battle lasts.</summary>
    void Fight(int frames)
    {
        // Looked up on the first call and kept, so the scene must be open by then.
        m_pFlow ??= Scenes.FindAll<BattleFlow>().Single();
        for (int frame = 0; frame < frames; frame++)
        {
            Time.Device.Advance(TimeSpan.FromSeconds(Time.UnscaledDelta));
            if (Player._AttackUI.GetCurrentPowerRange() is { _FuryAttack: true }) Input.Strike(Key.Left);
            Strengthen(m_pFlow._Player.SelectedDino);
            Strengthen(m_pFlow._Enemy.SelectedDino);
            Logic();
        }
    }

    static bool IsLifted(BattleSide side) => side.SelectedDino._Body._SortingGroup.Override is not null;

    /// <summary>
    /// Only a dinosaur that can still fight is topped up; any other is held at 0.
    /// </summary>
    static void Strengthen(ArenaDino dino) => dino.CurrentHealth = dino.CanFight ? 100_000 : 0;
}
