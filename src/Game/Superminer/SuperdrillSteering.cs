namespace Kroxy.Superminer;

/// <summary>Also lets the drill follow a finger that rests on its shaft, even when the laser is used up.</summary>
public sealed class SuperdrillSteering : SuperminerSteering
{
    public SuperminerPlayerDrill _Drill = null!;

    /// <summary>The seconds after which a press is no tap any more.</summary>
    public float _TapThreshold = 0.1f;

    protected override void Tick()
    {
        base.Tick();
        var finger = Input.Pointer;
        bool holds = IsListening && finger is { IsDown: true, IsOverUI: false } && finger.Age > _TapThreshold;
        var held = holds ? _Drill.Grid.GlobalPositionToCellPosition(finger.WorldPosition) : null;
        _Drill.HeldRow = held?.X == _Drill.Place.X ? held.Value.Y : null;
        if (holds && !_Drill.IsMoving && _Drill.Climb()) m_bConsumeInput = true;
    }
}
