namespace Kroxy.Engine;

/// <summary>
/// A moment that a routine can wait for. The routine goes on inside the call that gives the cue, not a frame later.
/// </summary>
public class Cue
{
    Action? m_pUndo;

    public bool IsGiven { get; private set; }

    internal Action? Then { get; set; }

    public static implicit operator Wait(Cue cue) => Wait.For(cue);

    /// <summary>Has something undone when the cue is given, or when its routine ends without it.</summary>
    public void WhenOver(Action undo) => m_pUndo += undo;

    public void Give()
    {
        if (IsGiven) return;
        IsGiven = true;
        var then = Then;
        Drop();
        then?.Invoke();
    }

    /// <summary>Whichever of the two is given first; the other is dropped.</summary>
    public Cue Or(Cue other)
    {
        var either = new Cue { IsGiven = IsGiven || other.IsGiven };
        Then = other.Then = either.Give;
        either.WhenOver(Drop);
        either.WhenOver(other.Drop);
        return either;
    }

    internal void Drop()
    {
        var undo = m_pUndo;
        (m_pUndo, Then) = (null, null);
        undo?.Invoke();
    }
}

/// <summary>A cue that brings a value.</summary>
public sealed class Cue<T> : Cue
{
    public T Value { get; private set; } = default!;

    public void Give(T value)
    {
        Value = value;
        Give();
    }
}
