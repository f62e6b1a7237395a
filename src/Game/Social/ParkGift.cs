namespace Kroxy.Social;

/// <summary>What a gift box can hold: coins, or gems if it has no coins.</summary>
public sealed class ParkGiftRewardSO : Asset
{
    public int _NumGems, _NumCoins;
}

/// <summary>A friend's gift box in the park.</summary>
public sealed class ParkGift : Component
{
    public static QelEvent<ParkGift> EventPressed;

    public ObjectInOutGroup _InOut = null!;

    /// <summary>The box, and the papers of which each friend uses one.</summary>
    public SpriteRenderer _Paper = null!;
    public Sprite[] _Papers = [];

    /// <summary>Shown while the services are asked whether the gift is still there.</summary>
    public SceneObject _StateCollecting = null!;

    public Template _Fx = null!;
    public AudioClip? _SfxOpen;
    public ParkGiftRewardSO[] _Rewards = [];

    FriendlyGiftNetworkData m_pGift = new("", 0, "");

    /// <summary>What was in it, once it is open.</summary>
    public (CurrencyVariable Currency, int Amount) Reward { get; private set; }

    /// <summary>The place on which it lies.</summary>
    public string ID => m_pGift._GiftID;

    public int PlayerID => m_pGift._FriendID;

    /// <summary>While set, further taps count for nothing.</summary>
    public bool IsCollecting
    {
        get;
        set
        {
            field = value;
            _StateCollecting.SetActive(value);
        }
    }

    public void Init(FriendlyGiftNetworkData gift)
    {
        m_pGift = gift;
        _Paper.Sprite = _Papers[gift._FriendID % _Papers.Length];
    }

    public void OnPressed()
    {
        if (!IsCollecting && _InOut.IsInState(ObjectInOutGroup.EState.IN)) EventPressed.FastInvoke(this);
    }

    /// <summary>The lid flies off.</summary>
    public void Collect()
    {
        _Fx.Instantiate(position: Transform.Position);
        KroxySfxManager.PlayOnceSfx(_SfxOpen);
        Hide();
    }

    public void Hide()
    {
        _InOut.EventTransitionOutCompleted.Listen(this, _ => Object.Destroy());
        _InOut.StartTransitionOut();
    }

    /// <summary>Draws what is in it, and pays that.</summary>
    /// <param name="perCoin">The more visitors like the park, the more coins.</param>
    public void Pay(float perCoin)
    {
        var drawn = Dice.Pick(_Rewards);
        Reward = drawn._NumCoins >= 1
            ? (Price.Purse._Coins, (int)MathF.Ceiling(perCoin * drawn._NumCoins))
            : (Price.Purse._Gems, drawn._NumGems);
        Reward.Currency.Earn(Reward.Amount);
        SaveGame.Save();
    }

    /// <summary>Friends may have changed their name since.</summary>
    public string GetCurrentPlayerName() =>
        HerokuLeaderboards.GetFriendAlias(PlayerID) is { Length: > 0 } current ? current : m_pGift._FriendAlias;
}

/// <summary>A gift as the game keeps it: its place in the park, and who it is from.</summary>
public sealed record FriendlyGiftNetworkData(string _GiftID, int _FriendID, string _FriendAlias);
