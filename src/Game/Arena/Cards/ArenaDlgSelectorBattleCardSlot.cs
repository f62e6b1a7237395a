namespace Kroxy.Arena;

/// <summary>One kind of card in the player's collection: what it does, and how many there are.</summary>
public sealed class ArenaDlgSelectorBattleCardSlot : Component
{
    public QelEvent<BattleCardSO> EventBtnSelectPressed;

    public Image _Sprite = null!, _Frame = null!, _Background = null!;
    public Text _Name = null!, _Description = null!, _NumCards = null!;
    public SceneObject _HerbIcon = null!, _CarniIcon = null!;

    /// <summary>The lock stands in place of the button if the kind of battle forbids the card.</summary>
    public SceneObject _ButtonSelect = null!, _Locked = null!;

    /// <summary>By rarity.</summary>
    public Color[] _BackgroundColors = [];
    public Sprite[] _Frames = [];

    BattleCardSO m_pSelectedCard = null!;

    /// <param name="battle">The kind of battle for which the player chooses; null for one who only looks.</param>
    public void Init(BattleCardSO card, EBattleType? battle)
    {
        m_pSelectedCard = card;
        Object.Name = card._ID;
        (_Sprite.Sprite, _Frame.Sprite) = (card.Image, _Frames[(int)card._Rarity]);
        _Background.Color = _BackgroundColors[(int)card._Rarity];
        (_Name.Value, _Description.Value) = (card.GetLocalizedName(), card.GetDescription());
        _NumCards.Value = $"×{card.NumAvailableCards}";
        _HerbIcon.SetActive(card._EffectOnDinoType == BattleCardSO.EDinoType.HERB);
        _CarniIcon.SetActive(card._EffectOnDinoType == BattleCardSO.EDinoType.CARNI);

        bool? allowed = battle is { } kind ? card.CanBeSelected(kind) : null;
        _ButtonSelect.SetActive(allowed == true);
        _Locked.SetActive(allowed == false);
    }

    public void EvBtnSelectPressed() => EventBtnSelectPressed.FastInvoke(m_pSelectedCard);
}
