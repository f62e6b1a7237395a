namespace Kroxy.UI;

/// <summary>The park's income of the last days. Each child is a bar, the last one today's; the scale only ever grows.</summary>
public sealed class IncomeChart : Component
{
    const int NoBar = -1;

    public Text _ChartMaxText = null!;

    protected override void OnShown()
    {
        var save = SaveGame.File;
        var bars = Object.Children;
        int[] incomes = [.. Enumerable.Range(0, bars.Count).Reverse().Select(daysAgo => save.GetIncomeStats(daysAgo))];
        save._IncomeMax = incomes.Append(save._IncomeMax).Max();
        _ChartMaxText.SetGrouped(save._IncomeMax);
        foreach (var (bar, income) in bars.Zip(incomes))
        {
            bar.SetActive(income != NoBar);
            bar.GetInChildren<Image>()?.Transform.Scale = new(1, Maths.InverseLerp(0, save._IncomeMax, income));
        }
    }
}
