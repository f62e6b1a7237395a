namespace Kroxy.Arena;

/// <summary>One place of a row, and the dinosaur who fights on it: its values here, its blows in the other half.</summary>
public abstract partial class ArenaDino : Component
{
    public QelEvent<ArenaDino> EventEndMovingToPosition;

    public ArenaDinoBody _Body = null!;
    public ArenaDinoMarks _Marks = null!;
    public ArenaDinoPanel? _Panel;

    /// <summary>Where the effects of cards appear.</summary>
    public Transform _SpriteRoot = null!;

    /// <summary>What the totems add to the player's dinosaurs; the computer's have none.</summary>
    public TotemPerkContainer? _TotemPerks;

    /// <summary>The cards of its own and of the opposing side; only online battles have any.</summary>
    public BattleCardsContainer? _LocalPlayerCardsContainer, _RemotePlayerCardsContainer;

    bool m_bIsInTheBattle;

    /// <summary>The fighter on this place, if there is one.</summary>
    public ArenaManagerDinoData? Data { get; private set; }

    public ArenaManagerDinoData DinoData => Data ?? throw new InvalidOperationException($"{this} is empty.");

    public int CurrentHealth { get; set; }
    public int BaseHealth { get; private set; }
    public int BasePower { get; set; }
    public int CurrentPower { get; set; }
    public int TotalPower { get; set; }
    public int TotalPowerBaseFloat { get; private set; }
    public int BaseDefense { get; private set; }
    public int TotalDefense { get; private set; }
    public int TotalDefenseBaseFloat { get; private set; }
    public int TotalSpeed { get; private set; }

    /// <summary>From cards, for the whole battle.</summary>
    public int DefensePersistent { get; set; }

    public int DefensePercentPersistent { get; set; }

    /// <summary>The shield of this round, good for one blow.</summary>
    public int DefenseTemporary { get; set; }

    public bool IsDinoInRage { get; set => _Marks.FxDinoInRageVisible = field = value; }

    public bool CanFight => CurrentHealth > 0;
    public bool IsMoving => _Body.IsMoving;
    public float NormalizedHealth => (float)CurrentHealth / Math.Max(BaseHealth, 1);
    public Vector2 InitLocalPosition => _Body._Home;
    public DinosaurSO.EDinoType DinoType => Species._DinoType;
    public DinosaurSO Species => DinoData._DinoSO;
    public ArenaDinoSettings ArenaSettings => Species._ArenaSettings;
    public ArenaDinoSettings.LevelSettings ArenaDinoLevelSettings => ArenaSettings[DinoData._Level];
    public ArenaDinoPowerRangeContainer PowerRanges => ArenaDinoLevelSettings._PowerRanges;
    public int NumAttacksPerRound => ArenaDinoLevelSettings._NumAttacksPerRound;

    /// <summary>Begins anew, outside the arena.</summary>
    public void Init(ArenaManagerDinoData? data)
    {
        (IsDinoInRage, DefenseTemporary, m_bIsInTheBattle) = (false, 0, false);
        InitDinoData(data, includeCards: true);
        _Marks.HideAll();
        _Body.Init(data);
        _Panel?.Init(this);
        _Panel?._InfoPanelRoot.SetStateOut();
    }

    /// <summary>The player has chosen another for this place. Its own values show first, then what the cards add.</summary>
    public void SwitchToDino(ArenaManagerDinoData? data)
    {
        InitDinoData(data, includeCards: false);
        _Panel?.Init(this);
        _Body.SwitchTo(data, then: () => RefreshDinoData());
    }

    /// <summary>The cards have changed.</summary>
    public void RefreshDinoData(float extraDelay = 0)
    {
        if (Data is null) return;
        InitDinoData(Data, includeCards: true);
        if (m_bIsInTheBattle) _Marks.ShowActivePowerUpsIcons(this);
        _Panel?.Refresh(this, extraDelay);
    }

    public void InitDinoData(ArenaManagerDinoData? data, bool includeCards)
    {
        (Data, DefensePersistent, DefensePercentPersistent, CurrentHealth) = (data, 0, 0, 0);
        if (data is null) return;
        data.ResetCardExtras();
        if (_TotemPerks is not null) data.InitPerks(_TotemPerks);
        if (includeCards) ApplyCards(data);

        CurrentHealth = BaseHealth = data.GetTotalHP();
        CurrentPower = BasePower = data.GetBasePower();
        (TotalPower, TotalPowerBaseFloat) = (data.GetTotalPower(), data.GetTotalPowerBaseFloat());
        (BaseDefense, TotalDefense) = (data.GetBaseDefense(), data.GetTotalDefense());
        (TotalDefenseBaseFloat, TotalSpeed) = (data.GetTotalDefenseBaseFloat(), data.GetTotalSpeed());
    }

    /// <summary>From here on its values stay, also if its boost wears off.</summary>
    public void StartBattle()
    {
        m_bIsInTheBattle = true;
        _Panel?._InfoPanelRoot.StartTransitionOut();
        _Marks.ShowActivePowerUpsIcons(this);
    }

    public void StopBattle()
    {
        m_bIsInTheBattle = false;
        UpdateBoostIsActive();
        _Panel?._InfoPanelRoot.StartTransitionIn();
    }

    public void MoveTo(Vector2 frontLine)
    {
        _Marks.FitTo(_Body);
        _Body.StepUp(frontLine, then: () => EventEndMovingToPosition.FastInvoke(this));
    }

    public void Celebrate()
    {
        DefenseTemporary = 0;
        _Marks.HideAll();
        _Body.Celebrate();
    }

    public void SaveAsKilled() => DinoData._SaveFileDino?._ArenaRebornTime = Species.GetHealingDate(DinoData._Level + 1);
    public void SaveAsAlive() => DinoData._SaveFileDino?._ArenaRebornTime = "";

    protected override void OnCreated() => TrainingCampManager.EventBoostDeactivated.Listen(this, _ => UpdateBoostIsActive());

    void ApplyCards(ArenaManagerDinoData data)
    {
        _LocalPlayerCardsContainer?.EvLocalPlayerDinoPreInitialized(this, data);
        _RemotePlayerCardsContainer?.EvRemotePlayerDinoPreInitialized(this, data);
    }

    void UpdateBoostIsActive()
    {
        if (m_bIsInTheBattle || Data is not { IsBoostActive: true, _SaveFileDino: not null } data) return;
        data.InitBoost();
        if (data.IsBoostActive) return;
        InitDinoData(data, includeCards: true);
        _Body.Dress(data);
        _Panel?.Init(this);
    }
}

/// <summary>One of the player's own, who has to heal when it has fallen.</summary>
public sealed class ArenaPlayerDino : ArenaDino
{
    protected override void EvKilled()
    {
        SaveAsKilled();
        base.EvKilled();
    }
}

/// <summary>One of the opponent's.</summary>
public sealed class ArenaEnemyDino : ArenaDino;
