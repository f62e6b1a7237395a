namespace Kroxy.Minigames;

/// <summary>The house or stand in the park in which a small game is played. The iris closes on it.</summary>
public sealed class KroxyParkCellObject_Minigame : KroxyParkCellObject
{
    public Place _Destination;
    public Vector3Variable _ParkFaderCircleScreenPos = null!;

    public void OnButtonClick()
    {
        _ParkFaderCircleScreenPos.Value = ParkManager.ParkToScreenPoint(Object.Get<Collider>()!.WorldBounds.Center);
        KroxyParkFader.GoTo(_Destination, Cell.IsCellActive ? null : Fade.Black);
    }
}
