/*
 * Opens the challenge from its marker in the park, founds or joins a team if the sign-in dialog
 * appears, and then collects every reward within reach.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>The week's challenge: founds a team for it, and later collects what the stones have earned.</summary>
sealed class TeamChallenge(Hands hands, Manners manners) : Outing(hands, manners)
{
    public override float Pull => 0.2f;
    /// <summary>
    /// Asks the button itself whether it is active, in place of the base check, which also accepts
    /// things in a sleeping column.
    /// </summary>
    public override bool IsOpen => Door is { IsActive: true };

    protected override Place Place => Place.Park;
    protected override SceneObject? Door => Scenes.Find("MarkerChallenge/Look/Button");

    protected override bool Enter() =>
        Hands.Until(() => Hands.Dialog is DialogChallengeSignIn { IsActive: true } or DialogChallengeInfo { IsActive: true });

    protected override bool Stay()
    {
        if (Hands.Dialog is DialogChallengeSignIn && !FoundTeam()) return false;
        // Both ways lead here: the tasks must be on the screen before the collect buttons are
        // looked for.
        if (!Hands.Until(() => Hands.Seen("DialogChallengeInfo/Task1") is not null)) return false;
        Hands.Wait(0.5f);
        while (TapAny("ButtonCollect", patience: 0)) Hands.Wait(1);
        return true;
    }

    bool FoundTeam()
    {
        if (!Soon(() => Hands.Tap(Scenes.FindAll<InputField>()))) return false;
        Hands.Type($"Rex {Luck.Next(1000)}");
        Hands.Press(Key.Enter);
        // Whichever of the two buttons can be tapped first settles it; creating is tried before
        // joining.
        return Soon(() => Hands.Tap("Create/ButtonCreate") || Hands.Tap("Join/ButtonJoin"));
    }
}
