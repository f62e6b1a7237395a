namespace Kroxy.Lottery;

using EType = LotteryRewardSO.EType;

/// <summary>What a spin has brought: so many of a reward, with the picture of the last one drawn.</summary>
public sealed record LotteryPrize(LotteryRewardSO Reward, int Amount, Sprite Picture, Color Tint);

/// <summary>
/// Hands out the wheel's prizes. From the moment a spin is paid the save names a prize that is owed for it, so that a game
/// which ends while the wheel turns loses nothing, and gains no second try.
/// </summary>
public sealed class LotteryPrizes : Asset
{
    public Rewards _Rewards = null!;
    public LotteryRewardSO[] _AllRewards = [];
    /// <summary>Given where no bone, card or piece of clothing can be drawn, and the piggy bank is full.</summary>
    public LotteryRewardSO _Substitute = null!;
    public LocationSO _LocationForEpicBones = null!;

    public LotteryRewardSO? Owed => Array.Find(_AllRewards, reward => reward.AssetName == Save._LotteryOwedPrize);

    static SaveFile Save => SaveGame.File;

    public static void Promise(LotteryRewardSO reward)
    {
        Save._LotteryOwedPrize = reward.AssetName;
        SaveGame.Save();
    }

    /// <summary>Grants it in place of whatever is owed, and saves. The counters wait for the flying coins and gems.</summary>
    public LotteryPrize Grant(LotteryRewardSO reward)
    {
        var prize = Give(reward) ?? Give(_Substitute)!;
        Save._LotteryOwedPrize = null;
        SaveGame.Save();
        return prize;
    }

    LotteryPrize? Give(LotteryRewardSO reward)
    {
        int count = reward._Quantity;
        return reward._Type switch
        {
            EType.BONE_COMMON => Drawn(Rewards.Bones(_Rewards.OpenSites(LocationSO.EType.NORMAL), count, epic: false)),
            EType.BONE_EPIC => Drawn(Rewards.Bones(_Rewards.OpenSites(LocationSO.EType.EPIC), count, epic: true))
                ?? Drawn(Rewards.Bones([_LocationForEpicBones], count, epic: true)),
            EType.CARD_COMMON => Drawn(_Rewards.Cards(BattleCardSO.ERarity.COMMON, count)),
            EType.CARD_RARE => Drawn(_Rewards.Cards(BattleCardSO.ERarity.RARE, count)),
            EType.CARD_EPIC => Drawn(_Rewards.Cards(BattleCardSO.ERarity.EPIC, count)),
            EType.DINO_DECO_COMMON => Drawn(Rewards.Decorations(_Rewards.Wardrobe.GetCommonDecorations(), count)),
            EType.DINO_DECO_EXPEDITION => Drawn(Rewards.Decorations(_Rewards.Wardrobe.GetExpeditionDecorations(), count)),
            EType.PIGGY_GEMS when reward._Currency!.Room < count => null,
            EType.COINS or EType.GEMS or EType.PIGGY_GEMS => Paid(reward.Amount),
            EType.DYNAMITES => Plain(AwardDynamites(count)),
            EType.EMPTY => Plain(0),
            _ => Unknown(),
        };

        LotteryPrize Plain(int amount) => new(reward, amount, reward._UIRewardImage, Color.White);

        LotteryPrize? Drawn(IEnumerable<Reward> draws) =>
            draws.ToList() is [.., var last] all ? new(reward, all.Count, last._Sprite, last._Color) : null;

        LotteryPrize Paid(int amount)
        {
            reward._Currency!.Earn(amount);
            return Plain(amount);
        }

        LotteryPrize? Unknown()
        {
            Log.Warning($"Not Supported Reward -> {reward._Type}");
            return null;
        }
    }

    int AwardDynamites(int charges)
    {
        string truck = _Rewards._Gameplay._DynamiteVehicle._ID;
        Save.unlockVehicle(truck);
        Save.SelectVehicle(truck);
        Save._VehiclesAbilityCounter.Add(truck, charges);
        return charges;
    }
}
