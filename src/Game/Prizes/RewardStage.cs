namespace Kroxy.Prizes;

/// <summary>The middle of a <see cref="RewardReveal"/>, where one reward at a time is shown large.</summary>
public sealed class RewardStage : Component
{
    /// <summary>The reward has risen, and may be confirmed.</summary>
    public QelEvent EventRevealed;

    public ObjectInOutGroup _CurrentRewardScaleInOut = null!, _CurrentRewardItemScaleInOut = null!;
    public Image _CurrentRewardImage = null!;
    public Vector2 _CurrentRewardImageMaxSize = new(250, 250);

    /// <summary>Small pictures grow by no more than this, or they would blur.</summary>
    public float _MostMagnification = 2;

    public Text _CurrentRewardNumItems = null!;
    public SceneObject _CurrentRewardNumItemsRoot = null!;

    public Image _Card = null!, _CardFrame = null!;
    public Text _CardName = null!;

    /// <summary>By rarity.</summary>
    public Sprite[] _CardFrames = [];

    public Text _Caption = null!;

    /// <summary>By the type of the reward; cards go by their rarity.</summary>
    public string[] _LIDCaptions = [], _LIDCardCaptions = [];
    public string _LIDEpicBone = "";

    public ParticleSystem _CurrentRewardFX = null!, _CurrentEpicRewardFX = null!, _CurrentDecorationRewardFX = null!;
    public AudioSource _SfxNewItem = null!;

    /// <summary>Has the clips "Give" and "Finale".</summary>
    public ClipPlayer _Crate = null!;
    public Renderer _CrateLook = null!;

    /// <summary>In place of the crate's own look, the chest that the player has just opened.</summary>
    public Image _Chest = null!;

    ParticleSystem? m_pEffect;

    public void ComeFrom(Sprite openChest)
    {
        _CrateLook.Enabled = false;
        _Chest.Sprite = openChest;
        _Chest.Object.SetActive(true);
    }

    public void Reveal(Reward reward)
    {
        ShowPicture(reward);
        reward.WriteCount(_CurrentRewardNumItems);
        _CurrentRewardNumItemsRoot.SetActive(reward._Num >= 2);
        _Caption.Value = LocalizationManager.singleton[CaptionOf(reward)];
        m_pEffect = reward._EpicReward ? _CurrentEpicRewardFX
            : reward._Type == Reward.EType.DINO_DECORATION ? _CurrentDecorationRewardFX
            : _CurrentRewardFX;

        _Crate.Play("Give");
        _CurrentRewardItemScaleInOut.SetStateOut();
        _CurrentRewardScaleInOut.Replay();
    }

    public void Clear()
    {
        _CurrentRewardScaleInOut.SetStateOut();
        _CurrentRewardItemScaleInOut.SetStateOut();
        m_pEffect?.Stop();
    }

    public void ShowFinale() => _Crate.Play("Finale");

    protected override void OnCreated() =>
        _CurrentRewardScaleInOut.EventTransitionInCompleted.Listen(this, EvCurrentRewardEndScalling);

    void ShowPicture(Reward reward)
    {
        (_CurrentRewardImage.Sprite, _CurrentRewardImage.Color) = (reward._Sprite, reward._Color);
        _CurrentRewardImage.Transform.Size = Vector2.Min(reward._Sprite.Size * _MostMagnification, _CurrentRewardImageMaxSize);
        _CurrentRewardImage.Object.SetActive(reward.Card is null);
        _Card.Object.SetActive(reward.Card is not null);
        if (reward.Card is not { } card) return;

        (_Card.Sprite, _CardFrame.Sprite) = (card._ImageAssetPath, _CardFrames[(int)card._Rarity]);
        _CardName.Value = card.GetLocalizedName();
    }

    string CaptionOf(Reward reward) =>
        reward.Card is { } card ? _LIDCardCaptions[(int)card._Rarity]
        : reward._EpicReward ? _LIDEpicBone
        : _LIDCaptions[(int)reward._Type];

    void EvCurrentRewardEndScalling(ObjectInOutGroup group)
    {
        _CurrentRewardItemScaleInOut.StartTransitionIn();
        m_pEffect?.Play();
        _SfxNewItem.Play();
        EventRevealed.FastInvoke();
    }
}
