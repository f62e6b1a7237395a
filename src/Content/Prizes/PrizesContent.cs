namespace Kroxy.Content;

/// <summary>Rewards and their reveal.</summary>
public sealed class PrizesContent : RoomContent
{
    public const string CoinsPicture = "offers;coins_3", GemsPicture = "offers;gems_2";

    public static Rewards Rewards => field ??= new()
    {
        _Gameplay = Shared.Gameplay,
        _CoinsNo = Shared.Coins,
        _GemsNo = Shared.Gems,
        _XPNo = Shared.XP,
        _CoinsSprite = CoinsPicture,
        _BillsSprite = GemsPicture,
        _CardsContainerAll = Economy.One<BattleCardsContainer>(),
    };

    public override void Register() => Economy.Finish<ExpeditionSO>(table => table._LikesNo = Shared.Likes);
}
