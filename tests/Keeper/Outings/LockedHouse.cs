namespace Kroxy.Tests.Keeper;

/// <summary>A house that is still shut says what it waits for.</summary>
sealed class LockedHouse(Hands hands, Manners manners, string house) : Outing(hands, manners)
{
    protected override Place Place => Place.Park;
    protected override SceneObject? Door => Scenes.Find($"{house}/Closed");

    protected override bool Stay() => Hands.Until(() => Hands.Dialog is { IsActive: true });
}
