/*
 * Two displays for the battle, both driven by events. ArenaBattlePanelUI follows one side: it
 * shows the first fighter at the start, the next when it reaches the front line, and the health
 * after each hit. ArenaBattlePanelUI_KO shows the crown and the count of battles. Both leave when
 * the battle is completed.
 */
namespace Kroxy.Arena;

/// <summary>Head, name and health of whoever fights for a side.</summary>
public sealed class ArenaBattlePanelUI : Component
{
    public BattleFlow _Flow = null!;
    public BattleSide _Side = null!;
    public ObjectInOutGroup _InOut = null!;
    public Image _Head = null!;
    public Text _DinoName = null!, _Health = null!;
    public ArenaHealthProgressBarUI _HealthProgressBar = null!;
    public ArenaHealthDamageProgressBarUI _DamageProgressBar = null!;

    protected override void OnCreated()
    {
        _Flow.EventStartBattle.Listen(this, EvStartBattle);
        _Side.EventDinoEndMovingToFrontLine.Listen(this, Show);
        _Side.EventDinoTookDamage.Listen(this, EvDinoTookDamage);
        _Flow.EventBattleCompleted.Listen(this, _ => _InOut.StartTransitionOut());   // the purse comes back to this place
    }

    void EvStartBattle()
    {
        // No one has moved up yet, so the first who can fight is taken; First throws if there is
        // none.
        Show(_Side._Dinos.First(dino => dino.CanFight));
        _InOut.StartTransitionIn();
    }

    void Show(ArenaDino dino)
    {
        (_Head.Sprite, _DinoName.Value) = (dino.Species._StickerIcon, dino.Species.GetLocalizedName());
        // Clears the strip that the fighter before may have left.
        _DamageProgressBar.SetNormalizedDamage(0, 1, visible: false);
        ShowHealth(dino);
    }

    void EvDinoTookDamage(ArenaDino.AttackData hit)
    {
        var dino = hit._Dino;
        // Health is already lowered when this arrives. A hit of 50 that leaves 100 of 200 gives a
        // strip of 0.25 beside a health of 0.5.
        _DamageProgressBar.SetNormalizedDamage((float)hit._Damage / dino.BaseHealth, dino.NormalizedHealth, visible: true);
        ShowHealth(dino);
    }

    void ShowHealth(ArenaDino dino)
    {
        _HealthProgressBar.SetNormalizedHealth(dino.NormalizedHealth);
        _Health.Value = $"{dino.CurrentHealth}/{dino.BaseHealth}";
    }
}

/// <summary>The arena's crown, and which of its battles this is.</summary>
public sealed class ArenaBattlePanelUI_KO : Component
{
    public BattleFlow _Flow = null!;
    public Image _Crown = null!;
    public Text _Progress = null!;
    public ObjectInOutGroup _InOut = null!;

    protected override void OnCreated()
    {
        ArenaManager.EventStartBattle.Listen(this, EvStartBattle);
        _Flow.EventBattleCompleted.Listen(this, _ => _InOut.StartTransitionOut());
    }

    void EvStartBattle(ArenaManager arena)
    {
        _Crown.Sprite = arena.SelectedBattleSettings.LoadCrownCompleted();
        // After 2 wins of 5 this reads 3/5; the minimum keeps it at 5/5 when all are won.
        _Progress.Value = $"{Math.Min(arena.PlayerNumBattlesWon + 1, arena.ArenaNumBattles)}/{arena.ArenaNumBattles}";
        _InOut.StartTransitionIn();
    }
}
