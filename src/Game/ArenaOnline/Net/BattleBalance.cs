using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Kroxy.ArenaOnline;

/// <summary>
/// All values that decide a battle, in a few letters. Each game works out the whole battle by itself, so two that differ in a
/// single one could both declare themselves the winner.
/// </summary>
static class BattleBalance
{
    public static string Digest(GameplaySO gameplay, BattleCardsContainer cards, TotemPerkContainer perks)
    {
        var values = new StringBuilder();
        foreach (var species in gameplay._Dinozaury)
            for (int level = 0; level < species.NumLevels; level++) Describe(species, level);
        foreach (var card in cards._Cards) DescribeCard(card);
        foreach (var perk in (TotemPerk[])[perks._HP, perks._Power, perks._Defense]) Add($"{perk._Value}");
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(values.ToString())))[..16];

        void Add(FormattableString value) => values.Append(value.ToString(CultureInfo.InvariantCulture)).Append(' ');

        // As a special one with totems and a bonus, so that every factor counts.
        void Describe(DinosaurSO dino, int level)
        {
            Add($"{dino._ID} {dino._DinoType} {dino.GetTotalHP(level, true, 1, 0.5f, 1, 10)}");
            Add($"{dino.GetBasePowerFloat(level, true, 1, 0.5f, 1, 10)} {dino.GetBaseDefenseFloat(level, true, 1, 1, 10, 50)}");
            Add($"{dino.GetTotalSpeed(level, true, 1, 0.5f, 1, 10)} {dino._ArenaSettings[level]._PowerRanges.BestMultiplier}");
            Add($"{dino._ArenaSettings[level]._NumAttacksPerRound} {dino._ArenaSettings[level]._NumHitsPerAttack}");
        }

        void DescribeCard(BattleCardSO card)
        {
            foreach (var field in card.GetType().GetFields().OrderBy(field => field.Name))
                if (field.FieldType.IsPrimitive || field.FieldType.IsEnum) Add($"{card._ID} {field.Name} {field.GetValue(card)}");
        }
    }
}
