namespace Kroxy.Hatchery;

/// <summary>The pictures of a ready egg: whole, cracked, and in pieces around the head of whoever was in it.</summary>
public sealed class IncubatorHatchling : Component
{
    public SpriteRenderer _StateReadyEgg = null!, _Back = null!, _StateReadyAndOpenEgg = null!, _Lid = null!;
    public SpriteRenderer _StateReadyAndOpenDino = null!;
    public Text _Name = null!;

    /// <summary>One of the two shines behind it. The special one gives the news away while the egg still shakes.</summary>
    public SceneObject _StateReadyAndOpenDinoGlow = null!, _StateReadyAndOpenSpecialDinoGlow = null!;

    /// <summary>Rocks the egg until it is told to play "Open", which calls <see cref="Crack"/> and then the device.</summary>
    public ClipPlayer _EggAnimation = null!;

    EggSO m_pKind = null!;
    bool m_bSpecial;

    public bool IsOpening { get; private set; }

    public void Show(EggSO kind, DinosaurSO? species, bool special, bool opened)
    {
        (m_pKind, m_bSpecial) = (kind, special);
        (_StateReadyEgg.Sprite, _StateReadyAndOpenEgg.Sprite) = (kind._EggIncubatorSprite, kind._EggIncubatorBigOpen);
        (_Back.Sprite, _Lid.Sprite) = (kind._EggBackSprite, kind._EggLidSprite);
        _Name.Value = species?.GetLocalizedName() ?? "";
        _StateReadyAndOpenDino.Sprite = species?.DinoGfxIncubatorHead;
        _StateReadyAndOpenDino.Dye = special ? species?._SpecialZooColor : null;
        _StateReadyAndOpenDinoGlow.SetActive(!special);
        _StateReadyAndOpenSpecialDinoGlow.SetActive(special && opened);
        Pictures.Order([kind._EggIncubatorReadySprite]);
        Pictures.Order(Object);
    }

    public void Open()
    {
        IsOpening = true;
        _EggAnimation.Play("Open");
        _StateReadyAndOpenSpecialDinoGlow.SetActive(m_bSpecial);
    }

    public void Crack() => _StateReadyEgg.Sprite = m_pKind._EggIncubatorReadySprite;
}
