namespace Kroxy.Dinos;

/// <summary>
/// The battle formulas for one dinosaur and the totems behind it. Both players of a battle must arrive at the same numbers,
/// so the order of these single-precision steps must not change.
/// </summary>
readonly struct DinoStrength(DinosaurSO kind, int levelIndex, bool special, int cageTotems, int totalTotems)
{
    GameplaySO Gameplay => kind._Gameplay;
    ArenaDinoSettings.LevelSettings Level => kind._ArenaSettings[levelIndex];

    // A flat bonus is meant for a whole round and is shared out among its hits.
    float Shares => 2 * Level.TotalHits;

    float OwnPower => IfSpecial(kind._ArenaPowerMultiplier * Level._Power, kind._ArenaSpecialDinoPowerMultiplier);

    public int HP(float extra, float multiplier)
    {
        int own = Maths.Round(IfSpecial(kind._ArenaHealthMultiplier * Level._HP, kind._ArenaSpecialDinoHPMultiplier));
        float factor = 1 + multiplier + cageTotems * Gameplay._GoldStatueExtraHPPercent * 0.01f;
        return Maths.Round(totalTotems * Gameplay._GoldStatueExtraHPAllDinos + (own + extra) * factor);
    }

    public int Speed(float extra, float multiplier)
    {
        int own = Maths.Round(IfSpecial(kind._ArenaSpeedMultiplier * Level._Speed, kind._ArenaSpecialDinoSpeedMultiplier));
        int totems = cageTotems * Gameplay._GoldStatueExtraSpeed + totalTotems * Gameplay._GoldStatueExtraSpeedAllDinos;
        return Maths.Round((1 + multiplier) * (totems + extra + own));
    }

    public float Power(float extra, float multiplier)
    {
        float factor = 1 + multiplier + cageTotems * Gameplay._GoldStatueExtraPowerPercent * 0.01f;
        return factor * (OwnPower + (totalTotems * Gameplay._GoldStatueExtraPowerAllDinos + extra) / Shares);
    }

    public float Defense(float extra, int perkPercent)
    {
        float own = kind._ArenaDefenseMultiplier * Maths.Round(OwnPower);
        float factor = 1 + (perkPercent + cageTotems * Gameplay._GoldStatueExtraShieldPercent) * 0.01f;
        return extra / Shares + (totalTotems * Gameplay._GoldStatueExtraShieldAllDinos / Shares + own) * factor;
    }

    float IfSpecial(float value, float factor) => special ? value * factor : value;
}
