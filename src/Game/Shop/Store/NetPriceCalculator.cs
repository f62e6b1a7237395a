/*
 * Estimates the income from a sale, using a tax table that is read from a content file on first
 * use.
 */
using System.Text.Json;

namespace Kroxy.Shop;

/// <summary>What is left of a price after the country's tax and the store's share.</summary>
public static class NetPriceCalculator
{
    public sealed record TaxElem(string code, float vat);

    const float OurShare = 0.7f;

    static Dictionary<string, float> m_vVatDictionary = [];
    static string m_strRegion = "";

    public static void Init()
    {
        m_strRegion = Device.Region is "" ? "US" : Device.Region.ToUpperInvariant();
        // A malformed table or a duplicate code is only logged; the rates then stay empty and
        // count as 0.
        try
        {
            var rows = JsonSerializer.Deserialize<TaxElem[]>(ContentFiles.ReadText("Taxes.json") ?? "") ?? [];
            m_vVatDictionary = rows.ToDictionary(row => row.code, row => row.vat);
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException)
        {
            Log.Warning(failure.Message);
        }
    }

    /// <summary>In the player's own country, unless another is named.</summary>
    public static decimal CalcNetPrice(decimal price, string? countryCode = null)
    {
        if (m_strRegion == "") Init();
        // Prices include tax, so it is divided out: 9.99 at a vat of 0.19 leaves 8.395, and the
        // share of that rounds to 5.88. Unlisted countries count as untaxed.
        float untaxed = 1 / (1 + m_vVatDictionary.GetValueOrDefault(countryCode?.ToUpperInvariant() ?? m_strRegion));
        return Maths.Round((float)price * untaxed * OurShare * 100) / 100m;
    }
}
