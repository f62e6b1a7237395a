namespace Kroxy.Lottery;

using EType = LotteryRewardSO.EType;

/// <summary>The three crates under the wheel, which count what this visit has brought.</summary>
public sealed class LotteryRewardPanel : Component
{
    /// <summary>The prize has arrived, and the next spin may be offered.</summary>
    public static QelEvent<LotteryRewardSO> EventCollectedItemTransitionCompleted;

    public float _DelayResourcesFlyingCompleted = 0.5f;
    public AudioClip _SfxCollected = null!;
    public LotteryCrate _Bones = null!, _Cards = null!, _Dynamites = null!;

    protected override void OnCreated()
    {
        DialogLotteryReward.EventButtonCollectPressed.Listen(this, (_, dialog) => StartRoutine(Collect(dialog)));
        LotteryWheel.EventLotteryWheelCompleted.Listen(this, EvLotteryWheelCompleted);
    }

    void EvLotteryWheelCompleted(LotteryWheel wheel, LotteryRewardSO reward)
    {
        if (!reward.IsBlank) return;
        KroxySfxManager.PlayOnceSfx(reward._SfxCollect);
        EventCollectedItemTransitionCompleted.FastInvoke(reward);
    }

    IEnumerator<Wait> Collect(DialogLotteryReward dialog)
    {
        var prize = dialog.Prize;
        if (prize.Reward.IsCurrency) yield return Wait.Seconds(_DelayResourcesFlyingCompleted);
        else
        {
            var crate = CrateFor(prize.Reward);
            crate._Fader.StartTransitionIn();
            yield return Wait.For(dialog._CollectedItem.Instantiate(Object).Fly(dialog._RewardImage, crate.Transform.Position));
            crate.Count(prize.Amount);
            KroxySfxManager.PlayOnceSfx(_SfxCollected);
        }
        EventCollectedItemTransitionCompleted.FastInvoke(prize.Reward);
    }

    LotteryCrate CrateFor(LotteryRewardSO reward) => reward._Type switch
    {
        EType.BONE_COMMON or EType.BONE_EPIC => _Bones,
        EType.CARD_COMMON or EType.CARD_RARE or EType.CARD_EPIC => _Cards,
        _ => _Dynamites,
    };
}

/// <summary>A crate comes into view with its first prize, and jumps at every one that drops in.</summary>
public sealed class LotteryCrate : Component
{
    public ObjectInOutGroup _Fader = null!, _Scale = null!;
    public Text _Num = null!;

    int m_nNumCollected;

    public void Count(int amount)
    {
        _Num.Value = $"{m_nNumCollected += amount}";
        _Scale.Replay();
    }
}

/// <summary>The picture of a prize on its way from the dialog into a crate.</summary>
public sealed class LotteryCollectedItem : Component
{
    public Image _Image = null!;
    /// <summary>The panel comes in by flying.</summary>
    public ObjectInOutGroup _MoverGroup = null!;
    public ObjectInOutTranslateAngle _Mover = null!;

    /// <summary>Takes the picture's place, and is gone when it has arrived.</summary>
    public IEnumerator<Wait> Fly(Image picture, Vector2 crate)
    {
        (_Image.Sprite, _Image.Color, Transform.Size) = (picture.Sprite, picture.Color, picture.Transform.Size);
        picture.Enabled = false;
        _Mover.SetFromTo(picture.Transform.Position, crate);
        _MoverGroup.Replay();
        yield return _MoverGroup.Settled;
        Destroy(Object);
    }
}
