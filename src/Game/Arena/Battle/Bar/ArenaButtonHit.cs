namespace Kroxy.Arena;

/// <summary>One of the two buttons that stop the marker, for a blow or for a shield. It answers as it goes down.</summary>
public sealed class ArenaButtonHit : Component
{
    public ArenaHitData.EAttackType _AttackType;
    public Key _Key;
    public BattleFlow _Flow = null!;
    public ArenaDinosManager_Player _Side = null!;
    public Button _Button = null!;
    public ObjectInOutGroup _Fader = null!;

    public void EvBtnPressed() => _Side.Tap(_AttackType);

    protected override void OnCreated()
    {
        ArenaStartBattleCounter.EventCountingCompleted.Listen(this, _Fader.StartTransitionIn);
        _Side.EventAttackRoundBegan.Listen(this, _ => _Button.Interactable = true);
        _Side.EventReadyToExecuteAttack.Listen(this, _ => _Button.Interactable = false);
        _Flow.EventBattleCompleted.Listen(this, _ => _Fader.StartTransition(_Button.Interactable = false));
        _Flow.EventPrepareForBattle.Listen(this, _Fader.SetStateOut);
    }

    protected override void Tick()
    {
        if (_Button.Interactable && Input.Take(_Key, _Button.Object)) EvBtnPressed();
    }
}
