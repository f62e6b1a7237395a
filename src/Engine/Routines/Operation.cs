namespace Kroxy.Engine;

/// <summary>Something that takes frames and can be waited for.</summary>
public class Operation
{
    /// <summary>Raised once, at the moment the operation is done.</summary>
    public event Action? Completed;

    public bool IsDone { get; private set; }

    internal void Complete()
    {
        if (IsDone) return;
        IsDone = true;
        Log.Guard(Completed);
    }
}
