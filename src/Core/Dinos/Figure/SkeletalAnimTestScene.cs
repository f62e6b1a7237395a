/*
 * Lines up one stand for each level of a species when it starts, and keeps their animators in a
 * list. Each button method names a trigger, and Fire sends it to that whole list, so the levels
 * perform the same move together and can be compared.
 */
namespace Kroxy.Dinos;

/// <summary>The makers' bench: every level of one species side by side, and buttons for all their moves in the arena.</summary>
public sealed class SkeletalAnimTestScene : Component
{
    public GameplaySO _Gameplay = null!;

    /// <summary>Carries an animator, and "Root/Sprite" for the figure to stand on.</summary>
    public Template _TestTemplate = null!;

    public Vector2 _StartPosition;
    public Vector2 _OffsetPosition;
    public eDinoID _DinoID = eDinoID.Dino1;

    readonly List<Animator> m_vAnimControllers = [];

    public void EvBtnPreparePressed() => Fire("DinoAttackWait");
    public void EvBtnAttackPressed() => Fire("DinoAttack");
    public void EvBtnFuryPressed(int fury) => Fire($"DinoAttackFuria{fury}");
    public void EvBtnTakeDamagePressed() => Fire("TookDamage");
    public void EvBtnTakeDamageUpPressed() => Fire("TookDamage_UP");
    public void EvBtnMissPressed(int miss) => Fire($"DinoAttackMiss{miss}");

    protected override void OnStarted()
    {
        // With an unknown species the list stays empty, so the buttons then do nothing.
        if (_Gameplay.GetDino(_DinoID) is { } dino) CreateDino(dino);
        else Log.Warning($"SkeletalAnimTestScene -> There is no species {_DinoID}.");
        foreach (var animator in m_vAnimControllers) animator.SetBool("Ready", true);
    }

    void CreateDino(DinosaurSO dino)
    {
        for (int i = 0; i < dino.NumLevels; i++)
        {
            // With an offset of (2, 0) the third level, index 2, stands 4 units right of the
            // start.
            var stand = _TestTemplate.Instantiate(Object, _StartPosition + _OffsetPosition * i);
            // A level without a figure still gets its stand and animator.
            dino.GetSkeletalTemplate(i)?.Instantiate(stand.Find("Root/Sprite"));
            var animator = stand.Get<Animator>()!;
            animator.Controller = dino._ArenaEnemyDinoAnimations;
            m_vAnimControllers.Add(animator);
        }
    }

    void Fire(string trigger)
    {
        foreach (var animator in m_vAnimControllers) animator.SetTrigger(trigger);
    }
}
