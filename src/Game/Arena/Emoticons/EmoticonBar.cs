namespace Kroxy.Arena;

/// <summary>A place in the bar of emoticons.</summary>
public sealed class DialogEmoticonsSelectorSlotSelected : Component
{
    public QelEvent<DialogEmoticonsSelectorSlotSelected> EventButtonPressed;

    public EmoticonPlayer _Player = null!;

    /// <summary>Has the clips "Shake", "Rest" and "Receive".</summary>
    public ClipPlayer _AnimShake = null!;

    public ParticleSystem _FxReceived = null!;

    public bool Shakes
    {
        set
        {
            if (value) _AnimShake.Play("Shake");
            else if (_AnimShake.Current?.Name == "Shake") _AnimShake.Play("Rest");
        }
    }

    public void Receive(EmoticonSO emoticon)
    {
        _Player.Show(emoticon);
        _Player.Play();
        _AnimShake.Play("Receive");
        _FxReceived.Play();
    }

    public void EvButtonPressed()
    {
        _Player.Play();
        EventButtonPressed.FastInvoke(this);
    }
}

/// <summary>The emoticon that has been lifted from the catalogue and waits for its place.</summary>
public sealed class DialogEmoticonsSelectorSlotToBeSelected : Component
{
    public EmoticonPlayer _Player = null!;
    public ObjectInOutGroup _Mover = null!, _Fader = null!;

    /// <summary>Ends at the waiting point.</summary>
    public ObjectInOutTranslate _Flight = null!;

    public bool Visible { get; private set; }

    public void Init(DialogEmoticonsSelectorSlot entry)
    {
        Transform.Position = entry._Player.Transform.Position;
        _Flight._PositionFrom = Transform.AnchoredPosition;
        Visible = true;
        _Fader.SetStateIn();
        _Mover.Replay();
        _Player.Show(entry._Emoticon);
    }

    public void Hide()
    {
        Visible = false;
        _Fader.StartTransitionOut();
    }
}
