namespace Kroxy.Minigames;

/// <summary>The place for a dinosaur of one level. Its halo says whether one may land, and later whether it belongs.</summary>
public sealed class CorrectLevelStageSlot : QuizStageSlot
{
    public QelEvent EventSelectedDino;

    public Text _Level = null!;
    public Image _Icon = null!;
    public Color _ColorOffered, _ColorCorrect, _ColorFailed;

    /// <summary>Shown while it waits for a dinosaur.</summary>
    public SceneObject _Empty = null!;

    public Template<DinoSellSequence> _ReleaseDinoTemplate = null!;
    public AudioClip _SfxDinoSelected = null!;

    /// <summary>From 1.</summary>
    public int Level { get; private set; }

    /// <summary>Whether a dinosaur can be dropped on it.</summary>
    public bool IsOpen { get; private set; }

    public bool IsCorrectLevel => SelectedDino?.Figure._Level == Level;

    public void Init(int level)
    {
        Level = level;
        _Level.Value = LocalizationManager.singleton.Format("ID_DINO_CARD_LEVEL", Level);
    }

    /// <summary>Empties it for a new round.</summary>
    public void Open()
    {
        Clear();
        (IsOpen, FrontVisible, _Icon.Color) = (true, false, Color.White);
        _Empty.SetActive(true);
    }

    /// <summary>A dinosaur that is in its place stays in view.</summary>
    public void Close() => (IsOpen, FrontVisible) = (false, SelectedDino is null);

    public bool Takes(Vector2 point) => IsOpen && Transform.Rect.Contains(Transform.ToLocal(point));

    public void CanBeSelected(bool offered) => _Icon.Color = offered ? _ColorOffered : Color.White;

    public override void SetDino(DinosaurSO species, int level, bool special)
    {
        base.SetDino(species, level, special);
        (IsOpen, _Icon.Color) = (false, Color.White);
        _Empty.SetActive(false);
        Act("land");
        KroxySfxManager.PlayOnceSfx(_SfxDinoSelected);
        EventSelectedDino.FastInvoke();
    }

    /// <summary>Judges its dinosaur and sends it off; true if that was of its level.</summary>
    public bool EvAllSlotsSelectedDino()
    {
        bool right = IsCorrectLevel;
        Judge(right);
        _Icon.Color = right ? _ColorCorrect : _ColorFailed;
        _ReleaseDinoTemplate.Instantiate(Object, _DinoRoot.Position).Run(SelectedDino!.Object, onDone: null);
        SelectedDino = null;
        return right;
    }
}
