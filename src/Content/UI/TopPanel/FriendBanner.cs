namespace Kroxy.Content;

/// <summary>The card below the counters that brings news of friends, in its five looks.</summary>
static class FriendBanner
{
    const float Width = 520, Height = 132;

    public static void Build(SceneObject home, SceneObject offlineSign)
    {
        var root = home.Add("Banner").At(Anchor.Top, 4, -236).Sized(Width, Height);
        var banner = home.Add(new KroxyTopPanelFriendStatus
        {
            _Root = root.Add<Group>(),
            _StateOnline = Look(root, "Online", "icons;friends", "ID_BANNER_ONLINE", dot: "icons;dot_online"),
            _StateOffline = Look(root, "Offline", "icons;friends", "ID_BANNER_OFFLINE", dot: "icons;dot_offline"),
            _StateSpectator = Look(root, "Visitor", "icons;ticket", "ID_BANNER_VISITOR"),
            _StateBattle = Look(root, "Battle", "icons;battle", "ID_BANNER_BATTLE"),
            _StateNoInternet = Look(root, "NoInternet", "ui;offline", "ID_BANNER_NO_INTERNET"),
            _OfflineSign = offlineSign,
            _NumXP = Shared.XP,
            _FirstFriends = SocialContent.FirstFriends,
            _BannerWaitTime = 4,
        });
        banner._FightButton = banner._StateBattle._Pivot
            .AddButton("ButtonFight", Hue.Orange, "ID_BANNER_FIGHT", banner.OnAcceptChallengeButton)
            .At(Anchor.Bottom, 0, -16).Scaled(0.72f).Hidden().Object;
    }

    static KroxyTopPanelFriendStatus.PlayerState Look(
        SceneObject root, string name, Sprite icon, string textId, Sprite? dot = null)
    {
        var card = root.AddPicture(name, "ui;tooltip").Fill().Object;
        var picture = card.AddIcon("Icon", icon, 80).At(Anchor.Left, 70, 1).Object;
        if (dot is not null) picture.AddIcon("Dot", dot, 40).At(Anchor.BottomRight, -8, 14);
        var words = card.AddParagraph("Label", Words.None, Styles.Light, TextAlign.Left).Verbatim().Fill(124, 24, 32, 28);
        return new(card, words, textId);
    }
}
