namespace Kroxy.Dinos;

/// <summary>Chooses the clip of a dinosaur in its cage, and plays a gait just so fast that no foot slides.</summary>
public sealed class DinoAnimator : Component
{
    /// <summary>The briskest walk, against the clip's own pace; anything faster is a run.</summary>
    const float BriskWalk = 1.9f;

    public Template<ParticleSystem> _FxRoar = null!;
    public AudioClip? _SfxJump;

    KroxyParkCageDino? m_pDino;
    ParticleSystem? m_pBlast;
    string? m_strPose, m_strTrick;
    float m_fSpeed;
    bool m_bQuiet;

    public bool Grabbed
    {
        get;
        set
        {
            field = value;
            Stand(value ? "grabbed" : null);
            m_strTrick = null;
            if (m_pDino?.Figure is { } figure) figure._Eyes.Enabled = !value && !figure.IsSilhouette;
        }
    }

    /// <summary>The most units a second at which it still walks.</summary>
    public float TopWalkingSpeed => m_pDino is null ? 1 : WalkSpeed * BriskWalk / 1.2f;

    /// <summary>The units a second that fit its running clip.</summary>
    public float RunSpeed => m_pDino!.Figure.Measures._RunSpeed * m_pDino._Posture.FigureScale;

    public bool IsPerforming => m_strTrick is not null;

    /// <summary>Whether the dinosaur just stands or walks, with its head free to look about.</summary>
    public bool IsAtEase => m_strTrick is null && m_strPose is null && m_pDino is { IsInjured: false };

    float WalkSpeed => m_pDino!.Figure.Measures._WalkSpeed * m_pDino._Posture.FigureScale;
    Puppet Puppet => m_pDino!.Figure._Puppet;

    public void Init(KroxyParkCageDino dino)
    {
        m_pDino = dino;
        Puppet.Happened += EvHappened;
        Puppet.Ended += EvEnded;
        dino.Figure._Eyes.Enabled = false;
        dino.Figure._Eyes.Init(dino);
        dino.Figure._Eyes.Enabled = !dino.Figure.IsSilhouette;
    }

    /// <summary>Walks or runs, so many units a second.</summary>
    public void Move(float speed) => (m_fSpeed, m_strPose, m_strTrick) = (speed, null, null);

    /// <summary>Stays in place, in a looping clip or just idle. A trick is played to its end first.</summary>
    public void Stand(string? pose = null) => (m_fSpeed, m_strPose) = (0, pose);

    /// <summary>Plays a clip once. A quiet trick has no voice, so that a full cage is no din.</summary>
    public void Perform(string trick, bool quiet = false)
    {
        (m_fSpeed, m_strTrick, m_bQuiet) = (0, trick, quiet);
        Puppet.Play(trick);
    }

    /// <summary>Drops whatever it was doing for a looping clip.</summary>
    public void Hold(string pose) => (m_fSpeed, m_strPose, m_strTrick) = (0, pose, null);

    public void Jump()
    {
        Perform("jump");
        PlaySound(_SfxJump);
    }

    /// <summary>Grows out of nothing, hops and calls.</summary>
    public void Appear()
    {
        float fade = Puppet.CrossFade;
        Puppet.CrossFade = 0;
        Perform("born");
        Puppet.CrossFade = fade;
    }

    /// <summary>Only the cage that the player looks at is heard.</summary>
    public void PlaySound(AudioClip? clip)
    {
        if (m_pDino!.Cage.HasFocus) KroxySfxManager.PlayOnceSfx(clip);
    }

    protected override void Tick()
    {
        if (m_pDino is null) return;
        if (m_strTrick is not null) Puppet.Speed = 1;
        else if (m_fSpeed <= 0) Keep(m_strPose ?? (m_pDino.IsInjured ? "injured" : "idle"), 1);
        else if (m_fSpeed <= WalkSpeed * BriskWalk * (Puppet.Clip == "run" ? 0.9f : 1.05f)) Keep("walk", m_fSpeed / WalkSpeed);
        else Keep("run", m_fSpeed / RunSpeed);
    }

    void Keep(string clip, float pace)
    {
        Puppet.Keep(clip);
        Puppet.Speed = pace;
    }

    void EvEnded(string clip)
    {
        if (clip == m_strTrick) m_strTrick = null;
    }

    void EvHappened(string what)
    {
        if (what != "roar" || m_bQuiet || !IsPerforming || !m_pDino!.Cage.HasFocus) return;
        m_pDino.DinoData._SfxSettings.PlayRoar(m_pDino.Level - 1);
        if (m_strTrick == "roar") Blast(m_pDino);
    }

    /// <summary>Plays the roar's effect, of which each dinosaur keeps its own: they roar all day.</summary>
    void Blast(KroxyParkCageDino dino)
    {
        m_pBlast ??= _FxRoar.Instantiate(dino.Object);
        m_pBlast.DestroyWhenDone = false;
        m_pBlast.Transform.Position = dino.Figure.MouthPosition;
        int mirror = dino.LookDirection == KroxyParkCageDino.ELookDir.RIGHT ? -1 : 1;
        m_pBlast.Transform.Scale = new Vector2(mirror, 1) * dino._Posture.Girth / 2;
        m_pBlast.Dismiss();   // or it would sound off whenever the cage wakes
        m_pBlast.Play();
    }
}
