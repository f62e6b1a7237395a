namespace Kroxy.PhotoBooth;

/// <summary>One of the player's dinosaurs, alive and in its clothes.</summary>
public sealed class PhotoBoothItem_Dino : PhotoBoothItem
{
    public DinoSticker _Dino = null!;

    /// <summary>How much larger it is than in the arena.</summary>
    public float _Enlargement = 2;

    /// <summary>What it does when it is put into the picture, and when a photo is taken.</summary>
    public string _Greeting = "";

    SaveFile.cZooDino m_pRecord = null!;

    public int SlotIndex { get; private set; }
    public override (bool Vertical, bool Horizontal) Flips => (true, false);

    protected override string Key => KeyOf(m_pRecord);

    /// <summary>The name of the dinosaur's look, such as "Dino2_4", or "Dino2_S4" for a special one of the fifth level.</summary>
    public static string KeyOf(SaveFile.cZooDino dino) => $"{dino._ID}_{(dino._Special ? "S" : "")}{dino._Level - 1}";

    /// <summary>How unlike the look of that name a dinosaur is: 0 if it has that look, null if it is of another species.</summary>
    public static int? Unlikeness(SaveFile.cZooDino dino, string? key)
    {
        if (key?.Split('_') is not [var species, { Length: > 0 } look] || species != $"{dino._ID}") return null;
        bool special = look[0] == 'S';
        if (!int.TryParse(special ? look[1..] : look, out int level)) return null;
        return 2 * Math.Abs(dino._Level - 1 - level) + (special == dino._Special ? 0 : 1);
    }

    public void Init(DinosaurSO species, SaveFile.cZooDino record, int slotIndex)
    {
        (m_pRecord, SlotIndex) = (record, slotIndex);
        _Dino.Show(species, record);
        _Dino.FitInto(_Dino.Bounds.Size * _Enlargement);
        Size = _Dino.Bounds.Size;
        _Dino.Transform.LocalPosition = -_Dino.Bounds.Center;
        TouchByShape(species.GetSprite(record._Level - 1)!);
        foreach (var worn in _Dino.Figure._Decorations.GetAllDecorations()) LetTouch(worn);
    }

    public void Greet() => _Dino.Figure._Puppet.PlayOnce(_Greeting);

    public override PhotoBoothItemSaveData GetSaveData()
    {
        var record = base.GetSaveData();
        record._GUID = m_pRecord._GUID;
        return record;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _ItemRoot.EventTransitionInCompleted.Listen(this, _ => _Dino.Figure.Sharpen());
        _Lag.EventCaughtUp.Listen(this, () => _Dino.Figure.Sharpen());
    }

    // One that was stored does not spring up.
    protected override void OnStarted() => _Dino.Figure.Sharpen();

    // A new clip also opens its eyes, so nobody blinks in a photo.
    protected override void Pose()
    {
        base.Pose();
        Greet();
    }

    protected override void ShowFlips() => _Dino.Face(right: m_bFlippedVertical);

    /// <summary>Makes only the body touchable, as a box would cover what is seen under its chin or over its back.</summary>
    void TouchByShape(Sprite body)
    {
        _Dino._Collider.Enabled = false;
        _Dino.Figure.Object.Add(new SpriteCollider { Sprite = body, Box = _Dino.Figure._Puppet.Bounds });
    }

    /// <summary>A hat stands out of the body, and can be grabbed too.</summary>
    void LetTouch(PuppetPiece worn)
    {
        var shape = _Dino.Figure.Object.Add(worn.Name).Add<SpriteCollider>();
        (shape.Sprite, shape.Box) = (worn.Sprite!, worn.Sprite!.Bounds);
        shape.Transform.PlaceAt(_Dino.Figure._Puppet.MatrixOf(worn));
        Bounds = Bounds.Union(Rect.Between(Transform.ToLocal(shape.WorldBounds.Min), Transform.ToLocal(shape.WorldBounds.Max)));
    }
}
