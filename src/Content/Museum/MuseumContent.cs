namespace Kroxy.Content;

/// <summary>The finds and their album.</summary>
public sealed class MuseumContent : RoomContent
{
    /// <summary>The percent by which special finds enlarge the bank.</summary>
    public static FloatVariable MaxCoinsInTheBank => Named<FloatVariable>();

    public override Component Routes => new MuseumRoutes();

    public override void AddToCommon(Scene common) => common.Add(nameof(TrashModifiersManager)).Add(new TrashModifiersManager
    {
        _TrashItems = Shared.Gameplay._Trash,
        _DinoBank = Economy.One<DinoBankSO>(),
        _MaxCoinsInTheBank = MaxCoinsInTheBank,
        _CoinsNo = Shared.Coins,
    });

    public static void House(KroxyParkCell cell, Vector2 plot) =>
        cell.Door(Place.Collectables, "buildings;museum", plot, scale: 0.8f);
}
