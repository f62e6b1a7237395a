namespace Kroxy.Mining;

/// <summary>The end of a dig that cannot be refilled any more.</summary>
public sealed class DialogMineSummary : DialogMineHaul
{
    protected override bool EpicsGlow => true;

    public override void InitDialog(MineDig dig)
    {
        base.InitDialog(dig);
        MarkAnnounced();
    }

    public override void EvKeyBackPressed() => EvBtnBackToSaurvalePressed();
}
