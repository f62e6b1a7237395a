namespace Kroxy.Mining;

/// <summary>The dialogs that all three mines share, and the events that open them.</summary>
public sealed class MiningRoutes : Component
{
    public static readonly Route MineNoTools = new(nameof(DialogMineNoTools));
    public static readonly Route MineSummary = new(nameof(DialogMineSummary));
    public static readonly Route Pause = new(nameof(DialogDungeonPause));

    protected override void OnCreated()
    {
        MineDig.EventButtonBuyMoreShovelsPressed.Listen(this, dig =>
            MineNoTools.Open<DialogMineNoTools>(it => it.InitDialog(dig)));
        MineDig.EventCratePressed.Listen(this, dig => Pause.Open<DialogDungeonPause>(it => it.InitDialog(dig)));
        MineDig.EventDungeonCompleted.Listen(this, SumUp);
    }

    /// <summary>A dig that may still be refilled waits for the player instead.</summary>
    static void SumUp(MineDig dig)
    {
        if (!dig.IsOverForGood || KroxyParkFader.Underway is not null) return;
        DialogManager.singleton.CloseDialogs();
        MineSummary.Open<DialogMineSummary>(it => it.InitDialog(dig));
    }
}
