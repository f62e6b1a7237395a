namespace Kroxy.Workshop;

/// <summary>The offer for the bones in the box; while that is empty, how to fill it.</summary>
public sealed class DialogSellBones : TDialog
{
    public static QelEvent EventButtonSellPressed, EventButtonCancellPressed;

    public CurrencyVariable _CoinsNo = null!;
    public Text _BonesValue = null!;
    public SceneObject _SellRoot = null!, _InfoRoot = null!;
    public AudioClip? _SfxSold;

    int m_nTotalValue;

    public void InitDialog(int totalValue)
    {
        _BonesValue.SetGrouped(m_nTotalValue = totalValue);
        _SellRoot.SetActive(totalValue > 0);
        _InfoRoot.SetActive(totalValue < 1);
    }

    public void OnButtonSellPressed()
    {
        if (IsHiding || _CoinsNo.LacksRoomFor(m_nTotalValue)) return;
        _CoinsNo.Give(m_nTotalValue, Screen.PointOf(_BonesValue.Object));
        EventButtonSellPressed.FastInvoke();
        SaveGame.Save();

        KroxySfxManager.PlayOnceSfx(_SfxSold);
        QelAnalytics.Custom("Reconstruction.SellConfirm");
        HideDialog();
    }

    public void OnButtonCancelPressed()
    {
        EventButtonCancellPressed.FastInvoke();
        HideDialog();
    }

    /// <summary>The bones stay in the box, and the offer stands.</summary>
    public override void CloseDialog() => HideDialog();
}
