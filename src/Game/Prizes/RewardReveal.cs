namespace Kroxy.Prizes;

/// <summary>
/// Shows rewards one by one: each rises from the crate and, once confirmed, flies into its slot. A single one takes no more
/// than that click; after several, the player sees them all together. They are all the player's
/// before it opens; only the counters of coins and gems wait for the flight at the end.
/// </summary>
public class RewardReveal : TDialog
{
    public CurrencyVariable _CoinsNo = null!, _GemsNo = null!;
    public GameplaySO _Gameplay = null!;
    public Sprite _BillsSprite = null!;

    public RewardStage _Stage = null!;
    public ExpeditionSummaryReward _AnimReward = null!;
    public ExpeditionLayoutGroupGrid _SlotsRoot = null!;
    public Template<ExpeditionReward> _SlotTemplate = null!;
    public Button _CurrentRewardBntOk = null!, _GoHomeButton = null!;

    /// <summary>Shown if the last bone of a dinosaur is among them.</summary>
    public SceneObject _FullDinoMarker = null!;

    public AudioClip _SfxCollectCoins = null!;

    readonly List<ExpeditionReward> m_vSlots = [];
    int m_nCurrentRewardIndex;
    bool m_bReturned;

    public IReadOnlyList<ExpeditionReward> Slots => m_vSlots;

    public void EvCurrentRewardBtnOkPressed()
    {
        _CurrentRewardBntOk.Interactable = false;
        _AnimReward.StartAnimation(m_vSlots[m_nCurrentRewardIndex]);
        _Stage.Clear();
    }

    public void OnReturnToParkButton()
    {
        m_bReturned = true;
        _GoHomeButton.Interactable = false;
        m_vSlots.ForEach(LetCurrencyFly);
        HideDialog();
        OnReturned();
    }

    public override void EvKeyBackPressed() => (_GoHomeButton.Object.IsActive ? _GoHomeButton : _CurrentRewardBntOk).Press();

    protected Reward Gems(int count) => new(count, _BillsSprite, Reward.EType.BILLS) { Currency = _GemsNo };

    /// <summary>Lays out an empty slot for each reward. Call it once, before the dialog is shown.</summary>
    protected void Present(IEnumerable<Reward> rewards)
    {
        foreach (var reward in rewards)
        {
            var slot = _SlotTemplate.Instantiate(_SlotsRoot.Object, name: $"Slot{m_vSlots.Count + 1}");
            slot.Reserve(reward);
            m_vSlots.Add(slot);
        }
        _SlotsRoot.Refresh();
        foreach (var slot in m_vSlots) slot._SlotCountRoot.Transform.Scale = Vector2.One / _SlotsRoot.Transform.Scale;
        _FullDinoMarker.SetActive(SaveGame.IsSaveExists && m_vSlots.Select(slot => slot.Reward.Bone).OfType<BoneSO>()
            .GroupBy(bone => _Gameplay.GetDino($"{bone._DinoID}")!).Any(found => SaveGame.File.AreLastBones(found.Key, found)));
        _CurrentRewardBntOk.Interactable = false;
    }

    /// <summary>The player has seen everything and closed the dialog.</summary>
    protected virtual void OnReturned() { }

    protected override void OnCreated()
    {
        base.OnCreated();
        _AnimReward.EventEndShowing.Listen(this, EvAnimEndShowing);
        _Stage.EventRevealed.Listen(this, () => _CurrentRewardBntOk.Interactable = true);
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        if (m_vSlots.Count == 0) Log.Error("No Rewards From Expedition!");
        ShowCurrentReward();
    }

    protected override void OnDestroyed()
    {
        // Cut short: nothing will fly, so the counters catch up by themselves.
        foreach (var slot in m_vSlots.Where(_ => !m_bReturned)) slot.Reward.Currency?.ResetCounter();
        base.OnDestroyed();
    }

    void EvAnimEndShowing()
    {
        m_nCurrentRewardIndex++;
        ShowCurrentReward();
    }

    void ShowCurrentReward()
    {
        if (m_nCurrentRewardIndex < m_vSlots.Count) _Stage.Reveal(m_vSlots[m_nCurrentRewardIndex].Reward);
        else if (m_vSlots.Count == 1 && !_FullDinoMarker.IsActiveSelf) OnReturnToParkButton();
        else OfferWayBack();
    }

    void OfferWayBack()
    {
        _Stage.ShowFinale();
        _CurrentRewardBntOk.Object.SetActive(false);
        _GoHomeButton.Object.SetActive(true);
        _GoHomeButton.Transform.Scale = Vector2.Zero;
        StartRoutine(Easing.TweenLocalScale(_GoHomeButton.Transform, Vector2.One, 0.25f, Easing.EaseType.ElasticOut));
    }

    void LetCurrencyFly(ExpeditionReward slot)
    {
        slot.Reward.Currency?.Fly(slot.Reward._Num, slot.Transform.Position);
        if (slot.Reward._Type == Reward.EType.COINS) KroxySfxManager.PlayOnceSfx(_SfxCollectCoins);
    }
}
