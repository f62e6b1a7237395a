/*
 * A tap draws the reward, pays and saves it at once, and only then plays the opening, with Burst
 * sending the reward flying. Init must have been called by then, because Burst needs the park to
 * find the screen position.
 */
namespace Kroxy.LiveEvents;

/// <summary>Santa's present, lying in the park: a tap opens it for coins or for gems.</summary>
public sealed class XMasGift : Component
{
    const float SecondsToOpen = 0.1f, SecondsToVanish = 2.1f;

    public CurrencyVariable _LikesNo = null!, _CoinsNo = null!, _GemsNo = null!;
    public SceneObject _OpenFX = null!, _GiftRoot = null!;
    public KroxyParkButton _Button = null!;
    public AudioClip? _SfxOpen;
    public float _RewardMultiplier = 1;
    public int[] _GemReward = [];

    /// <summary>For each like.</summary>
    public int[] _CoinReward = [];

    KroxyParkManager m_pParkManager = null!;

    public void Init(KroxyParkManager park) => m_pParkManager = park;

    public void OnButtonClick()
    {
        // Keeps a second tap from paying again while the present is still there.
        _Button.Interactable = false;
        // Coins are rounded up: 15 likes, a multiplier of 0.5 and a pick of 3 make 22.5, so 23.
        var (purse, amount) = Dice.Value > 0.5f
            ? (_CoinsNo, (int)MathF.Ceiling(_RewardMultiplier * _LikesNo.RealValue * Dice.Pick(_CoinReward)))
            : (_GemsNo, Dice.Pick(_GemReward));
        purse.Earn(amount);
        SaveGame.File._SeasonGiftPlaceID2020 = "";
        SaveGame.Save();

        _OpenFX.SetActive(true);
        KroxySfxManager.PlayOnceSfx(_SfxOpen);
        CallAfter(SecondsToOpen, () => Burst(purse, amount));
        // This comes 2.2 seconds after the tap, when Burst has already read the position.
        CallAfter(SecondsToOpen + SecondsToVanish, Object.Destroy);
    }

    void Burst(CurrencyVariable purse, int amount)
    {
        _GiftRoot.SetActive(false);
        purse.Fly(amount, m_pParkManager.ParkToScreenPoint(Transform.Position), behindDialogs: true);
    }
}
