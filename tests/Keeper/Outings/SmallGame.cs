namespace Kroxy.Tests.Keeper;

/// <summary>A quiz or the puzzle: one game, and all that it pays.</summary>
abstract class SmallGame<TGame>(Hands hands, Manners manners) : Outing(hands, manners) where TGame : Minigame
{
    const float LongestGame = 300, LongestPrize = 60;

    public override float Pull => 0.1f;

    protected TGame Game { get; private set; } = null!;

    protected override bool Stay()
    {
        Game = Scenes.FindAll<TGame>()[0];
        return Tap("ButtonStart") && Soon(IsOver, LongestGame) && Soon(HasTakenPrize, LongestPrize);
    }

    /// <summary>One look at the game, and maybe a move.</summary>
    protected abstract bool IsOver();

    /// <summary>Thinks for about so long, and is right so often.</summary>
    protected bool Knows(float seconds, float chance)
    {
        Hands.Wait(seconds * (0.6f + 0.8f * Luck.NextSingle()));
        return Luck.NextSingle() < chance;
    }

    bool HasTakenPrize()
    {
        if (Hands.Dialog is { IsActive: true }) Hands.Press(Key.Escape);
        return !Game.IsAlive || Game.IsReady;
    }
}
