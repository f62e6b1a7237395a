/*
 * Holds one reward's place in the tray, in two steps. RewardReveal calls Reserve while laying out
 * the slots, and ExpeditionSummaryReward calls Fill when its flight lands. Reserve must come
 * first, as Fill and the flight both read Reward.
 */
namespace Kroxy.Prizes;

/// <summary>The slot of one reward: a hollow until the reward has flown in.</summary>
public sealed class ExpeditionReward : Component
{
    /// <summary>Grows while the reward is on its way.</summary>
    public Transform _Frame = null!;

    public Image _SlotBone = null!;
    public Text _SlotCount = null!;
    public SceneObject _SlotCountRoot = null!, _FxEpic = null!, _FxDecoration = null!;
    public AudioSource _Sound = null!;
    public Vector2 _MinMaxButtonsPitch = new(1, 1.2f);

    public Reward Reward { get; private set; } = null!;

    public void Reserve(Reward reward)
    {
        Reward = reward;
        (_SlotBone.Sprite, _SlotBone.Color) = (reward._Sprite, reward._Color);
        reward.WriteCount(_SlotCount);
        // The flight scales the frame back up to one.
        _Frame.Scale = Vector2.Zero;
    }

    public void Fill()
    {
        _SlotBone.Enabled = true;
        _FxEpic.SetActive(Reward._EpicReward);
        _FxDecoration.SetActive(Reward._Type == Reward.EType.DINO_DECORATION);
        _Sound.Pitch = Dice.Range(_MinMaxButtonsPitch.X, _MinMaxButtonsPitch.Y);
        _Sound.Play();
        // A single thing shows no number, though Reserve has already written its text.
        if (Reward._Num <= 1) return;

        _SlotCountRoot.SetActive(true);
        _SlotCountRoot.Transform.Scale = Vector2.Zero;
        StartRoutine(Easing.TweenLocalScale(_SlotCountRoot.Transform, Vector2.One, 0.25f, Easing.EaseType.ElasticOut));
    }
}
