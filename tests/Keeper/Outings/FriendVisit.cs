namespace Kroxy.Tests.Keeper;

/// <summary>A friend's park, and a gift for them. The first time their Dino ID is copied from a letter.</summary>
sealed class FriendVisit(Hands hands, Manners manners) : Outing(hands, manners)
{
    public override float Pull => 0.3f;
    public override bool IsOpen => base.IsOpen && (HerokuFriends.Friends.Count > 0 || PenFriend.DinoId is not null);

    protected override Place Place => Place.SpectatorPark;
    protected override SceneObject? Door => Scenes.Find("DoorMultiplayer/Open/Rankings");

    protected override bool Enter()
    {
        if (!Tap("TabFriends")) return false;
        if (HerokuFriends.Friends.Count == 0 && !MakeFriends()) return false;
        return Hear(() => Hands.Seen("Friends/Player2/Sheet") is not null) && Tap("Friends/Player2")
            && Hesitate() && Soon(FindButton) && base.Enter();
    }

    protected override bool Stay()
    {
        Hands.Press(Key.Right);
        if (Tap("Gift/Ready/Button", patience: 3) && Tap("DialogGiftSuccess/ButtonOK")) PenFriend.ThankForGift();
        else if (Hands.Tap("Gift/Max/Button") && Tap("DialogMaxGifts/ButtonOK")) PenFriend.Unpack();
        return Tap("ScreenSpectatorPark/ButtonBack");
    }

    /// <summary>The button beside the right one would end the friendship.</summary>
    bool Hesitate() =>
        Luck.Next(4) > 0 || (Tap("DialogFriendlyBattle/ButtonRemove") && Tap("DialogRemoveFriend/ButtonNo"));

    bool FindButton()
    {
        if (Hands.Dialog is DialogArenaRankings { IsActive: true }) Hands.Tap("Friends/Player2");
        return Hands.Tap("DialogFriendlyBattle/ButtonVisit");
    }

    bool MakeFriends()
    {
        if (!Tap("Friends/ButtonAddFriend") || !Hands.Until(() => Hands.Dialog is DialogAddFriends { IsActive: true }))
            return false;
        PenFriend.AddBack();
        Clipboard.Text = PenFriend.DinoId!;
        Hands.Press(Key.Paste);
        return Hear(() => Hands.Seen("DialogAddFriends/Looks/Found") is not null) && Tap("DialogAddFriends/ButtonAdd");
    }

    /// <summary>News of friends comes at its own pace, whatever that of the game is.</summary>
    bool Hear(Func<bool> news) => Hands.Until(() => SpinWait.SpinUntil(news, millisecondsTimeout: 10), seconds: 10);
}
