namespace Kroxy.Content;

/// <summary>Turns a vehicle's wheels by the way it has come.</summary>
public sealed class GarageCarWheels : Component
{
    public Puppet _Puppet = null!;
    public string[] _Parts = [];

    /// <summary>Wheels that are no part of the puppet.</summary>
    public Transform[] _Loose = [];

    public float _Radius;

    protected override void LateTick()
    {
        float degrees = float.RadiansToDegrees(-Transform.Position.X / _Radius);
        foreach (string part in _Parts) _Puppet.TurnPart(part, degrees);
        foreach (var wheel in _Loose) wheel.Rotation = degrees;
    }
}
