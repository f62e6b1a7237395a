namespace Kroxy.Tests.Keeper;

/// <summary>The island behind the portal, every other day.</summary>
sealed class PortalIsland(Hands hands, Manners manners) : MapOuting(hands, manners)
{
    readonly IslandDigger m_pDigger = new(hands);

    public override float Pull => 0.8f;
    public override bool IsOpen => Shared.XP.IsAvailable(Shared.Gameplay.GetLocation("portal")!._UnlockXP)
        && LocalIslandCycle.Now.IsActive && MultidigContent.Fee.Now.Coins <= Shared.Coins.RealValue / 2;

    protected override Place Place => Place.MultidigLocal;
    protected override string Spot => "Area_portal/Site/Open";

    protected override bool Enter() => base.Enter() && Tap("DialogMultiDigLocal/ButtonDig");

    protected override bool Stay() =>
        Arrives() && m_pDigger.Dig() && Tap("ButtonExit") && Tap("DialogMultidigExit/ButtonPark");
}
