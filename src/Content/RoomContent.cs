namespace Kroxy.Content;

/// <summary>A room's one door to the rest of the content. <see cref="GameContent"/> calls it wherever rooms have a say.</summary>
public abstract class RoomContent
{
    /// <summary>A new map from the room's events to its dialogs.</summary>
    public virtual Component? Routes => null;

    /// <summary>Makes its scenes, dialogs and templates known, and finishes its settings assets.</summary>
    public virtual void Register() { }

    /// <summary>Adds the managers that serve on every screen, until the game restarts.</summary>
    public virtual void AddToCommon(Scene common) { }

    /// <summary>Adds the managers that come and go with the park.</summary>
    public virtual void AddToPark(KroxyParkManager park) { }

    /// <summary>Opens the room in a sample park that is far enough along.</summary>
    public virtual void Furnish(SamplePark sample) { }

    /// <summary>The asset named like the property that asks; the economy's tables refer to it by the same name.</summary>
    internal static T Named<T>([System.Runtime.CompilerServices.CallerMemberName] string name = "") where T : Asset =>
        Economy.Named<T>(name);
}
