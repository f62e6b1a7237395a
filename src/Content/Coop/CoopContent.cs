/*
 * Registers the looks of the challenge's dialogs, supplies its routes and puts its button on the
 * common scene; button and sign-in dialog share one variable for the current challenge.
 */
namespace Kroxy.Content;

/// <summary>The challenge that keepers take on together.</summary>
public sealed class CoopContent : RoomContent
{
    public override Component Routes => new CoopRoutes();

    public override void Register()
    {
        ChallengeSignInLook.Register();
        ChallengeInfoLook.Register();
    }

    public override void AddToCommon(Scene common)
    {
        var button = new KroxyTopPanelChallenge
        {
            _GamePlay = Shared.Gameplay, _XpNo = Shared.XP, _StonesNo = Shared.StonesNo,
            _CurrentChallenge = Shared.CurrentChallenge,
        };
        button._MarkerRoot = Markers.AddButton(common, "MarkerChallenge", button, Hue.Teal, "icons;friends", "ID_HUD_TEAM");
    }
}
