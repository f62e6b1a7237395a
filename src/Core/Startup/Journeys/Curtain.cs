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

    public bool IsOpen => _Fader.IsInState(ObjectInOutGroup.EState.OUT);

    public void Choose(Fade fade)
    {
        _Circle.Object.SetActive(fade == Fade.Circle);
        _BlackImage.Object.SetActive(fade != Fade.Circle);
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

    void Prepare(Curve circle, Curve black, float seconds)
    {
        (_CircleInOut._Anim, _BlackInOut._Anim, _Fader.AnimationTime) = (circle, black, seconds);
        _Circle.Transform.Position = _CircleScreenPos.Value;
        var (window, center) = (Screen.Window, (Vector2)_CircleScreenPos.Value);
        float farthestCorner = Vector2.Max(center - window.Min, window.Max - center).Length() + 2;
        _CircleInOut._Thickness = new(_Circle.Radius - farthestCorner, _Circle.Radius);
    }
}
