namespace Kroxy.Tests.Keeper;

/// <summary>The old mine or the big drill: stays for as long as there is something to see.</summary>
sealed class FreeMine(Hands hands, Manners manners, Place mine) : Outing(hands, manners)
{
    const float LongestStay = 60;

    public override float Pull => 0.05f;

    protected override Place Place => mine;

    protected override bool Stay()
    {
        LookAtControls();
        var player = new SensiblePlayer(Hands, Scenes.FindAll<SuperminerDigManager>()[0], picky: false);
        Hands.Until(player.Play, LongestStay);
        return Hands.Until(() => Hands.Dialog is null, seconds: 1) || Tap("ButtonPark");
    }

    void LookAtControls()
    {
        if (!Tap("ButtonControls", patience: 1)) return;
        Hands.Until(() => Hands.Dialog is DialogSuperminerSettings { IsActive: true });
        Hands.Press(Key.Escape);
        Hands.Until(() => Hands.Dialog is null);
    }
}
