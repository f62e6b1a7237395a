namespace Kroxy.Arena;

/// <summary>What makes a blow felt: the moment's stop, the shake, the star, and the numbers that tell what came of it.</summary>
public sealed class ArenaEffects : Component
{
    /// <summary>What flares up round a furious dinosaur when at most this share of its lines were fury hits.</summary>
    public sealed record FurySettings(int _Percent, Template _Fx);

    const float SlowMotion = 0.05f, ShortStop = 0.06f, LongStop = 0.16f;

    /// <summary>In units: a blow shakes the picture by its share of the health, and a mighty one a little more.</summary>
    const float LeastShake = 0.03f, MostShake = 0.12f, HealthOfMostShake = 2 / 3f, MightyShake = 1.3f;

    const float ShakeFading = 0.86f, UnseenShake = 0.004f, ZoomPerShake = 0.45f;

    /// <summary>How far before its middle a body is hit, as a share of its length.</summary>
    const float Chest = 0.35f;

    public BattleFlow _Flow = null!;
    public ArenaDinosManager_Player _Player = null!;
    public Camera _Camera = null!;

    /// <summary>Dims all but the two fighters during a fury.</summary>
    public ObjectInOutGroup _FuryShade = null!;

    public FurySettings[] _FuryAttack = [];
    public Template _FxDinoHitDino = null!, _FxCriticalHit = null!;

    /// <summary>Each has a label for its number or word.</summary>
    public Template _FxDamage = null!, _FxDefense = null!, _FxMiss = null!;

    [LocalizationID] public string _LIDMiss = "";
    public ParticleSystem _FxGoodTap = null!, _FxVictory = null!;

    float m_fViewWidth, m_fShake;

    protected override void OnCreated()
    {
        m_fViewWidth = _Camera.ViewWidth;
        _Player.EventAttackUIPressed.Listen(this, EvAttackUIPressed);
        ArenaDino.EventReducedDamage.Listen(this, (dino, reduced) => ShowNumber(_FxDefense, dino, $"{reduced}"));
        ArenaDino.EventMissAttack.Listen(this, (dino, _) => ShowNumber(_FxMiss, dino, LocalizationManager.singleton[_LIDMiss]));
        _Flow.EventBattleCompleted.Listen(this, EvBattleCompleted);
        foreach (var side in (BattleSide[])[_Flow._Player, _Flow._Enemy])
        {
            side.EventDinoStartsFuryAttack.Listen(this, EvFuryAttack);
            side.EventDinoTookDamage.Listen(this, EvDinoTookDamage);
        }
    }

    protected override void LateTick()
    {
        if (m_fShake == 0) return;
        m_fShake = m_fShake > UnseenShake ? m_fShake * ShakeFading : 0;
        _Camera.Shake = new(m_fShake, m_fShake / 2);
        _Camera.ViewWidth = m_fViewWidth * (1 - m_fShake * ZoomPerShake);
    }

    void EvAttackUIPressed(ArenaDinoPowerRange range)
    {
        if (range._PowerMultiplier <= 1) return;
        _FxGoodTap.Transform.Position = _Player._AttackUI._Marker.Transform.Position;
        _FxGoodTap.Play();
        m_fShake = LeastShake * range._PowerMultiplier;
        if (range._FuryAttack && _Player.Round.Running._AttackType == ArenaHitData.EAttackType.DAMAGE)
            _Player.SelectedDino._Body.Roar();
    }

    void EvFuryAttack(ArenaDino dino)
    {
        int percent = dino.NumFuryHits * 100 / dino.NumAttacksPerRound;
        Array.Find(_FuryAttack, fury => fury._Percent >= percent)?._Fx.Instantiate(Object, dino._Body.Middle);
        _FuryShade.StartTransitionIn();
    }

    void EvDinoTookDamage(ArenaDino.AttackData hit)
    {
        var body = hit._Dino._Body;
        bool mighty = hit._NumCriticalHits + hit._NumFuryHits > 0;
        var chest = body.Middle + new Vector2(body._Facing * body.Size.X * Chest, 0);
        (mighty ? _FxCriticalHit : _FxDinoHitDino).Instantiate(Object, chest);
        ShowNumber(_FxDamage, hit._Dino, hit._Passed > 0 ? $"-{hit._Passed}" : "0");
        if (mighty || !hit._Dino.CanFight) hit._Attacker._Body.Roar();

        float force = (float)hit._Passed / hit._Dino.BaseHealth / HealthOfMostShake;
        m_fShake = Maths.Lerp(LeastShake, MostShake, force) * (mighty ? MightyShake : 1);
        StartRoutine(Stop(mighty || !hit._Dino.CanFight ? LongStop : ShortStop));
    }

    void EvBattleCompleted(BattleSide winner)
    {
        _FuryShade.StartTransitionOut();
        if (winner == _Player) _FxVictory.Play();
    }

    void ShowNumber(Template number, ArenaDino dino, string text) =>
        number.Instantiate(Object, dino._Marks._Overhead.Position).GetInChildren<Text>()!.Value = text;

    IEnumerator<Wait> Stop(float seconds)
    {
        if (Time.Scale == 1)
            try
            {
                Time.Scale = SlowMotion;
                yield return Wait.UnscaledSeconds(seconds);
            }
            finally
            {
                if (Time.Scale == SlowMotion) Time.Scale = 1;
            }
        _FuryShade.StartTransitionOut();
    }
}
