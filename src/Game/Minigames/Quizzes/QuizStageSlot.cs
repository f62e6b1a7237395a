namespace Kroxy.Minigames;

/// <summary>A little theatre on the stage of a quiz: room for one dinosaur, a curtain, and the marks for an answer.</summary>
public class QuizStageSlot : Component
{
    public const int TopLevel = 6;

    /// <summary>Carries whether the answer was right.</summary>
    public static QelEvent<bool> EventJudged;

    public QelEvent<QuizStageSlot> EventPressed;

    public Template<DinoSticker> _DinoItemTemplate = null!;

    /// <summary>The dinosaur stands on its point, and a legend fills its size.</summary>
    public Transform _DinoRoot = null!;

    /// <summary>The share of that room which a hatchling fills.</summary>
    public float _Youngest = 1;

    /// <summary>In is the closed curtain.</summary>
    public ObjectInOutGroup _FrontInOut = null!;

    public ObjectInOutGroup _StateCorrect = null!, _StateFailed = null!;
    public Button _Button = null!;
    public ParticleSystem _Cheer = null!;
    public AudioClip _SfxCorrectSlot = null!, _SfxNotCorrectSlot = null!;

    public DinoSticker? SelectedDino { get; protected set; }
    public DinosaurSO? SelectedDinoData => SelectedDino?.Figure._Species;

    public bool Interactable { set => _Button.Interactable = value; }
    public bool FrontVisible { set => _FrontInOut.StartTransition(value); }

    public void OnPressed() => EventPressed.FastInvoke(this);

    public Vector2 RoomFor(int level) => _DinoRoot.Size * Maths.Lerp(_Youngest, 1, Maths.InverseLerp(1, TopLevel, level));

    /// <summary>The level counts from 1.</summary>
    public virtual void SetDino(DinosaurSO species, int level, bool special)
    {
        Clear();
        SelectedDino = _DinoItemTemplate.Instantiate(_DinoRoot.Object, name: "Dino");
        SelectedDino.Show(species, level, special);
        SelectedDino.FitInto(RoomFor(level));
        SelectedDino.Transform.LocalPosition = default;
    }

    public void Clear()
    {
        Destroy(SelectedDino?.Object);
        SelectedDino = null;
        _StateCorrect.SetStateOut();
        _StateFailed.SetStateOut();
    }

    /// <summary>Stamps the answer, and lets the dinosaur say what it thinks of it.</summary>
    public virtual void Judge(bool right)
    {
        (right ? _StateCorrect : _StateFailed).StartTransitionIn();
        (right ? _StateFailed : _StateCorrect).SetStateOut();
        KroxySfxManager.PlayOnceSfx(right ? _SfxCorrectSlot : _SfxNotCorrectSlot);
        Act(right ? "happy" : "scared");
        if (right) _Cheer.Play();
        EventJudged.FastInvoke(right);
    }

    public void Act(string clip) => SelectedDino?.Figure._Puppet.PlayOnce(clip);

    /// <summary>Names its button right or wrong: by that a visit finds the answer, whatever the dice say.</summary>
    public void Expect(DinosaurSO? wanted) => _Button.Object.Name = SelectedDinoData == wanted ? "RightAnswer" : "WrongAnswer";
}
