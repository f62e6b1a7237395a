namespace Kroxy.Tests.Keeper;

/// <summary>All outings, in the order in which a player would come upon them.</summary>
static class Outings
{
    public static IOuting[] All(Hands hands, Manners manners) => [];
}
