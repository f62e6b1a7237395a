using Slot = Kroxy.Dinos.DinosaurDecorationSO.EType;

namespace Kroxy.Dinos;

/// <summary>Shows what a figure wears. Each slot is one or more places on its puppet, all with the same picture.</summary>
public sealed class DinosaurDecorations : Component
{
    public Puppet _Puppet = null!;
    public PuppetPiece[] _DecorationsHead = [];
    public PuppetPiece[] _DecorationsEyes = [];
    public PuppetPiece[] _DecorationsTorso = [];
    public PuppetPiece[] _DecorationsLegs = [];
    public PuppetPiece[] _DecorationsTail = [];

    bool m_bResetDecorationPerformed;

    PuppetPiece[] Places =>
        [.. _DecorationsHead, .. _DecorationsEyes, .. _DecorationsTorso, .. _DecorationsLegs, .. _DecorationsTail];

    public static void SetDecoration(Sprite? sprite, PuppetPiece[] places, bool hangs = false)
    {
        foreach (var place in places) (place.Sprite, place.Hangs) = (sprite, hangs);
    }

    public static void SetDecoration(DinosaurDecorationSO? decoration, PuppetPiece[] places)
    {
        if (decoration is not null) SetDecoration(decoration._Sprite, places, decoration._Hangs);
    }

    public static void ResetDecorations(PuppetPiece[] places) => SetDecoration(sprite: null, places);

    public static void DisableWaterDecorations(PuppetPiece[] places)
    {
        foreach (var place in places)
            if (place.Name == "water") place.Visible = false;
    }

    public PuppetPiece[] GetRenderers(Slot slot)
    {
        switch (slot)
        {
            case Slot.HEAD: return _DecorationsHead;
            case Slot.EYES: return _DecorationsEyes;
            case Slot.TORSO: return _DecorationsTorso;
            case Slot.LEGS: return _DecorationsLegs;
            case Slot.TAIL: return _DecorationsTail;
            default:
                Log.Warning($"Not Supprted Type -> {slot}");
                return [];
        }
    }

    /// <summary>The places that show something, from head to tail.</summary>
    public PuppetPiece[] GetAllDecorations() => Array.FindAll(Places, place => place.Sprite is not null);

    public void SetDecoration(DinosaurDecorationSO? decoration)
    {
        ResetOnce();
        if (decoration is not null) SetDecoration(decoration, GetRenderers(decoration._Type));
    }

    /// <summary>Empties the decoration's slot, whatever it shows.</summary>
    public void RemoveDecoration(DinosaurDecorationSO? decoration)
    {
        if (decoration is not null) ResetDecorations(GetRenderers(decoration._Type));
    }

    /// <summary>Shows exactly what the wardrobe has noted for a dinosaur; the eyes of a boost come off with the rest.</summary>
    public void Dress(DressRoomSaveFile wardrobe, string guid, GameplaySO gameplay)
    {
        ResetAllDecorations();
        foreach (var slot in Enum.GetValues<Slot>())
            if (wardrobe.GetDecorationID(guid, slot) is { Length: > 0 } id)
                SetDecoration(gameplay.GetDinosaurDecoration(slot, id));
    }

    /// <summary>The eyes of a training boost, in place of any glasses.</summary>
    public void InitBoostDecotation(DinosaurDecorationSO? boost) => InitBoostDecotation(boost?._Sprite);

    /// <inheritdoc cref="InitBoostDecotation(DinosaurDecorationSO?)"/>
    public void InitBoostDecotation(Sprite? boost)
    {
        if (boost is null || _DecorationsEyes.Length == 0) return;
        ResetOnce();
        SetDecoration(boost, _DecorationsEyes);
    }

    public void ResetAllDecorations() => ResetDecorations(Places);
    public void DisableAllWaterDecorations() => DisableWaterDecorations(Places);

    /// <summary>Lets copies of everything it wears fly to the lair.</summary>
    public void ReturnAllDecorations(Transform dressRoom)
    {
        var returns = new SceneObject(nameof(DressReturns)) { Sorting = new(SortingLayers.Effects) }.Add<DressReturns>();
        returns.DressRoom = dressRoom;
        foreach (var worn in GetAllDecorations()) returns.AddReturn(worn.Sprite!, _Puppet.MatrixOf(worn));
        returns.RunReturns();
    }

    protected override void OnCreated() => ResetOnce();

    /// <summary>A figure in a hidden cage is dressed before it is created, and must not lose its clothes then.</summary>
    void ResetOnce()
    {
        if (!m_bResetDecorationPerformed) ResetAllDecorations();
        m_bResetDecorationPerformed = true;
    }
}
