namespace Kroxy.Tests.Keeper;

/// <summary>A finger that rests on a counter learns what is in the purse, or where more is to be had.</summary>
sealed class CounterCheck(Hands hands, Manners manners, string counter) : IOuting
{
    public float Pull => 0.05f;
    public bool IsOpen => Hands.Seen(counter) is not null;

    public bool Go()
    {
        var point = Screen.PointOf(Hands.Seen(counter)!);
        hands.Drag(point, point, seconds: 1.2f);
        return hands.Until(() => Hands.Dialog is DialogCurrency or DialogPreIAPShop) && manners.GoHome();
    }
}
