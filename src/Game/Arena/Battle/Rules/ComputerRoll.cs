namespace Kroxy.Arena;

/// <summary>The computer's round, by dice instead of the timing bar. It never guards, and its best hits count as fury.</summary>
public static class ComputerRoll
{
    public static AttackValues Roll(ArenaNetworkBotSettings tier, ArenaDinoSettings.LevelSettings level, int power)
    {
        if (level._NumAttacksPerRound > 1 && Dice.Value <= tier._MissCriticalChance) return default;

        var (damage, furyHits) = (0f, 0);
        for (int hit = 0; hit < level.TotalHits; hit++)
        {
            float share = tier._PowerLerp.GetRangeRandom(), luck = Dice.Value;
            float multiplier = luck < tier._CriticalChance + tier._MissChance ? tier._MissPowerMultiplier : tier._PowerMultiplier;
            if (luck < tier._CriticalChance) (multiplier, share, furyHits) = (tier._CriticalPowerMultiplier, 1, furyHits + 1);
            damage += multiplier * Maths.Lerp(0, power, share);
        }
        return new(Maths.Round(damage), FuryHits: furyHits);
    }
}
