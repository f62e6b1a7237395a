namespace Kroxy.Minigames;

/// <summary>A place of the shadow quiz: behind its curtain hangs a paper screen, through which only a shape shows.</summary>
public sealed class CorrectDinoShadowStageSlot : QuizStageSlot
{
    public Text _DinoName = null!;
    public ObjectInOutGroup _DinoNameInOut = null!;

    /// <summary>In is the lit screen.</summary>
    public ObjectInOutGroup _Screen = null!;

    /// <summary>Seconds that the curtain takes during a game, and at its end, where the dinosaur takes its bow.</summary>
    public float _CurtainTime = 0.25f, _FinalCurtainTime = 1.3f;

    public override void SetDino(DinosaurSO species, int level, bool special)
    {
        base.SetDino(species, level, special);
        _Screen.SetStateOut();
        _FrontInOut.AnimationTime = _CurtainTime;
        _DinoName.Value = species.GetLocalizedName();
    }

    /// <summary>Shows its dinosaur in full colour, with its name.</summary>
    public void Introduce()
    {
        FrontVisible = false;
        _DinoNameInOut.StartTransitionIn();
    }

    public void SetDinoShadowed(bool shadowed)
    {
        SelectedDino?.Figure.IsSilhouette = shadowed;
        _Screen.StartTransition(shadowed);
        _DinoNameInOut.StartTransitionOut();
    }

    public override void Judge(bool right)
    {
        if (right) SetDinoShadowed(false);
        base.Judge(right);
    }

    /// <summary>Takes over a shadow that runs here from another place, in front of the whole stage.</summary>
    public IEnumerator<Wait> Receive(DinoSticker dino, float speed)
    {
        SelectedDino = dino;
        dino.Object.SetParent(Object.Parent);
        dino.Face(right: _DinoRoot.Position.X > dino.Transform.Position.X + 1);
        dino.Figure._Puppet.Play("run");
        while (Vector2.Distance(dino.Transform.Position, _DinoRoot.Position) > 0.01f)
        {
            dino.Transform.Position = Maths.MoveTowards(dino.Transform.Position, _DinoRoot.Position, speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        dino.Object.SetParent(_DinoRoot.Object);
        dino.Face(right: false);
        Act("land");
    }

    public void Close()
    {
        _FrontInOut.AnimationTime = _FinalCurtainTime;
        (FrontVisible, Interactable) = (true, false);
        _StateFailed.StartTransitionOut();
    }
}
