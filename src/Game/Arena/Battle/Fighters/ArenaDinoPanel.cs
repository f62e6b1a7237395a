/*
 * Shows a dinosaur's values in two ways. Init fills the whole card at once, for a new occupant or
 * an empty place. Refresh starts Update, which waits, compares the numbers still on show with the
 * dinosaur's new ones, plays the effects and only then writes them. Both first stop a running
 * Update, so that two never overlap.
 */
namespace Kroxy.Arena;

/// <summary>The card below a place of the row, which tells before the battle what its dinosaur can do.</summary>
public sealed class ArenaDinoPanel : Component
{
    /// <summary>One of the four values.</summary>
    public sealed class DinoParamSettings
    {
        public Text _Value = null!;
        public ParticleSystem _FXCardEffect = null!;

        /// <summary>Makes it jump when it is about to change.</summary>
        public ClipPlayer _Jump = null!;

        /// <summary>
        /// Keeps the number on show, which Update needs as the old value to compare with.
        /// </summary>
        public int Value { get; set => _Value.SetGrouped(field = value); }
    }

    public ObjectInOutGroup _InfoPanelRoot = null!;
    public SceneObject _Filled = null!, _Empty = null!, _HerbivoresIcon = null!, _CarnivoresIcon = null!;
    public Image _Background = null!, _Head = null!;
    public Text _NumAttacks = null!, _NumTotems = null!;

    /// <summary>Health, power, speed and defence.</summary>
    public DinoParamSettings[] _Params = [];

    public Color _BackgroundColorDefault = Color.White, _BackgroundColorBoosted;
    public Color _PanelInfoColorNoExtraValues, _PanelInfoColorExtraValues;
    public float _DelayRefreshPanelInfo = 0.35f, _DelayPlayFxCard = 0.25f;

    public void Init(ArenaDino dino)
    {
        StopAllRoutines();
        _Filled.SetActive(dino.Data is not null);
        _Empty.SetActive(dino.Data is null);
        _Background.Color = dino.Data is { IsBoostActive: true } ? _BackgroundColorBoosted : _BackgroundColorDefault;
        // An empty place must stop here, as Species and DinoData throw without data.
        if (dino.Data is not { } data) return;

        _Head.Sprite = data._DinoSO._StickerIcon;
        _HerbivoresIcon.SetActive(dino.DinoType == DinosaurSO.EDinoType.HERBIVOROUS);
        _CarnivoresIcon.SetActive(dino.DinoType == DinosaurSO.EDinoType.CARNIVOROUS);
        _NumAttacks.Set(dino.NumAttacksPerRound);
        _NumTotems.Set(data._CageTotems);
        _NumTotems.Object.Parent!.SetActive(data._CageTotems > 0);
        ShowValues(dino);
    }

    /// <summary>The values that a card has raised sparkle one after another, and then all change.</summary>
    public void Refresh(ArenaDino dino, float extraDelay)
    {
        StopAllRoutines();
        StartRoutine(Update(dino, extraDelay));
    }

    /// <summary>
    /// Must keep the order of _Params, since the two are paired by position. The flags only choose
    /// the colour; defence has none.
    /// </summary>
    static (int Value, bool IsRaised)[] ValuesOf(ArenaDino dino) =>
    [
        (dino.CurrentHealth, dino.DinoData.CardsRaiseHP),
        (dino.TotalPowerBaseFloat, dino.DinoData.CardsRaisePower),
        (dino.TotalSpeed, dino.DinoData.CardsRaiseSpeed),
        (dino.TotalDefenseBaseFloat, false),
    ];

    void ShowValues(ArenaDino dino)
    {
        foreach (var (param, (value, isRaised)) in _Params.Zip(ValuesOf(dino)))
            (param.Value, param._Value.Color) = (value, isRaised ? _PanelInfoColorExtraValues : _PanelInfoColorNoExtraValues);
    }

    IEnumerator<Wait> Update(ArenaDino dino, float extraDelay)
    {
        yield return Wait.RealSeconds(_DelayRefreshPanelInfo + extraDelay);
        int raised = 0;
        foreach (var (param, (value, _)) in _Params.Zip(ValuesOf(dino)))
        {
            // Jumps on a rise or a fall, while the sparkle below needs a rise from a value other
            // than 0. With three raised and a delay of 0.25, they sparkle after 0, 0.25 and 0.5
            // seconds.
            if (param.Value != value) param._Jump.Play();
            if (param.Value != 0 && param.Value < value) CallAfter(_DelayPlayFxCard * raised++, param._FXCardEffect.Play);
        }
        yield return Wait.RealSeconds(_DelayRefreshPanelInfo);
        // Reads the dinosaur again, so what appears is its state now, not that at the start of the
        // wait.
        ShowValues(dino);
    }
}
