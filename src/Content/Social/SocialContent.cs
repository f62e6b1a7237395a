/*
 * Ties friends and gifts into the game: Register makes the scene and dialogs known, AddToCommon
 * puts the spectator manager where it outlives single screens, and AddToPark gives a park its
 * gifts manager. CommonScene calls AddToCommon while it builds.
 */
namespace Kroxy.Content;

/// <summary>Friends, their parks, and the gifts that they leave each other.</summary>
public sealed class SocialContent : RoomContent
{
    public static KroxyTutorial_Multiplayer FirstFriends =>
        Shared.Tutorials.GetTutorial<KroxyTutorial_Multiplayer>(KroxyTutorialSO.eTutorialID.ArenaMultiplayerUnlock)!;

    public override Component Routes => new SocialRoutes();

    public override void Register()
    {
        SpectatorScene.Register();
        FriendCardLook.Register();
        FriendDialogs.Register();
        GiftDialogs.Register();
    }

    public override void AddToCommon(Scene common) =>
        common.Add(nameof(KroxySpectatorManager)).Add<KroxySpectatorManager>();

    /// <summary>
    /// The manager gets the gift's template, not a gift, so it can make as many as it needs.
    /// </summary>
    public override void AddToPark(KroxyParkManager park) =>
        park.Object.Add(Economy.Fill(new KroxyParkGiftsManager
        {
            _ParkGift = GiftBox.Template, _NumXP = Shared.XP, _FirstFriends = FirstFriends,
        }));
}
