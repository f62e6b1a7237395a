namespace Kroxy.Arena;

/// <summary>A bonus for one online battle. The dinosaurs call its hooks, through the container in which it is active.</summary>
public abstract class BattleCardSO : Asset
{
    public enum ERarity { COMMON, RARE, EPIC }
    public enum EDinoType { NONE, HERB, CARNI, ALL }

    /// <summary>The card has used itself up for this battle.</summary>
    public QelEvent<BattleCardSO> EventCardConsumed;

    /// <summary>The card has taken visible effect.</summary>
    public QelEvent<BattleCardSO> EventCardBattleActivated;

    public string _ID = "BC_";
    public string _ImageAssetPath = "", _IconAssetPath = "";
    public ERarity _Rarity;

    /// <summary>Only a mark on the card.</summary>
    public EDinoType _EffectOnDinoType;

    /// <summary>A passive card glows all through the battle; the others flash when they act.</summary>
    public bool _IsPassiveCard = true;

    public string _LIDDescription = "";
    public AudioClip? _SfxActivated;
    public Template? _FxActivated;
    public Vector2 _FxActivatedOffset;
    public bool _FollowDino;

    public Sprite Image => _ImageAssetPath;
    public Sprite Icon => _IconAssetPath;

    /// <summary>How many the player owns.</summary>
    public int NumAvailableCards { get; set; }

    public bool Available => NumAvailableCards > 0;

    /// <summary>A disabled card has no effect.</summary>
    public bool IsEnabled { get; set; } = true;

    public string GetLocalizedName() => LocalizationManager.singleton[$"ID_{_ID.ToUpperInvariant()}"];

    public abstract string GetDescription();

    public virtual bool CanBeSelected(EBattleType battleType) => true;

    public virtual void EvActivated() { }
    public virtual void EvDeactivated() { }

    /// <summary>A dinosaur of the card's own side works out its values.</summary>
    public virtual void EvLocalPlayerDinoPreInitialized(ArenaDino dino, ArenaManagerDinoData data) { }

    /// <summary>A dinosaur of the other side works out its values.</summary>
    public virtual void EvRemotePlayerDinoPreInitialized(ArenaDino dino, ArenaManagerDinoData data) { }

    /// <summary>An own dinosaur is about to be hit; its defence has not counted yet.</summary>
    public virtual void EvDinoTookDamagePre(
        ArenaDino defender, ArenaDino attacker, ref int damage, ref int criticalHits, ref int furyHits)
    { }

    public virtual void EvDinoTookDamagePost(
        ArenaDino defender, ArenaDino attacker, ref int damage, ref int criticalHits, ref int furyHits)
    { }

    /// <summary>An own dinosaur begins its round.</summary>
    public virtual void EvDinoPrepareForAttack(ArenaDino dino) { }

    /// <summary>An own dinosaur is about to strike.</summary>
    public virtual void EvDinoAttack(
        ArenaDino defender, ArenaDino attacker, ref int damage, ref int criticalHits, ref int furyHits)
    { }

    /// <summary>The coins of a battle are being counted.</summary>
    public virtual void EvArenaNetworkDlgSummaryInit(ref int coins, bool won, ref List<int> extraCoins) { }

    /// <summary>Lets the effect be seen and heard on a dinosaur.</summary>
    public void BattleActivate(Transform body)
    {
        KroxySfxManager.PlaySfx(_SfxActivated);
        var effect = _FxActivated?.Instantiate(position: body.Position + _FxActivatedOffset);
        if (_FollowDino) effect?.SetParent(body.Object);
        EventCardBattleActivated.FastInvoke(this);
    }

    protected static int Percent(int percent, int amount) => Maths.Round(percent / 100f * amount);

    protected string Describe(params ReadOnlySpan<object?> values) =>
        LocalizationManager.singleton.Format(_LIDDescription, values);
}
