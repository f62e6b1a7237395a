namespace Kroxy.Coop;

/// <summary>The dialogs of the challenge that keepers take on together, and the events that open them.</summary>
public sealed class CoopRoutes : Component
{
    public static readonly Route ChallengeSignIn = new(nameof(DialogChallengeSignIn));
    public static readonly Route ChallengeSignInAfterLeaving = ChallengeSignIn with { AfterNextHide = true };
    public static readonly Route ChallengeInfo = new(nameof(DialogChallengeInfo));
    public static readonly Route ChallengeInfoAfterSignIn = ChallengeInfo with { AfterNextHide = true };

    protected override void OnCreated()
    {
        KroxyTopPanelChallenge.EventButtonPressed.Listen(this,
            () => (SaveGame.File.HasTeam() ? ChallengeInfo : ChallengeSignIn).Open());
        DialogChallengeSignIn.EventButtonTakeChallengePressed.Listen(this, ChallengeInfoAfterSignIn.Open);
    }
}
