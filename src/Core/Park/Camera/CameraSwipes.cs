namespace Kroxy.Park;

/// <summary>A swipe moves one cell; a long, fast one goes on to the next special cell or home to the entrance.</summary>
sealed class CameraSwipes(KroxyCameraPark camera, KroxyParkManager park)
{
    /// <summary>The columns are where the view goes: a swipe to the left shows the cell on the right.</summary>
    public void Swipe(Pointer finger, int columns)
    {
        float distance = finger.Travel.Length() / Screen.Shown.Width;
        float speed = finger.Age > 0 ? distance / finger.Age : 0;
        bool isLong = distance >= camera._LongSwipeMinDistance.Value && speed >= camera._LongSwipeMinSpeed.Value;
        var (slow, fast) = (camera._MinMaxSwipeSpeed.X, camera._MinMaxSwipeSpeed.Y);
        Step(columns, Maths.Lerp(camera._SwipeMaxTime, camera._SwipeMinTime, Maths.InverseLerp(slow, fast, speed)), isLong);
    }

    /// <summary>Quick steps chain from where the last one is heading; any other move must end first.</summary>
    public void Step(int columns, float time, bool isLong = false)
    {
        var target = (camera.SwipeActive ? camera.DestParkPosition : camera.ParkPosition).Beside(columns);
        if (camera.IsTransitioning && !camera.SwipeActive || !park.HasCell(target)) return;

        KroxySfxManager.PlayOnceSfx(camera._SfxWipe);
        if (isLong) Leap(target, Math.Sign(columns), time);
        else camera.MoveToParkCell(target, time);
        camera.SwipeActive = true;
    }

    void Leap(GridPoint next, int side, float time)
    {
        var special = side < 0 ? park.GetFirstSpecialCageOnTheLeft(next.X) : park.GetFirstSpecialCageOnTheRight(next.X);
        bool home = side < 0 ? special is null && next.X >= 0 : camera.ParkPosition.X < 0;
        if (home) camera.MoveToParkCell(next with { X = 0 }, time);
        else if (special is not null) camera.MoveToParkCell(special.ParkPosition, camera._SwipeLongTime);
        else camera.MoveToParkCell(next, time);
    }
}
