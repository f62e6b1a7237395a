namespace Kroxy.UI;

/// <summary>Lets the pointer reach a group only while it is all the way in.</summary>
public sealed class ObjectInOutPointer : ObjectInOut
{
    public Group _Group = null!;

    public override void SetTransition(float progress) => _Group.TakesPointer = progress >= 1;
}
