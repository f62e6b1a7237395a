namespace Kroxy.Mentor;

/// <summary>The park's director has something to say, page by page. Game time stands still while she is on the screen.</summary>
public sealed class DialogMentor : TDialogNPCTalk
{
    const string PageBreak = "#\n";

    public static QelEvent<DialogMentor> EventMentorStartShowing, EventMentorEndShowing;
    public static QelEvent<DialogMentor> EventMentorStartHiding, EventMentorEndHiding;

    public Text _Text = null!;
    public Button _OKButton = null!;

    /// <summary>Takes one page away before the next.</summary>
    public ObjectInOutGroup _TextInOut = null!;

    public Image _Portrait = null!;
    public Sprite _FaceTalking = null!;

    /// <summary>While she waits: pleased after an exclamation, puzzled after a question, proud after anything else.</summary>
    public Sprite _FacePleased = null!, _FacePuzzled = null!, _FaceProud = null!;

    readonly Queue<string> m_vTextSplits = [];
    (Sprite Talking, Sprite Waiting)? m_pGuest;
    bool m_bStoppedTime, m_bTurningPage;

    /// <summary>A text in which "{0}" is the player's name, and "#" at the end of a line begins a new page.</summary>
    public void InitDialog(string textId, Rect? subject = null) => InitDialog([Addressed(textId)], subject);

    /// <summary>Finished texts. If she is talking already, they come after what she still has to say.</summary>
    public void InitDialog(string[] texts, Rect? subject = null)
    {
        Subject = subject;
        foreach (string page in texts.SelectMany(text => text.Split(PageBreak, StringSplitOptions.RemoveEmptyEntries)))
            m_vTextSplits.Enqueue(page);
        if (IsActive) return;
        if (m_vTextSplits.Count == 0) m_vTextSplits.Enqueue("");
        _OKButton.Object.SetActive(false);
        _OKButton.Interactable = false;
        _TextInOut.SetStateOut();
        InitTextAnimation(_Text, m_vTextSplits.Peek());   // so that the bubble arrives at its size
    }

    /// <summary>Somebody else says what is to be said, until the dialog closes.</summary>
    public void GiveFloorTo(Sprite talking, Sprite waiting) => (m_pGuest, _Portrait.Sprite) = ((talking, waiting), talking);

    public override void ShowDialog()
    {
        if (IsActive) return;
        base.ShowDialog();
        (Time.Scale, m_bStoppedTime) = (0, true);
        EventMentorStartShowing.FastInvoke(this);
    }

    /// <summary>Finishes the page that is being written; otherwise goes on to the next, or leaves.</summary>
    public void OnButtonNextTextPressed()
    {
        if (!IsActive || _TextInOut.IsTransitioning) return;
        if (IsTextAnimating) OnSpeedUpText();
        else if (m_vTextSplits.Count > 0) TurnPage();
        else Leave();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _TextInOut.EventTransitionOutCompleted += EvTextOut;
    }

    protected override void Tick()
    {
        if (KroxyGameInput.ReachesDialogs && Interactable && Input.Take(Key.Enter)) OnButtonNextTextPressed();
    }

    protected override void OnDestroyed()
    {
        if (m_bStoppedTime) Time.Scale = 1;
        base.OnDestroyed();
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        ShowNextPage();
        EventMentorEndShowing.FastInvoke(this);
    }

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        // Settled first, since whoever hears of her leaving may call her back at once.
        bool spoke = m_bStoppedTime;
        if (spoke) (Time.Scale, m_bStoppedTime, m_bTurningPage) = (1, false, false);
        m_vTextSplits.Clear();
        (m_pGuest, _Portrait.Sprite) = (null, _FaceTalking);
        base.EvEndHiding(group);
        if (spoke) EventMentorEndHiding.FastInvoke(this);
    }

    protected override void EvUpdateTextAnimationCompleted()
    {
        base.EvUpdateTextAnimationCompleted();
        _Portrait.Sprite = m_pGuest?.Waiting ?? FaceAfter(_Text.Value);
    }

    /// <summary>Japanese and Chinese have marks of their own.</summary>
    Sprite FaceAfter(string page) => page.AsSpan().TrimEnd() is [.., var mark] ? mark switch
    {
        '!' or '！' => _FacePleased,
        '?' or '？' => _FacePuzzled,
        _ => _FaceProud,
    } : _FacePleased;

    void TurnPage()
    {
        m_bTurningPage = true;
        _TextInOut.StartTransitionOut();
    }

    void Leave()
    {
        HideDialog();
        EventMentorStartHiding.FastInvoke(this);
    }

    void EvTextOut(ObjectInOutGroup group)
    {
        if (m_bTurningPage) ShowNextPage();
    }

    void ShowNextPage()
    {
        m_bTurningPage = false;
        if (!m_vTextSplits.TryDequeue(out string? page)) return;
        OnSpeedUpText();
        _TextInOut.SetStateIn();
        _OKButton.Interactable = true;
        _Portrait.Sprite = m_pGuest?.Talking ?? _FaceTalking;
        InitTextAnimation(_Text, page);
        StartTextAnimation();
    }
}
