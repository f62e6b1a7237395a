namespace Kroxy.Tests;

public sealed class ValueDisplayTests : HudTest
{
    [WorldFact]
    public void A_counter_climbs_to_a_gain_and_jumps_to_a_payment()
    {
        var coins = new CurrencyVariable();
        coins.Init(20_000_001, int.MaxValue);
        var label = new SceneObject("Counter").Add<Text>();
        label.Object.Add(new KroxyValueCounter_TextValue { _Currency = coins, _Value = label });
        Host.Run(0.1f);
        coins.Add(10, 10);
        Host.Run(1);
        Assert.Equal("20 000 006", label.Value);
        coins.Dec(2, 2);
        Assert.Equal("20 000 009", label.Value);
    }

    [WorldTheory]
    [InlineData(3, 0, 0f)]
    [InlineData(3, 12, 0.25f)]
    [InlineData(30, 12, 1f)]
    public void A_bar_follows_its_variable(int value, int max, float share)
    {
        var variable = new IntVariable { _Max = max };
        var label = new SceneObject("Bar").Add<Text>();
        label.Object.Add(new IntVariableProgressBar { _Variable = variable, _ProgressBar = label.Transform, _ValueText = label });
        variable.SetValue(value);
        Assert.Equal(($"{value}/{max}", share), (label.Value, label.Transform.AnchorMax.X));
    }

    [WorldTheory]
    [InlineData(0, "0", 0f)]
    [InlineData(12_000_000, "12 000 000", 1f)]
    public void The_chart_ends_with_today(int income, string top, float height)
    {
        Open();
        SaveGame.File._IncomeMax = 0;
        SaveGame.File.AddDayIncome(income);
        var chart = new SceneObject("Chart");
        Image[] bars = [chart.Add("Yesterday").Add<Image>(), chart.Add("Today").Add<Image>()];
        var label = chart.Add<Text>();
        chart.Add(new IncomeChart { _ChartMaxText = label });
        Assert.Equal((top, 0f, height), (label.Value, bars[0].Transform.Scale.Y, bars[1].Transform.Scale.Y));
    }
}
