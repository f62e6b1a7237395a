namespace Kroxy.Museum;

/// <summary>One kind of find in the album: never found, found but traded away, or held.</summary>
public class TrashBestiaryItem : Component
{
    /// <summary>The kind, and whether it is special.</summary>
    public static QelEvent<TrashSO, bool> EventPressed;

    public SceneObject _StateLocked = null!, _StateDiscovered = null!, _StateAvailable = null!;
    public Image _ImageLocked = null!, _ImageDiscovered = null!, _ImageAvailable = null!;

    /// <summary>Shows the first time that a find is seen here.</summary>
    public SceneObject? _FXNew;
    public Text? _NumItemsAvailable;

    const float Fall = 420;

    Vector2? m_vPlace;

    public TrashSO Item { get; private set; } = null!;
    public virtual bool IsSpecial => false;

    public virtual void Init(TrashSO item)
    {
        var save = SaveGame.File;
        int held = save.CollectableGet(item._ID);
        bool known = held > 0 || save.isDiscoveredID(item._ID);
        Item = item;
        _StateLocked.SetActive(!known);
        _StateDiscovered.SetActive(known && held < 1);
        _StateAvailable.SetActive(held > 0);
        _ImageLocked.Sprite = Pictures.Find($"{item._SpriteResourcePath}_outline") ?? item.Sprite;
        _ImageDiscovered.Sprite = _ImageAvailable.Sprite = item.Sprite;
        _NumItemsAvailable?.Value = $"×{held}";
        _FXNew?.SetActive(known && save.isNewDiscoveredID(item._ID));
        if (_FXNew is { IsActiveSelf: true }) save.RemoveNewDiscoveredID(item._ID);
    }

    public void Refresh() => Init(Item);

    /// <summary>Holds the find above its frame: by the whole height of its fall (1), down to not at all.</summary>
    public void Raise(float share)
    {
        m_vPlace ??= _ImageAvailable.Transform.AnchoredPosition;
        _ImageAvailable.Transform.AnchoredPosition = m_vPlace.Value + new Vector2(0, Fall * share);
    }

    public void EvItemPressed() => EventPressed.FastInvoke(Item, IsSpecial);
}

/// <summary>A find that gives a bonus, with what that comes to.</summary>
public sealed class SpecialTrashBestiaryItem : TrashBestiaryItem
{
    public Text _Description = null!, _Value = null!;

    public override bool IsSpecial => true;

    public override void Init(TrashSO item)
    {
        base.Init(item);
        if (item._Modifiers is not [var bonus, ..]) return;
        _Description.Value = LocalizationManager.singleton[bonus._BestiaryDescription];
        _Value.Value = string.Format(bonus._BesiaryValue, Maths.Round(bonus._Variable.Value));
    }
}
