namespace Kroxy.Framework;

/// <summary>
/// Spare: the game uses routines and <see cref="Operation"/>. A piece of work that ends by success, failure or being
/// cancelled.
/// </summary>
public abstract class QelSystemAction
{
    public static QelEvent<string> EventPrintLog;

    /// <summary>Raised however the action ends.</summary>
    public QelEvent<QelSystemAction> EventCompleted;

    /// <summary>Started and not stopped; success and failure leave it as it is.</summary>
    public bool IsEnabled { get; private set; }

    public string ErrorDescription { get; private set; } = "Unknown";

    protected static bool IsInternetConnection => SystemManager.IsInternetConnection;

    public void Start()
    {
        if (IsEnabled) return;
        IsEnabled = true;
        ActionStartedTypeSpecific();
    }

    public void Stop()
    {
        IsEnabled = false;
        ActionCanceled();
    }

    public virtual void Dispose() => EventCompleted.Dispose();

    public void Log(string text)
    {
        string line = $"{GetType().Name} -> {text}";
        Engine.Log.Info(line);
        EventPrintLog.FastInvoke(line);
    }

    protected abstract void ActionStartedTypeSpecific();
    protected abstract void ActionSuccessTypeSpecific();
    protected abstract void ActionFailedTypeSpecific(string error);

    protected virtual void ActionCanceled() => EvActionFailed("Canceled");
    protected void ActionCompleted() => EventCompleted.FastInvoke(this);
    protected void EvActionStarted() => ActionStartedTypeSpecific();

    protected void EvActionSuccess()
    {
        ActionSuccessTypeSpecific();
        ActionCompleted();
    }

    protected void EvActionFailed(string error)
    {
        ErrorDescription = error;
        ActionFailedTypeSpecific(error);
        ActionCompleted();
    }
}
