namespace Kroxy.Content;

/// <summary>
/// The card that brings news of friends, in its five looks. In a broad window the row of counters has room for it; in a narrow
/// one it lies over them for its moment, because what a screen is about begins right below. Only a call to battle that can be
/// answered stays longer, and lower.
/// </summary>
static class FriendBanner
{
    const float Width = 520, Height = 132;

    public static void Build(SceneObject home)
    {
        var root = home.Add("Banner").At(Anchor.Top, 4, -70).Sized(Width, Height);
        root.Sorting = new(SortingLayers.HUDAboveDialogs, 1);
        var banner = home.Add(new KroxyTopPanelFriendStatus
        {
            _Root = root.Add<Group>(),
            _StateOnline = Look(root, "Online", "icons;friends", "ID_BANNER_ONLINE", dot: "icons;dot_online"),
            _StateOffline = Look(root, "Offline", "icons;friends", "ID_BANNER_OFFLINE", dot: "icons;dot_offline"),
            _StateSpectator = Look(root, "Visitor", "icons;ticket", "ID_BANNER_VISITOR"),
            _StateBattle = Look(root, "Battle", "icons;battle", "ID_BANNER_BATTLE"),
            _StateNoInternet = Look(root, "NoInternet", "ui;offline", "ID_BANNER_NO_INTERNET"),
            _OfflineSign = OfflineSign(home),
            _NumXP = Shared.XP,
            _FirstFriends = SocialContent.FirstFriends,
            _BannerWaitTime = 4,
        });
        banner._FightButton = banner._StateBattle._Pivot
            .AddButton("ButtonFight", Hue.Orange, "ID_BANNER_FIGHT", banner.OnAcceptChallengeButton)
            .At(Anchor.Bottom, 0, -16).Scaled(0.72f).Hidden().Object;
    }

    /// <summary>At the corner of the settings button, and in the same place on the screens that have none.</summary>
    static SceneObject OfflineSign(SceneObject home)
    {
        var sign = home.Add("Offline").At(Anchor.TopRight, -84, -96).Hidden();
        sign.AddIcon("Seat", "ui;seat", 54);
        sign.AddIcon("Icon", "ui;offline", 38).At(0, 1);
        return sign;
    }

    static KroxyTopPanelFriendStatus.PlayerState Look(
        SceneObject root, string name, Sprite icon, string textId, Sprite? dot = null)
    {
        var card = root.AddPanel(name, "ui;tooltip").Fill();
        var picture = card.AddIcon("Icon", icon, 80).At(Anchor.Left, 70, 1).Object;
        if (dot is not null) picture.AddIcon("Dot", dot, 40).At(Anchor.BottomRight, -8, 14);
        var words = card.AddParagraph("Label", Words.None, Styles.Light, TextAlign.Left).Verbatim().Fill(124, 24, 32, 28);
        return new(card, words, textId);
    }
}
