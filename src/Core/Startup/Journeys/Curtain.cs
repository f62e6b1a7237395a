namespace Kroxy.Startup;

/// <summary>What the navigator draws over the screen: an iris or a sheet, never both.</summary>
public sealed class Curtain : Component
{
    /// <summary>In is a covered screen.</summary>
    public ObjectInOutGroup _Fader = null!;

    public Ring _Circle = null!;
    public ObjectInOutUICircle _CircleInOut = null!;
    public Curve _CircleAnimFadeIn = Curve.Linear, _CircleAnimFadeOut = Curve.Linear;

    /// <summary>Where on the screen the iris closes; a door writes its own point before it asks for a journey.</summary>
    public Vector3Variable _CircleScreenPos = null!;

    public Image _BlackImage = null!;
    public Color _BlackColor;
    public ObjectInOutCanvasGroup _BlackInOut = null!;
    public Curve _BlackAnimFadeIn = Curve.Linear, _BlackAnimFadeOut = Curve.Linear;

    /// <summary>Something to look at in the dark, if that lasts.</summary>
    public ObjectInOutGroup _Egg = null!;

    public float _SecondsToEgg = 0.5f;

    double m_fDarkSince;

    public bool IsOpen => _Fader.IsInState(ObjectInOutGroup.EState.OUT);

    public void Choose(Fade fade)
    {
        _Circle.Object.SetActive(fade == Fade.Circle);
        _BlackImage.Object.SetActive(fade is Fade.Black or Fade.White);
        _BlackImage.Color = fade == Fade.White ? Color.White : _BlackColor;
    }

    public void CenterCircle() => _CircleScreenPos.Value = Screen.Size / 2;

    public void CloseNow()
    {
        Prepare(_CircleAnimFadeIn, _BlackAnimFadeIn, 0);
        _Fader.SetStateIn();
    }

    public Wait Close(float seconds)
    {
        Prepare(_CircleAnimFadeIn, _BlackAnimFadeIn, seconds);
        _Fader.StartTransitionIn();
        return Wait.Until(() => !_Fader.IsTransitioning);
    }

    public Wait Open(float seconds)
    {
        Prepare(_CircleAnimFadeOut, _BlackAnimFadeOut, seconds);
        _Fader.StartTransitionOut();
        return Wait.Until(() => !_Fader.IsTransitioning);
    }

    // Behind the title, which lies above the curtain, nobody waits in the dark.
    protected override void Tick()
    {
        bool isDark = _Fader.IsInState(ObjectInOutGroup.EState.IN) && !Scenes.IsLoaded(Loader.SceneName)
            && (_Circle.Object.IsActiveSelf || _BlackImage.Object.IsActiveSelf && _BlackImage.Color == _BlackColor);
        if (!isDark) m_fDarkSince = Time.Unscaled;
        _Egg.StartTransition(Time.Unscaled - m_fDarkSince > _SecondsToEgg);
    }

    void Prepare(Curve circle, Curve black, float seconds)
    {
        (_CircleInOut._Anim, _BlackInOut._Anim, _Fader.AnimationTime) = (circle, black, seconds);
        _Circle.Transform.Position = _CircleScreenPos.Value;
        var (window, center) = (Screen.Window, (Vector2)_CircleScreenPos.Value);
        float farthestCorner = Vector2.Max(center - window.Min, window.Max - center).Length() + 2;
        _CircleInOut._Thickness = new(_Circle.Radius - farthestCorner, _Circle.Radius);
    }
}
