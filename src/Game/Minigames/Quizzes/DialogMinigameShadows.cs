namespace Kroxy.Minigames;

/// <summary>The coins for having found every shadow.</summary>
public sealed class DialogMinigameShadowsCompleted : DialogPaidReward
{
    public static QelEvent EventButtonCollectPressed;

    public void InitDialog(int coins) => Present(Price.Purse._Coins, coins);

    public override void HideDialog()
    {
        if (IsHiding) return;
        base.HideDialog();
        EventButtonCollectPressed.FastInvoke();
    }
}

/// <summary>A kind word after a wrong shadow, or when the time is up.</summary>
public sealed class DialogMinigameShadowsFailed : TDialog
{
    public static QelEvent EventButtonClosePressed;

    public override void CloseDialog()
    {
        EventButtonClosePressed.FastInvoke();
        HideDialog();
    }
}
