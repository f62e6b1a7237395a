namespace Kroxy.Startup;

/// <summary>Makes a button of a screen lead to another screen, or back to the park.</summary>
public sealed class ScreenDoor : Component
{
    public Place _Destination = Place.Park;
    public Vector3Variable _CircleScreenPos = null!;

    public void OnPressed()
    {
        _CircleScreenPos.Value = Screen.PointOf(Object);
        KroxyParkFader.GoTo(_Destination);
    }
}
