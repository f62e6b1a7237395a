namespace Kroxy.Coop;

/// <summary>The dialogs of the challenge that keepers take on together, and the events that open them.</summary>
public sealed class CoopRoutes : Component
{
    public static readonly Route ChallengeSignIn = new("DialogChallengeSignIn");
    public static readonly Route ChallengeInfo = new("DialogChallengeInfo");
    public static readonly Route ChallengeInfoAfterSignIn = ChallengeInfo with { AfterNextHide = true };
}
