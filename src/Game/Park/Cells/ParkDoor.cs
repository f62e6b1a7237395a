namespace Kroxy.Park;

/// <summary>A house or sign in the park that leads to another screen.</summary>
public sealed class ParkDoor : KroxyParkCellObjectButton
{
    public Place _Destination;
    public Vector3Variable _CircleScreenPos = null!;

    /// <summary>From its foot to the point on which the iris closes.</summary>
    public Vector2 _Middle;

    protected override void EvButtonPressed()
    {
        _CircleScreenPos.Value = ParkManager.ParkToScreenPoint(Transform.Position + _Middle);
        if (KroxyParkFader.GoTo(_Destination, Cell.IsCellActive ? null : Fade.Black)) base.EvButtonPressed();
    }
}
