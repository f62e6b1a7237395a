/*
 * Tests the price of a dig and the running time of power-ups with objects made by hand. Each test
 * starts from an empty save and calls StartManager before it starts a power-up. Time then moves
 * through Host.Run, or by advancing the device clock directly. The two power-ups are fields, so
 * that the manager and the tests work on the same objects.
 */
namespace Kroxy.Tests.Balance;

/// <summary>What a dig costs, and how long a power-up lasts.</summary>
public sealed class PriceAndPowerUpTests : WorldTest
{
    readonly PowerUpSO m_pCheapDigs = new() { _Type = PowerUpSO.eType.DigCost, _Duration = 40, _Value = 0.5f };
    readonly PowerUpSO m_pIncome = new() { _Type = PowerUpSO.eType.Income, _Duration = 100 };

    /// <summary>
    /// Bone counts and running power-ups live in the save, so a new one keeps the cases
    /// independent.
    /// </summary>
    public PriceAndPowerUpTests() => SaveGame.ConsoleSetSaveFile(new());

    /// <summary>
    /// With 15 bones the price is 112; 10 percent off leaves 100.8, charged as 101, and the
    /// power-up of 0.5 brings it to 50. The rise ends at 200: 300 bones and two million cost the
    /// same.
    /// </summary>
    [WorldTheory]
    [InlineData(0, 0, false, 110)]
    [InlineData(15, 0, false, 112)]
    [InlineData(15, 10, false, 101)]
    [InlineData(15, 10, true, 50)]
    [InlineData(300, 0, false, 200)]
    [InlineData(300, 10, false, 180)]
    [InlineData(2_000_000, 0, false, 200)]
    public void A_dig_costs_more_with_every_bone_found(int bones, float discount, bool cheapDigs, int price)
    {
        var kind = new DinosaurSO { _ID = eDinoID.Dino1, _AllBones = new BoneSO[10] };
        var site = new LocationSO
        {
            _ID = "pit",
            _Gameplay = new(),
            _Dinos = [new() { _Dino = kind }, new() { _Dino = kind }],
            _DigDiscount = new() { Value = discount },
            _PowerupPrice = m_pCheapDigs,
        };
        if (bones > 0) SaveGame.File.IncreaseBoneCounter("pit", "Dino1", bones);
        StartManager();
        if (cheapDigs) m_pCheapDigs.StartPowerup();
        Assert.Equal(price, site.GetPrice());
    }

    [WorldFact]
    public void Power_ups_end_one_after_another_and_do_not_add_up()
    {
        List<string> ends = [];
        StartManager();
        m_pCheapDigs.EventDeactivated += _ => ends.Add("digs");
        m_pIncome.EventDeactivated += _ => ends.Add("income");
        PowerUpsManager.EventBoostDeactivated += _ => ends.Add("any");
        m_pIncome.StartPowerup();
        m_pCheapDigs.StartPowerup();
        Host.Run(10);
        // Starting again after 10 seconds sets a new end at 50 instead of adding up to 80. So
        // nothing has ended at 49, the digs have at 51, and the income, begun at 0 for 100
        // seconds, has at 101.
        m_pCheapDigs.StartPowerup();
        Host.Run(39);
        Assert.Empty(ends);
        Host.Run(2);
        // The power-up's own event comes before the manager's general one.
        Assert.Equal(["digs", "any"], ends);
        Assert.Equal("--:--:--", m_pCheapDigs.FormatedTimeLeft);
        Host.Run(50);
        Assert.Equal(["digs", "any", "income", "any"], ends);
    }

    [WorldFact]
    public void A_power_up_outlasts_a_restart_and_ends_though_its_manager_was_hidden()
    {
        var manager = StartManager();
        m_pIncome._Duration = 3610;
        m_pIncome.StartPowerup();
        // Without a manager the boost counts as inactive, but its time goes on running.
        Component.Destroy(manager);
        Host.Run(10.5f);
        Assert.False(m_pIncome.IsBoostActive);

        manager = StartManager();
        // 3610 less 10.5 seconds leaves about 3599.5, which is shown rounded up to the full hour.
        Assert.Equal("01h 00m 00s", m_pIncome.FormatedTimeLeft);
        manager.SetActive(false);
        // The hour passes on the clock while the hidden manager gets no chance to count it; it
        // must notice the end once it is shown again.
        Time.Device.Advance(TimeSpan.FromHours(1));
        Host.Step();
        manager.SetActive(true);
        Assert.Equal("--:--:--", m_pIncome.FormatedTimeLeft);
    }

    SceneObject StartManager()
    {
        var manager = new SceneObject("PowerUps").Add(new PowerUpsManager { _PowerUps = [m_pIncome, m_pCheapDigs] });
        // One step lets the manager start up before anything relies on it.
        Host.Step();
        return manager.Object;
    }
}
