namespace Kroxy.Tests.Keeper;

/// <summary>The emoticons beside the world arena: a new one takes a place in the bar, if gems can be spared for it.</summary>
sealed class EmoticonChoice(Hands hands, Manners manners) : Outing(hands, manners)
{
    public override bool IsOpen => base.IsOpen && Shared.Gems.RealValue >= 20;

    /// <summary>Whichever is open to the player.</summary>
    static IEnumerable<string> Candidates => Enumerable.Range(5, 6).Select(emoticon => $"Emoticon{emoticon}/Button");

    protected override Place Place => Place.Park;
    protected override SceneObject? Door => Scenes.Find("DoorMultiplayer/Open/Emoticons");

    protected override bool Stay()
    {
        string? choice = null;
        Soon(() => (choice = Candidates.FirstOrDefault(Hands.Tap)) is not null);
        if (choice is null) return false;
        if (Tap("ButtonBuy", patience: 1) && !Tap("DialogEmoticonsConfirm/ButtonBuy")) return false;
        return Tap("ButtonUse") && Tap("Place2");
    }
}
