/*
 * Checks components that turn a variable into text, an animation, a bar or a chart. Variable and
 * display are built by hand and joined through the component's fields, so a change to the variable
 * is the only input. The chart differs in that it reads the income from the save, which is why it
 * needs Open first.
 */
namespace Kroxy.Tests.UI;

/// <summary>Counters, labels, bars and the chart that show a value.</summary>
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
        // One second covers 5 of the 10 coins gained. The payment then cuts the climb short: 20
        // 000 011 less 2 shows at once, with no time run. Numbers this large would lose an odd
        // last digit if they were counted in float.
        Assert.Equal("20 000 006", label.Value);
        coins.Dec(2, 2);
        Assert.Equal("20 000 009", label.Value);
    }

    [WorldFact]
    public void A_bounce_runs_to_its_end_however_fast_the_number_changes()
    {
        var coins = new CurrencyVariable();
        coins.Init(0, 1000);
        var bounce = new SceneObject("Counter").Add(new ObjectInOutGroup { _TimeInOut = 0.5f });
        bounce.Object.Add(new KroxyValueCounter_Bounce { _Currency = coins, _AnimCounter = bounce });
        Host.Run(1);
        int bounces = 0;
        // Subscribed after the first second, so that an opening transition is not counted. A
        // bounce restarted by each change of the number would not complete while the counter runs.
        bounce.EventTransitionInCompleted += _ => bounces++;
        coins.Add(1000, 1000);
        Host.Run(3);
        Assert.Equal(4, bounces);
    }

    [WorldTheory]
    [InlineData("", "7")]
    [InlineData("x{0}", "x7")]
    public void A_label_catches_up_with_its_variable_when_it_is_shown_again(string format, string shown)
    {
        var stones = new IntVariable();
        var label = new SceneObject("Stones").Add<Text>();
        label.Object.Add(new IntVariableToText { _Variable = stones, _ValueText = label, _Format = format });
        stones.SetValue(3);
        label.Object.SetActive(false);
        stones.SetValue(7);
        Assert.EndsWith("3", label.Value);
        label.Object.SetActive(true);
        Assert.Equal(shown, label.Value);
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
        // The share is value over max, capped at 1, so 30 of 12 fills the bar while the label
        // still says 30/12. A max of 0 must give 0 and not a failed division.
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
        // The bars are not handed to the chart, so they must be its children before it is added.
        // Today's income is the last of them, and with the maximum reset it sets the scale: 12 000
        // 000 over itself is 1.
        Image[] bars = [chart.Add("Yesterday").Add<Image>(), chart.Add("Today").Add<Image>()];
        var label = chart.Add<Text>();
        chart.Add(new IncomeChart { _ChartMaxText = label });
        Assert.Equal((top, 0f, height), (label.Value, bars[0].Transform.Scale.Y, bars[1].Transform.Scale.Y));
    }
}
