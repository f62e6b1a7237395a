/*
 * Visits the portal's island over the map. Awake and not yet dug up, it is entered and left to the
 * IslandDigger; otherwise the dialog on the map is all there is to see, and LeaveMap leads back.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>The island behind the portal. Every other day it rests, and only tells what it would cost to wake it.</summary>
sealed class PortalIsland(Hands hands, Manners manners) : MapOuting(hands, manners)
{
    readonly IslandDigger m_pDigger = new(hands);

    public override float Pull => IsAwake ? 0.8f : 0.05f;
    public override bool IsOpen => Shared.XP.IsAvailable(Shared.Gameplay.GetLocation("portal")!._UnlockXP)
        && MultidigContent.Fee.Now.Coins <= Shared.Coins.RealValue / 2;

    protected override Place Place => Place.MultidigLocal;
    protected override string Spot => "Area_portal/Site/Open";

    static bool IsAwake => LocalIslandCycle.Now.IsActive;

    protected override bool Stay()
    {
        if (!IsAwake)
            return Tap("DialogMultiDigLocal/ButtonSkip") && Hands.Until(() => Hands.Dialog is { IsActive: true }) && LeaveMap();
        if (Scenes.Find("DialogMultiDigLocal/DugUp") is { IsActive: true }) return LeaveMap();
        // Entering over the map ends with the tap on the spot, so the arrival on the island is
        // awaited only here, before the digger looks for its view.
        return Tap("DialogMultiDigLocal/ButtonDig") && Arrives() && m_pDigger.Dig()
            && Tap("ButtonExit") && Tap("DialogMultidigExit/ButtonPark");
    }
}
