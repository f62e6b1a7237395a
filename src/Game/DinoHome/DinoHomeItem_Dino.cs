/*
 * Ties a saved dinosaur to its figure on the stage. Init builds the figure, sizes it by level and
 * dresses it from the wardrobe; after that DinoHomeFitting puts pieces on and takes them off, then
 * calls SaveDecorations to write the result back. The dictionary holds what is worn and has to
 * change together with the figure's decorations. The base class does the sliding, lifting and
 * falling, and calls Act, Face and Land for the looks.
 */
namespace Kroxy.DinoHome;

using Slot = DinosaurDecorationSO.EType;

/// <summary>A dinosaur in its home, and what it wears: one piece at most on each part of its body.</summary>
public sealed class DinoHomeItem_Dino : DinoHomeItem
{
    const float PopSeconds = 0.45f, PutOnSeconds = 0.25f;

    public DinoSticker _Sticker = null!;
    /// <summary>What a dinosaur of the top level fills, and the share of it that a hatchling does.</summary>
    public Vector2 _Room;
    public float _Youngest = 1;
    /// <summary>The dinosaur turns to the side that it runs to.</summary>
    public bool _UseFlipOnSwipe;
    public Curve _OnBuyScaleAxis = Curve.Linear, _OnPutOnScale = Curve.Constant(1);
    public Template? _FxEpicDino, _FxDressed, _FxUndressed, _FxBought, _FxLanded;
    public AudioClip? _SfxLanded;

    readonly Dictionary<Slot, DinosaurDecorationSO> m_vAvailableDecorations = [];
    Routine? m_pPop;

    public string GUID { get; private set; } = "";
    public DinoFigure Figure => _Sticker.Figure;

    /// <summary>
    /// Call it once, while the item still stands at the middle of the stage: Settle takes that
    /// position as home and multiplies the shadow's scale, so a second call would widen the shadow
    /// again.
    /// </summary>
    public void Init(DinosaurSO species, SaveFile.cZooDino record)
    {
        GUID = record._GUID ?? "";
        _Sticker.Show(species, record._Level, record._Special);
        // With 5 levels and _Youngest at 0.5, level 3 lies halfway, so the dinosaur fills 0.75 of
        // _Room.
        _Sticker.FitInto(_Room * Maths.Lerp(_Youngest, 1, Maths.InverseLerp(1, species.NumLevels, record._Level)));
        Figure.Sharpen();
        if (record._Special) _FxEpicDino?.Instantiate(Figure.Object);
        foreach (var slot in Enum.GetValues<Slot>())
            if (SaveGame.DressRoomFile.GetDecorationID(GUID, slot) is { Length: > 0 } id)
                SetDecoration(_Sticker._Gameplay.GetDinosaurDecoration(slot, id));
        Figure._Decorations.DisableAllWaterDecorations();
        // Comes after FitInto, because the shadow takes its width from the fitted figure.
        Settle(shadowWidth: _Sticker.Bounds.Width);
    }

    public DinosaurDecorationSO? GetDecoration(Slot slot) => m_vAvailableDecorations.GetValueOrDefault(slot);

    public bool HasDecoration(DinosaurDecorationSO decoration) => GetDecoration(decoration._Type) == decoration;

    public void SetDecoration(DinosaurDecorationSO? decoration)
    {
        // A null piece is only logged, and what is worn stays. Otherwise the new piece overwrites
        // the entry of its slot, which keeps it to one per slot.
        if (decoration is null) Log.Info("Set Decoration NULL");
        else Figure._Decorations.SetDecoration(m_vAvailableDecorations[decoration._Type] = decoration);
    }

    public void RemoveDecoration(DinosaurDecorationSO decoration)
    {
        Figure._Decorations.RemoveDecoration(decoration);
        // The entry goes only if this very piece holds the slot; another piece of the same type
        // stays noted.
        if (HasDecoration(decoration)) m_vAvailableDecorations.Remove(decoration._Type);
    }

    /// <summary>Notes in the wardrobe what it wears.</summary>
    public void SaveDecorations()
    {
        // Without a GUID there is no key to store under.
        if (GUID == "") return;
        // Clears first, so that a piece taken off since the last call does not linger in the
        // wardrobe. Writing the wardrobe to disk is left to the caller.
        SaveGame.DressRoomFile.RemoveAllDinoDecorations(GUID);
        foreach (var worn in m_vAvailableDecorations.Values) SaveGame.DressRoomFile.SetDecoration(GUID, worn);
    }

    /// <summary>A piece has just been put on.</summary>
    public void ShowOff(DinosaurDecorationSO decoration)
    {
        Sparkle(_FxDressed, decoration);
        Pop(decoration, _OnPutOnScale, PutOnSeconds);
    }

    /// <summary>A piece has just been taken off.</summary>
    public void PuffAway(DinosaurDecorationSO decoration) => Sparkle(_FxUndressed, decoration);

    /// <summary>A piece has been bought, and grows into its place anew.</summary>
    public void Celebrate(DinosaurDecorationSO decoration)
    {
        Sparkle(_FxBought, decoration);
        // In the air or on the run the current clip goes on; only the piece pops.
        if (IsOnTheGround && !IsSwiping) Figure._Puppet.PlayOnce("happy");
        Pop(decoration, _OnBuyScaleAxis, PopSeconds);
    }

    protected override void Act(string clip) => Figure._Puppet.Keep(clip);

    protected override void Face(bool right) => _Sticker.Face(right && _UseFlipOnSwipe);

    protected override void Land()
    {
        Figure._Puppet.PlayOnce("land");
        _FxLanded?.Instantiate(position: Transform.Position);
        KroxySfxManager.PlayOnceSfx(_SfxLanded);
    }

    void Sparkle(Template? effect, DinosaurDecorationSO decoration)
    {
        foreach (var place in Figure._Decorations.GetRenderers(decoration._Type))
            effect?.Instantiate(position: Figure._Puppet.MatrixOf(place).Translation);
    }

    void Pop(DinosaurDecorationSO decoration, Curve size, float seconds)
    {
        // The old pop stops first, because PopIn takes the scales it finds as full size and would
        // otherwise start from a half-grown piece.
        m_pPop?.Stop();
        m_pPop = StartRoutine(PopIn(Figure._Decorations.GetRenderers(decoration._Type), size, seconds));
    }

    static IEnumerator<Wait> PopIn(PuppetPiece[] places, Curve size, float seconds)
    {
        float[] fitted = Array.ConvertAll(places, place => place.Scale);
        // The finally block puts the full size back even if the iterator is disposed midway or the
        // curve does not end at 1.
        try { yield return Easing.Over(seconds, share => Scale(size.Evaluate(share))); }
        finally { Scale(1); }

        void Scale(float factor)
        {
            // Scales from the stored size, not the current one, so frames do not compound: a
            // fitted 2 becomes 1 at factor 0.5, and 2 again at factor 1.
            for (int i = 0; i < places.Length; i++) places[i].Scale = fitted[i] * factor;
        }
    }
}
