namespace Kroxy.DigSite;

/// <summary>The tray in which the parts of one bone are put together. A slot is known by the picture of its part.</summary>
public sealed class BoneBox : Component
{
    public enum eBonePartSize { Size1x1, Size2x1, Size1x2, Size2x2 }

    /// <summary>A part to be buried.</summary>
    public sealed record cBonePart(Sprite _BonePart, eBonePartSize _Size)
    {
        static readonly XYOffset[][] Footprints =
            [XYOffset.Block(1, 1), XYOffset.Block(2, 1), XYOffset.Block(1, 2), XYOffset.Block(2, 2)];

        /// <summary>The cells that it covers, from the upper left to the lower right.</summary>
        public XYOffset[] GetOffsets() => Footprints[(int)_Size];
    }

    /// <summary>The place of one part: its outline, and the part itself once it is in.</summary>
    public sealed record Slot(cBonePart _Part, Image _Outline, Image _Filled)
    {
        public bool IsFilled => _Filled.Object.IsActiveSelf;
    }

    public CollectedDigItemsSet _CollectedItemsSet = null!;
    public Slot[] _BoneParts = [];
    public cBonePart[] _FalseParts = [];
    public Color _HighlightColor = new(0, 1, 0);

    /// <summary>What a full box shows, and the whole bone in that.</summary>
    public SceneObject _CompletedRoot = null!;
    public Image _CompletedBone = null!;
    public Template _CompletedBoxFX = null!;

    /// <summary>Plays whenever a part falls in.</summary>
    public ClipPlayer _Bump = null!;

    Action<BoneBox>? onBoxFull;
    Color m_DefaultBoneColor;
    Routine? m_enumHighlightTween;

    public bool BoxFull { get; private set; }
    public bool IsBegun => !BoxFull && Array.Exists(_BoneParts, static slot => slot.IsFilled);
    public DigBonesDispenser.cDispenserBone Bone { get; private set; } = null!;

    public void Init(DigBonesDispenser.cDispenserBone bone, Color color, Action<BoneBox> boxFull)
    {
        (Bone, onBoxFull, _CompletedBone.Color, m_DefaultBoneColor) = (bone, boxFull, color, _BoneParts[0]._Outline.Color);
        foreach (var slot in _BoneParts) slot._Filled.Color = color;
    }

    public IEnumerable<cBonePart> GetTrueElements() => _BoneParts.Select(slot => slot._Part);

    public IEnumerable<cBonePart> GetFalseElements() => _FalseParts;

    public bool Covers(Vector2 point) => Transform.Rect.Contains(Transform.ToLocal(point));

    public bool canPlace(Sprite part) => EmptySlotOf(part) is not null;

    public Vector2 getBonePosition(Sprite part) => EmptySlotOf(part)?._Outline.Transform.Position ?? default;

    /// <summary>Lets the part's outline glow green.</summary>
    public void HighlightBone(Sprite part)
    {
        if (EmptySlotOf(part)?._Outline is not { } outline) return;
        ResetHighlights();
        m_enumHighlightTween = StartRoutine(DigPulse.Run(
            share => ShowHighlight(outline, share), halfCycle: 0.3f, cycles: 8));
    }

    public void ResetHighlights()
    {
        m_enumHighlightTween?.Stop();
        foreach (var slot in _BoneParts) ShowHighlight(slot._Outline, 0);
    }

    public void Place(Sprite part)
    {
        if (!canPlace(part)) return;
        while (EmptySlotOf(part) is { } slot) slot._Filled.Object.SetActive(true);
        DigSiteIntro.HighlightsBoxes = false;
        _Bump.Play();
        if (Array.TrueForAll(_BoneParts, slot => slot.IsFilled)) Complete();
    }

    /// <summary>The player leaves, and what does not make a whole bone falls out.</summary>
    public void DropIncompleteBones()
    {
        foreach (var part in _BoneParts.Where(slot => !BoxFull && slot.IsFilled).Select(slot => slot._Filled))
        {
            float delay = Dice.Range(0.1f, 0.5f);
            var below = part.Transform.Position - new Vector2(0, Screen.Height);
            StartRoutine(Easing.TweenPosition(part.Transform, below, Dice.Range(1.2f, 1.8f), Easing.EaseType.CubicIn, delay));
            StartRoutine(Easing.TweenImageAlpha(part, 0, 0.4f, Easing.EaseType.Linear, delay + 0.6f));
        }
    }

    void ShowHighlight(Image outline, float share)
    {
        outline.Color = Color.Lerp(m_DefaultBoneColor, _HighlightColor, share);
        outline.Transform.Scale = new(1 + 0.12f * share);
    }

    Slot? EmptySlotOf(Sprite part)
    {
        foreach (var slot in _BoneParts)
            if (!BoxFull && slot._Part._BonePart == part && !slot.IsFilled) return slot;
        return null;
    }

    void Complete()
    {
        BoxFull = true;
        var (bone, species) = (Bone._Bone, Bone._Bone._DinoID.ToString());
        bool isNew = !SaveGame.File.GetBoneChest(species).isBoneInChest(bone._ID) && !SaveGame.File.isCageAvailable(species);
        _CollectedItemsSet.AddItem(bone.Sprite, 1, isNew, Bone._Color, species: bone._DinoID);

        foreach (var slot in _BoneParts) slot._Outline.Object.Parent!.SetActive(false);
        _CompletedRoot.SetActive(true);
        _CompletedBoxFX.Instantiate(_CompletedRoot).SiblingIndex = _CompletedBone.Object.SiblingIndex;
        onBoxFull?.Invoke(this);
    }
}
