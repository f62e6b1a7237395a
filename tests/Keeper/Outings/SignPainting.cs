namespace Kroxy.Tests.Keeper;

/// <summary>The sign painter: a few words of one's own, and another font if the computer has one.</summary>
sealed class SignPainting(Hands hands, Manners manners) : Outing(hands, manners)
{
    protected override Place Place => Place.Fonts;

    protected override bool Stay()
    {
        if (!Tap("ButtonText")) return false;
        Hands.Type("My dinosaurs!");
        Hands.Press(Key.Enter);
        if (!Tap("ButtonFonts")) return false;
        Tap("ButtonSelect", patience: 2);
        return true;
    }
}
