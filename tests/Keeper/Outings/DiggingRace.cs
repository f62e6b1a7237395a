namespace Kroxy.Tests.Keeper;

/// <summary>The race at the pier: a look at the door, and a dig if it is on.</summary>
sealed class DiggingRace(Hands hands, Manners manners) : Outing(hands, manners)
{
    readonly IslandDigger m_pDigger = new(hands);

    public override float Pull => 0.4f;
    public override bool IsOpen => base.IsOpen && MultidigContent.Fee.Now.Coins <= Shared.Coins.RealValue / 2;

    protected override Place Place => Place.Multidig;
    protected override SceneObject? Door => Scenes.Find("DoorMultidig/Open");

    protected override bool Enter() => Hands.Until(() => Hands.Dialog is DialogMultiDig { IsActive: true });

    /// <summary>Most of the day there is nothing but a clock or the results.</summary>
    protected override bool Stay()
    {
        bool isOn = Soon(() => Hands.Tap("DialogMultiDig/ButtonJoin") || Hands.Tap("DialogMultiDig/ButtonResume"), patience: 2);
        return !isOn || Arrives() && m_pDigger.Dig() && Tap("ButtonExit") && Tap("DialogMultidigExit/ButtonPark");
    }
}
