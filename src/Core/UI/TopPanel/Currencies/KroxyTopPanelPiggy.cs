namespace Kroxy.UI;

/// <summary>What is in the piggy bank, with a badge when it is full.</summary>
public sealed class KroxyTopPanelPiggy() : KroxyTopPanelPassingValue(KroxyCollectedResource.EType.PIGGY)
{
    public BoolVariable _PiggyUnlocked = null!;
    public CurrencyVariable _PiggyNo = null!;
    public SceneObject _MaxValue = null!;
    public ObjectInOutGroup _ScaleInOutMaxValue = null!;

    public override bool IsElementActive => _PiggyUnlocked.Value;

    // At creation, because the panel of a locked piggy bank is hidden before it has started.
    protected override void OnCreated()
    {
        base.OnCreated();
        _PiggyUnlocked.EventValueChanged.Listen(this, SetVisible);
    }

    protected override void OnStarted()
    {
        ShowBadge(pop: false);
        _PiggyNo.EventRealValueChanged.Listen(this, EvNumGemDustChanged);
        _PiggyNo.EventReset.Listen(this, () => ShowBadge(pop: false));
    }

    void EvNumGemDustChanged(CurrencyVariable piggy) => ShowBadge(pop: true);
    void ShowBadge(bool pop) => ShowMaxBadge(_MaxValue, _ScaleInOutMaxValue, _PiggyNo.IsRealValueMax, pop);
}
