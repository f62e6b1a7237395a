/*
 * Subscribes on creation to events of the dig, the grid, its gas and the crate, and answers them
 * with clips. Clips that go through Play are noted in a shared list and sound once until LateTick
 * empties it. Landings and the two tool sounds go round that list.
 */
namespace Kroxy.Mining;

/// <summary>Answers what happens in a mine with its sounds.</summary>
public sealed class MineSfx : Component
{
    /// <summary>What a falling thing sounds like as it comes down.</summary>
    public sealed record Landing(MineItem.EType Type, AudioClip OnRock, AudioClip OnSand) : IShared;

    public MineGrid _Grid = null!;
    public MineCrate _Crate = null!;
    public AudioClip _SfxBoneGrabbed = null!, _SfxItemGrabbed = null!, _SfxBoneCollect = null!, _SfxItemCollect = null!;
    public AudioClip _SfxItemSlide = null!, _SfxRockDestroyedHitBottom = null!;
    public AudioClip _SfxGasCreated = null!;
    public Landing[] _Landings = [];

    /// <summary>Two sounds that begin anew instead of sounding over themselves.</summary>
    public AudioSource _SfxMoreTools = null!, _SfxNoMoreTools = null!;

    readonly List<AudioClip> m_vJustPlayed = [];

    protected override void OnCreated()
    {
        MineDig.EventBoughtTools.Listen(this, _ => _SfxMoreTools.Play());
        MineDig.EventPressedButNoTools.Listen(this, EvPressedButNoTools);
        MineDig.EventItemCollected.Listen(this, find => Play(find, _SfxBoneGrabbed, _SfxItemGrabbed));
        _Crate.EventLanded.Listen(this, find => Play(find, _SfxBoneCollect, _SfxItemCollect));
        _Grid.EventStartMoving.Listen(this, EvStartMoving);
        _Grid.EventEndMoving.Listen(this, EvEndMoving);
        _Grid.EventCellDestroyed.Listen(this, cell => Play(cell._SfxDestroyed));
        _Grid.EventRockDestroyed.Listen(this, _ => Play(_SfxRockDestroyedHitBottom));
        // Gas sounds only while the count is exactly 1; with 2 active, Play gets null and stays
        // silent.
        _Grid._Gas.EventGasCreated.Listen(this, gas => Play(gas.NumActiveGas == 1 ? _SfxGasCreated : null));
    }

    protected override void LateTick() => m_vJustPlayed.Clear();

    void EvPressedButNoTools(MineDig dig)
    {
        // WasOffered holds until a refill or a new dig clears it, and the sound stays off that
        // long.
        if (!dig.WasOffered) _SfxNoMoreTools.Play();
    }

    void EvStartMoving(MineItem_Moving item)
    {
        // In a straight fall X is 0, so only a rock that moves sideways is heard here.
        if (item is { Type: MineItem.EType.ROCK, GravityActive: true, CurrentDirection.X: not 0 }) Play(_SfxItemSlide);
    }

    void EvEndMoving(MineItem_Moving item)
    {
        // A thing that stops at Y 4 is judged by the cell at Y 3; whatever is not rock there
        // counts as sand.
        bool onRock = _Grid.Holds(item.Place with { Y = item.Place.Y - 1 }, MineItem.EType.ROCK);
        foreach (var landing in _Landings)
            if (landing.Type == item.Type)
                KroxySfxManager.PlayOnceSfx(onRock ? landing.OnRock : landing.OnSand);
    }

    /// <summary>
    /// Piles give null, since HiddenPile.Fly plays their own clips.
    /// </summary>
    void Play(HiddenFind find, AudioClip bone, AudioClip collectable) =>
        Play(find switch { HiddenBone => bone, HiddenTrash => collectable, _ => null });

    // A blast breaks four cells in one frame: four times the same sound would only be too loud.
    void Play(AudioClip? clip)
    {
        if (clip is null || m_vJustPlayed.Contains(clip)) return;
        m_vJustPlayed.Add(clip);
        KroxySfxManager.PlayOnceSfx(clip);
    }
}
