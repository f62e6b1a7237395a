using Kroxy.Tests.Mining;

namespace Kroxy.Tests.Superminer;

/// <summary>The base of tests that enter a mine with an avatar, and mostly replace its ground by a drawing.</summary>
public abstract class SuperminerTest : WorldTest
{
    protected static readonly int Digs = Rounds.Usually(1);

    protected SuperminerDigManager Dig { get; private set; } = null!;
    protected SuperminerPlayer Player => Dig._Player;
    protected MineGrid Grid => Dig._Grid;

    /// <summary>As <see cref="GroundTest"/> draws it, with the avatar as '@'.</summary>
    protected string Drawing
    {
        get
        {
            int at = (Grid.NumRows - 1 - Player.Place.Y) * (Grid.NumColumns + 1) + Player.Place.X;
            return GroundTest.DrawingOf(Grid).Remove(at, 1).Insert(at, "@");
        }
    }

    protected void Enter(Place mine, Action? prepare = null)
    {
        GameContent.Register();
        SceneManagementExtension.LoadCommonScenes();
        prepare?.Invoke();
        Opening.Scene(mine.SceneName);
        Dig = Scenes.Get(mine.SceneName)!.Roots[0].Get<SuperminerDigManager>()!;
        Host.Run(1);
    }

    protected void EnterUnder(string site, Place mine) => Enter(mine, () =>
    {
        SaveGame.File.SelectedLocationID = site;
        Shared.XP.Add(100, 100);
    });

    protected void Draw(string drawing)
    {
        var plan = GroundTest.PlanOf(drawing.Replace('@', '.'));
        Dig._Finds.Clear();
        Grid.Build(plan, Grid.Rules, Dig._GroundOfTheme("earth"));
        Player.Init(plan.Places.ElementAt(drawing.Replace("/", "").IndexOf('@')), Grid);
        Dig._SuperminerCamera.Init();
        Host.Step(2);
    }

    protected Vector2 PointOf(int column, int row) => Grid.ScreenPointOf(new(column, row));

    /// <summary>Strikes the arrow keys "L", "R", "U" and "D", and lets each have its effect.</summary>
    protected void Steer(string keys)
    {
        foreach (char key in keys)
        {
            Host.Press(Key.Left + "LRUD".IndexOf(key));
            Settle();
        }
    }

    protected void Settle()
    {
        Host.Run(0.3f);
        Until(() => Grid.IsStill && !Grid.IsDigging, what: Drawing);
    }
}
