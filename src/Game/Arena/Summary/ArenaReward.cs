namespace Kroxy.Arena;

/// <summary>One reward in the row of a battle's result: its picture, and how many.</summary>
public sealed class ArenaReward : Component
{
    public enum EType { BONE, ITEM, COINS, GEMS, EGG }

    public Image _Image = null!;
    public Text _SlotCount = null!;
    public SceneObject _SlotCountRoot = null!;
    public SceneObject? _Glow, _FxEpic;
    public Vector2 _MaxSize = new(100);

    /// <summary>Of the species or the thing.</summary>
    public string ID { get; set; } = "";

    public EType RewardType { get; set; }
    public int NumItems { get; set => _SlotCount.SetGrouped(field = value); }
    public bool NumItemsVisible { set => _SlotCountRoot.SetActive(value); }
    public bool GlowVisible { set => _Glow?.SetActive(value); }
    public bool FxEpicVisible { set => _FxEpic?.SetActive(value); }

    /// <summary>Without a picture it keeps the one it has.</summary>
    public void Init(EType type, Sprite? picture, int count, Color color, string id = "")
    {
        (RewardType, NumItems, ID) = (type, count, id);
        if (picture is not null) (_Image.Sprite, _Image.Color, _Image.Transform.Size) = (picture, color, picture.Size);
        _Image.Transform.Size = Vector2.Min(_Image.Transform.Size, _MaxSize);
    }
}
