/*
 * Opens the island with the largest area as a scene of its own and times it while the camera is
 * dragged, then times a refresh of the view. Run registers a builder that hands a CrowdedDig to
 * the scene, and finds the resulting IslandView once the scene has played. CrowdedDig answers from
 * memory, so no services are needed.
 */
using Kroxy.Content;

namespace Kroxy.Bench;

/// <summary>An island of the race under clouds, half of it dug by ten players, from high up while the view moves.</summary>
sealed class LargestIsland : Scenario
{
    const string SceneName = "LargestIsland";

    int m_nFrame;

    public override void Run(string[] arguments)
    {
        Frame();
        GameContent.Register();
        SampleSaves.Huge().Store();
        Scenes.Register(SceneName, scene => IslandScene.Build(scene, Place.Multidig, new CrowdedDig()));
        Opening.Scene(SceneName);
        Play(frames: 120);
        var view = Scenes.FindAll<IslandView>().Single();
        // The diggers stand 14 cells apart, from cell 0 to cell 126, and the remainder brings them
        // back onto a smaller map.
        for (int slot = 0; slot < 10; slot++) view.ShowDigger(slot, slot * 14 % view.Dig.Map.Size, isNews: false);
        Input.Wheel(-10);
        Play(frames: 120);
        AwaitPictures();

        Report("moving, logic and draw list", FrameCost.Of(() => Move(view._Camera)), millisecondsAtMost: 1);
        Frame();
        Report("draw calls", Host.DrawCalls, "", atMost: 10);
        Report("news of the others", FrameCost.Of(view.Refresh).Milliseconds, "ms", atMost: 1);
    }

    void Move(IslandCamera camera)
    {
        // Each drag is 8 long and turns by 0.1 radians, so about 63 of them make a circle and the
        // view stays near its start. The left argument is evaluated first, so both use the same
        // new m_nFrame.
        camera.Drag(new Vector2(MathF.Sin(++m_nFrame * 0.1f), MathF.Cos(m_nFrame * 0.1f)) * 8);
        Logic();
    }

    /// <summary>Everybody digs somewhere, and nobody goes on.</summary>
    sealed class CrowdedDig : IIslandDig
    {
        public CrowdedDig()
        {
            Island = Economy.All<MultiDigIslandSO>().MaxBy(island => island._Width * island._Height)!;
            Map = new(Island, bigBones: false);
            var plan = new IslandPlan(Island, bigBones: false);
            Map.Bury(plan.ServerBones);
            Map.Decorate(plan.DecoMap);
            // Every other cell is dug, by the slots in turn: cell 18 by slot 9, cell 20 by slot 0
            // again.
            for (int cell = 0; cell < Map.Size; cell += 2) Map.Dug[cell] = cell / 2 % 10;
        }

        public MultiDigIslandSO Island { get; }
        public IslandMap Map { get; }
        public bool IsMapKnown => true;
        public bool IsHazy => true;
        public int Slot => 0;
        public int SecondsLeft => 3600;
        public (int Found, int All) Bones => (3, 22);
        public int CoinsLeft { get; set; } = 20;
        public int PiggysLeft { get; set; } = 6;
        public int PickaxesLeft { get; set; } = IIslandDig.PickaxesInSet;

        /// <summary>
        /// Both answers come before the call returns. Digging is refused, which keeps the map as it
        /// was built.
        /// </summary>
        public void TryDig(int cell, Action<bool> answer) => answer(false);
        public void AskForBones(Action<bool> answer) => answer(true);
    }
}
