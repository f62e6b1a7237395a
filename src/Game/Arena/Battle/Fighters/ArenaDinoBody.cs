using static Kroxy.Arena.BattleBlows;

namespace Kroxy.Arena;

/// <summary>A fighter's figure and its moves: in from the side, up to the front line, strike, flinch, fall and away.</summary>
public sealed partial class ArenaDinoBody : Component
{
    /// <summary>The height of the body for which the glitter of a special one is made.</summary>
    const float GlitterHeight = 1.6f;

    /// <summary>In units a second: from the edge of a broad window it is a long way.</summary>
    const float TopSpeed = 9;

    public GameplaySO _Gameplay = null!;
    public DinoPortrait _Portrait = null!;
    public SortingGroup _SortingGroup = null!;

    /// <summary>Hides the figure while another takes its place.</summary>
    public ObjectInOutGroup _Fader = null!;

    public SceneObject _Dizzy = null!;

    /// <summary>What a swimmer has in place of a shadow.</summary>
    public Transform _Pool = null!;

    public Template? _FxEpickDino;
    public ParticleSystem _FxRoar = null!;

    /// <summary>1 for one who comes from the left and looks right, -1 for its opponent.</summary>
    public int _Facing = 1;

    /// <summary>The place in the row.</summary>
    public Vector2 _Home;

    public float _RowScale = 0.6f, _WalkSeconds = 0.9f;
    public int _AttackSortingOrder = 100, _FuryAttackSortingOrder = 300, _EnemyFuryAttackSortingOrder = 250;

    public bool IsMoving { get; private set; }

    /// <summary>The dinosaur has fallen, and still lies at the front line.</summary>
    public bool IsDown { get; private set; }

    /// <summary>At the front line.</summary>
    public Vector2 Size => _Portrait.NativeSize * (Figure?._Species._ArenaDinoScaleMultiplier ?? 1);

    public Vector2 Middle => Transform.ToWorld(new(0, Size.Y / 2));
    public DinoFigure? Figure => _Portrait.Figure is { IsAlive: true } figure ? figure : null;

    Puppet Puppet => Figure!._Puppet;

    /// <summary>Beyond the edge of what is shown: from there the dinosaur comes, and there it leaves.</summary>
    Vector2 Offstage => _Home - new Vector2(_Facing * (Screen.Shown.Width / 200 + 0.85f), 0);

    public void Init(ArenaManagerDinoData? data)
    {
        StopAllRoutines();
        Show(data, Offstage);
        _Fader.SetState(data is not null);
    }

    public void SwitchTo(ArenaManagerDinoData? data, Action then)
    {
        StopAllRoutines();
        StartRoutine(Switch(data, then));
    }

    public void Dress(ArenaManagerDinoData data)
    {
        var clothes = Figure!._Decorations;
        clothes.ResetAllDecorations();
        if (data._SaveFileDino is not null) clothes.Dress(SaveGame.DressRoomFile, data.GUID, _Gameplay);
        else if (data._Decorations is null) return;
        foreach (var (type, id) in data._Decorations ?? [])
            if (Enum.TryParse(type, out DinosaurDecorationSO.EType slot))
                clothes.SetDecoration(_Gameplay.GetDinosaurDecoration(slot, id));
        if (data.IsBoostActive) clothes.InitBoostDecotation(data._DinoSO._BoostEyeDecoration);
    }

    /// <summary>For an online opponent's dinosaur that the player has yet to discover.</summary>
    public void ObfuscateSprite() => Figure?.IsSilhouette = true;

    public void Enter() => StartRoutine(Walk(_Home, _RowScale, "run", then: () => Puppet.Play("idle")));

    /// <summary>Large or small, it stops with its nose at the line.</summary>
    public void StepUp(Vector2 frontLine, Action then) =>
        StartRoutine(Walk(frontLine - new Vector2(_Facing * Size.X / 2, 0), scale: 1, "walk", then: () =>
        {
            Puppet.DefaultClip = "wait";
            Puppet.PlayOnce("ready");
            then();
        }));

    void Show(ArenaManagerDinoData? data, Vector2 at)
    {
        (IsMoving, IsDown, m_pOnImpact) = (false, false, null);
        (Transform.LocalPosition, Transform.Scale) = (at, Vector2.One);
        _Portrait.Transform.Scale = new(-_Facing, 1);
        _Dizzy.SetActive(false);
        Lift(null);
        if (data is null) return;

        _Portrait.Show(data._DinoSO, data._Level + 1);
        _Portrait.Resize(data._DinoSO._ArenaDinoScaleMultiplier);
        Figure!.Sharpen();   // for the front line, before it shrinks to its size in the row
        Transform.Scale = new(_RowScale);
        _Pool.Object.SetActive(data._DinoSO._LivesUnderwater);
        _Pool.Scale = new(Size.X);
        Figure.IsSpecial = data.IsSpecial;
        if (data.IsSpecial)
            _FxEpickDino?.Instantiate(Figure.Object).Transform.Scale = new(Size.Y / GlitterHeight / Figure.Transform.Scale.Y);
        Puppet.Happened += EvHappened;
        Dress(data);
    }

    void Lift(int? order) => _SortingGroup.Override = order is { } above ? new(SortingLayers.Zoo, above) : null;

    IEnumerator<Wait> Switch(ArenaManagerDinoData? data, Action then)
    {
        _Fader.StartTransitionOut();
        yield return _Fader.Settled;
        Show(data, _Home);
        if (data is null) yield break;
        _Fader.StartTransitionIn();
        Puppet.PlayOnce("happy");
        yield return _Fader.Settled;
        then();
    }

    IEnumerator<Wait> Walk(Vector2 to, float scale, string clip, Action? then = null)
    {
        var (from, fromScale) = (Transform.LocalPosition, Transform.Scale.X);
        IsMoving = true;
        Puppet.Play(clip);
        yield return Easing.Over(MathF.Max(_WalkSeconds, Vector2.Distance(from, to) / TopSpeed), share =>
        {
            Transform.LocalPosition = Maths.Lerp(from, to, Maths.SmoothStep(share));
            Transform.Scale = new(Maths.Lerp(fromScale, scale, share));
        });
        IsMoving = false;
        then?.Invoke();
    }
}
