/*
 * Visits the lair of the first cage that has active dinosaurs and no box, and tries one of four
 * slots on a random shelf. If that leaves an item on offer, it is bought only when cheap; the
 * visit counts as done either way.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>The lair of a cage: something from the wardrobe, or something new if it costs next to nothing.</summary>
sealed class DressingUp(Hands hands, Manners manners) : Outing(hands, manners)
{
    const int LeastOfPurse = 10;

    static readonly string[] Shelves = ["Hat", "Glasses", "Neck", "Outfit"];

    public override float Pull => 0.1f;
    public override bool IsOpen => SaveGame.File._DressRoomUnlocked && Door is not null;

    protected override Place Place => Place.DinoLair;
    protected override SceneObject? Door => KroxyParkManager.singleton.GetAllCages()
        .FirstOrDefault(cage => !cage.HasDinoBox && cage.ActiveDinos.Any())?._DressRoom;

    protected override bool Stay()
    {
        string shelf = Shelves[Luck.Next(Shelves.Length)];
        if (!Tap($"Tab{shelf}") || !Tap($"{shelf}/Slot{Luck.Next(4)}")) return false;
        Hands.Wait(1);
        var offered = Scenes.FindAll<DinoHomeDlg_BuyDecoration>().FirstOrDefault()?.SelectedItem;
        if (offered is not null && IsCheap(DinoHomeFitting.PriceOf(offered))) Hands.Tap("Board/ButtonBuy");
        return true;
    }

    /// <summary>
    /// Ten times the price must fit in the purse: 50 coins need 500. Anything that costs gems is
    /// refused.
    /// </summary>
    static bool IsCheap(Price price) => price.Coins * LeastOfPurse <= Shared.Coins.RealValue && price.Gems == 0;
}
