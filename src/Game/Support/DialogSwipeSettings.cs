/*
 * Binds text fields to live input and camera values through a table of getters and setters.
 * Settings and _Inputs are matched by position, so the field at an index edits the setting at the
 * same index. ShowDialog fills the fields only when the park manager exists, because the camera
 * settings are reached through it. OnSet then takes one field, applies what it holds and writes
 * back the value in force.
 */
using System.Globalization;

namespace Kroxy.Support;

/// <summary>
/// For the makers: tries out when a drag begins and how the park's camera takes swipes. Nothing is stored, so every value lasts
/// as long as the object that has it.
/// </summary>
public sealed class DialogSwipeSettings : TDialog
{
    public sealed record Setting(string Name, Func<float> Get, Action<float> Set);

    /// <summary>
    /// The lambdas look the camera up at each call, so the table can be built before there is a
    /// park.
    /// </summary>
    public static readonly Setting[] Settings =
    [
        new("Drag threshold", () => Input.DragThreshold, value => Input.DragThreshold = Maths.Round(value)),
        new("Swipe threshold", () => Gestures.SwipeThreshold, value => Gestures.SwipeThreshold = value),
        new("Long swipe threshold", () => Camera._LongSwipeMinDistance.Value,
            value => Camera._LongSwipeMinDistance.Value = value),
        new("Long swipe speed", () => Camera._LongSwipeMinSpeed.Value, value => Camera._LongSwipeMinSpeed.Value = value),
        new("Swipe min speed", () => Camera._MinMaxSwipeSpeed.X, value => Camera._MinMaxSwipeSpeed.X = value),
        new("Swipe max speed", () => Camera._MinMaxSwipeSpeed.Y, value => Camera._MinMaxSwipeSpeed.Y = value),
        new("Camera swipe min time", () => Camera._SwipeMinTime, value => Camera._SwipeMinTime = value),
        new("Camera swipe max time", () => Camera._SwipeMaxTime, value => Camera._SwipeMaxTime = value),
        new("Camera long swipe time", () => Camera._SwipeLongTime, value => Camera._SwipeLongTime = value),
    ];

    /// <summary>One for each setting.</summary>
    public InputField[] _Inputs = [];

    static KroxyCameraPark Camera => KroxyParkManager.singleton._ParkCamera;

    public override void ShowDialog()
    {
        base.ShowDialog();
        if (KroxyParkManager.IsSingletonCreated) InitDialog();
        else HideDialog();
    }

    public void InitDialog()
    {
        // Zip stops at the shorter of the two, so a setting without a field, or a field without a
        // setting, is passed over.
        foreach (var (setting, input) in Settings.Zip(_Inputs)) Show(setting, input);
    }

    /// <summary>What is no number changes nothing.</summary>
    public void OnSet(int index)
    {
        if (!KroxyParkManager.IsSingletonCreated) return;
        var (setting, input) = (Settings[index], _Inputs[index]);
        // The invariant culture makes the point the decimal mark on every computer: "0.5" is one
        // half, whatever the system's language. TryParse also takes "NaN" and "Infinity", which
        // IsFinite keeps out.
        bool isNumber = float.TryParse(input.Value, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value);
        if (isNumber) setting.Set(value);
        // Read back even after bad text, so the field returns to the value in force. The drag
        // threshold is rounded by its setter and may differ from what was typed.
        Show(setting, input);
    }

    public override void CloseDialog() => HideDialog();

    static void Show(Setting setting, InputField input) => input.Value = setting.Get().ToString(CultureInfo.InvariantCulture);
}
