/*
 * Opens the heal dialog from the arena's team list and spends gems on the first card still
 * recovering, provided the price is small beside the purse.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>The list of fighters beside the arena: the strongest is healed at once, if that costs next to nothing.</summary>
sealed class Infirmary(Hands hands, Manners manners) : Outing(hands, manners)
{
    const int LeastOfPurse = 5;

    public override float Pull => 0.2f;
    public override bool IsOpen => base.IsOpen && ArenaManagerDinoData.InCages(Shared.Gameplay).Any(dino => dino._PauseTime > 0);

    protected override Place Place => Place.Park;
    protected override SceneObject? Door => Scenes.Find("DoorArena/Open/Team");

    protected override bool Stay()
    {
        if (!Hands.Until(() => Hands.Dialog is DialogDinoSelector { IsActive: true })) return false;
        if (!TapAny("ButtonHeal", patience: 1)) return true;
        if (!Hands.Until(() => Hands.Dialog is DialogSpeedUpDino { IsActive: true })) return false;
        var hurt = Scenes.FindAll<DinoListCard>().Find(card => card.Time > 0)!;
        // With 12 gems a price of 2 is paid, since 2 * 5 = 10 is within 12. A price of 3 gives 15,
        // so he goes without paying, and that counts as done too.
        return hurt.SpeedUpPrice * LeastOfPurse > Shared.Gems.RealValue || Tap("DialogSpeedUpDino/ButtonSpeedUp");
    }
}
