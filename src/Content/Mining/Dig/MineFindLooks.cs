/*
 * Holds the templates of all that can be dug up: bones, trash and four kinds of pile. Build gives
 * each the same body, a picture with a hidden glitter, a collider and the colours, and AddTo hands
 * the templates to the MineFinds of a world. Piles are looked up there by the type of their cell.
 */
using static Kroxy.Engine.ParticleShape;

namespace Kroxy.Content;

/// <summary>What lies hidden in a mine.</summary>
static class MineFindLooks
{
    static readonly Template<HiddenBone> Bone = new("Bone", root => Build(root, new HiddenBone()));
    static readonly Template<HiddenTrash> Trash = new("Collectable", root => Build(root, new HiddenTrash()));

    /// <summary>
    /// Gem dust names no sound, so its list of sounds is empty, not null.
    /// </summary>
    static readonly Dictionary<MineCellType, Template<HiddenPile>> Piles = new()
    {
        [MineCellType.SAND_COIN] = Pile("dig;coins_1", "sfx/currency/coin_big"),
        [MineCellType.SAND_GEM] = Pile("dig;bill", "sfx/currency/gem"),
        [MineCellType.SAND_COIN_GEM] = Pile("dig;coinbag", "sfx/currency/coin_big", "sfx/currency/gem"),
        [MineCellType.SAND_GEM_DUST] = Pile("dig;piggy_1"),
    };

    /// <summary>
    /// A cell type that is missing from Piles throws when its template is asked for, so a new kind
    /// of pile needs an entry there.
    /// </summary>
    public static MineFinds AddTo(SceneObject world, MineCrate crate) => world.Add("Finds").Add(new MineFinds
    {
        _Crate = crate, _BoneTemplate = Bone, _TrashTemplate = Trash, _PileTemplate = type => Piles[type],
    });

    static Template<HiddenPile> Pile(string picture, params string[] sounds) => new("Pile", root => Build(root, new HiddenPile
    {
        _Margin = -0.1f,   // these pictures bring their own
        _CoinsNo = Shared.Coins,
        _GemsNo = Shared.Gems,
        _PiggyNo = Shared.Piggy,
        _SfxCollected = [.. sounds.Select(sound => (AudioClip)sound)],
    }, picture));

    /// <summary>
    /// Bones and trash pass no picture and start with an empty renderer; theirs must be set once
    /// the find is known.
    /// </summary>
    static void Build(SceneObject root, HiddenFind find, Sprite? picture = null)
    {
        var look = root.Add("Look");
        var glitter = find._Glitter = look.Add("Glitter", active: false);
        var glow = glitter.Add("Glow").Add(new SpriteRenderer { Sprite = "effects;glow", Centered = true });
        // Divides by the picture's own width, so the glow is 1.3 units wide whatever the size of
        // its file: a width of 2.6 gives a scale of 0.5.
        glow.Tinted(Palette.Gold.WithAlpha(0.45f)).Scaled(1.3f / glow.Bounds.Width).Object
            .Add(new Pulse { Amount = 0.12f, Period = 1.6f });
        var sparkles = Effects.Stream(glitter.Add("Sparkles"), Particles.Sparkles with { Speed = (0, 0.15f) }, 3, Disc(0.4f));
        (root.Sorting, sparkles.Object.Sorting) = (MineOrder.Finds, MineOrder.Walls);

        find._SpriteRenderer = look.Add("Picture").Add(new SpriteRenderer { Sprite = picture, Centered = true });
        find._Collider = root.Add<BoxCollider>();
        (find._ColorNotCollected, find._ColorCanBeCollected) = (Color.Rgb(0xff6a60), Color.Rgb(0x8dff86));
        (find._SortingOrderWhenNotCollected, find._NotCollectedScaleBouncing) = (MineOrder.MissedFinds, 1.14f);
        // Joins the object last, when its fields are filled.
        root.Add(find);
    }
}
