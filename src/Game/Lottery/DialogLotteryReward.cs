/*
 * Fills the prize dialog and sends the prize off when the player collects it. InitDialog must run
 * first, since the collect handler reads the Prize it stores. By then LotteryPrizes has granted
 * and saved the prize, so closing the dialog decides nothing about ownership.
 */
namespace Kroxy.Lottery;

/// <summary>Shows what the wheel has given, and sends it on its way.</summary>
public sealed class DialogLotteryReward : TDialog
{
    public static QelEvent<LotteryRewardSO, DialogLotteryReward> EventButtonCollectPressed;

    public Template<LotteryCollectedItem> _CollectedItem = null!;
    public Button _ButtonCollect = null!;
    public Image _RewardImage = null!, _BackgroundFx1 = null!, _BackgroundFx2 = null!;
    public SceneObject _QuantityRoot = null!;
    public Text _Quantity = null!, _Caption = null!;

    SceneObject? m_pEffect;

    public LotteryPrize Prize { get; private set; } = null!;

    public void InitDialog(LotteryPrize prize)
    {
        var reward = (Prize = prize).Reward;
        // An earlier collect leaves the button dead and, for a crate prize, the picture hidden, so
        // both are switched on again.
        _ButtonCollect.Interactable = _RewardImage.Enabled = true;
        var enlargement = _RewardImage.Transform.Size / prize.Picture.Size;
        // The smaller ratio is rounded up: a 250×150 frame over a 100×100 picture gives 2.5 and
        // 1.5, so Finer receives 2.
        _RewardImage.Sprite = prize.Picture.Finer(Maths.Ceiling(MathF.Min(enlargement.X, enlargement.Y)));
        _RewardImage.Color = prize.Tint;
        _QuantityRoot.SetActive(reward._Quantity > 1);
        if (reward.IsCurrency) _Quantity.SetGrouped(prize.Amount);
        else _Quantity.Value = $"×{prize.Amount}";
        _Caption.Value = reward._LIDCaption is { } caption ? LocalizationManager.singleton[caption] : "";
        (_BackgroundFx1.Color, _BackgroundFx2.Color) = (reward._ColorRewardBackgroundFX1, reward._ColorRewardBackgroundFX2);
        Destroy(m_pEffect);
        m_pEffect = reward._FxReward?.Instantiate(Object);
    }

    public void EvButtonCollectPressed()
    {
        _ButtonCollect.Interactable = false;
        Prize.Reward._Currency?.Fly(Prize.Amount, Screen.PointOf(_RewardImage.Object));
        KroxySfxManager.PlayOnceSfx(Prize.Reward._SfxCollect);
        // Raised before hiding, because LotteryRewardPanel takes the picture's sprite, size and
        // position from this dialog.
        EventButtonCollectPressed.FastInvoke(Prize.Reward, this);
        HideDialog();
    }
}
