/*
 * Lays a sheet of keys over the park, which Build loads first if it is not there yet, and lets
 * each key push the top panel into some state. The keys work on shared variables, on the friends'
 * static fields or on objects of the park. Those objects are looked up when a key is pressed and
 * not when the sheet is built, so the park has to be loaded by then.
 */
namespace Kroxy.Content;

using BannerType = KroxyTopPanelFriendStatus.BannerType;
using EType = KroxyCollectedResource.EType;

/// <summary>The makers' keyboard for the top panel (<c>--scene TopPanelBench</c>): every state at a tap, over the park.</summary>
public static class TopPanelBench
{
    public static void Register() => Scenes.Register(nameof(TopPanelBench), Build);

    /// <summary>
    /// Searched for at each use, so no reference to a banner is kept; the park must hold at least
    /// one, or the index fails.
    /// </summary>
    static KroxyTopPanelFriendStatus Banner => Scenes.FindAll<KroxyTopPanelFriendStatus>()[0];

    static void Build(Scene scene)
    {
        if (!Scenes.IsLoaded(KroxyParkManager.SceneName)) Scenes.Load(KroxyParkManager.SceneName);
        var keys = scene.AddCanvas("Keys").AddSheet("Sheet", Palette.Drawer).Solid().Pin(Anchor.Bottom).Sized(Screen.Width, 330)
            .Object.Add(new Layout { Columns = 4 }).Object;

        foreach (var type in Enum.GetValues<EType>()) Key($"{type}", Hue.Yellow, () => Gain(type, type == EType.XP ? 1 : 120));
        Key("Rich", Hue.Yellow, MakeRich);
        // Draws on coins and gems only; the likes that MakeRich also sets keep their amount.
        Key("Broke", Hue.Red, () => Array.ForEach([Shared.Coins, Shared.Gems], purse => purse.Dec(int.MaxValue, int.MaxValue)));
        Key("Boosts", Hue.Green, () => Array.ForEach(Economy.All<PowerUpSO>(), powerUp => powerUp.StartPowerup()));
        Key("Markers", Hue.Green, ShowMarkers);
        Key("Unlock", Hue.Green, () => Scenes.FindAll<KroxyTopPanelXp>()[0].Unlock());
        // These are listed by hand, so a new banner type needs an entry here, while the resource
        // keys above follow their enum.
        foreach (var type in (BannerType[])[BannerType.Online, BannerType.Offline, BannerType.Visitor, BannerType.NoInternet])
            Key($"{type}", Hue.Blue, () => Banner.ShowBanner(int.MaxValue, "Mary Anning", type));
        Key("Battle", Hue.Blue, Challenge);

        void Key(string name, Hue hue, Action pressed) =>
            keys.Add($"Key{name}").Sized(182, 78)
                .AddSmallButton("Button", hue, Words.Plain(name), EnterPark, width: 220).Calls(pressed).Scaled(0.83f);
    }

    static void EnterPark() => Scenes.Active = Scenes.Get(KroxyParkManager.SceneName)!;

    static void Gain(EType type, int amount)
    {
        if (type == EType.PIGGY) Shared.PiggyUnlocked.Value = true;
        if (type == EType.XMAS) Shared.Christmas.Value = true;
        // The panel may still be inactive before it is unlocked, and a plain search could miss it.
        if (type == EType.XMAS) Scenes.FindAll<KroxyTopPanelChristmas>(includeInactive: true)[0].Unlock();
        Currency.Of(type).Variable.Give(amount, Screen.Center);
    }

    static void MakeRich()
    {
        // The coins start 88 below their maximum, so a further gain of 120 would overshoot it.
        Shared.Coins.Init(8_888_800, max: 8_888_888);
        Shared.Gems.Init(28_888, int.MaxValue);
        Shared.Likes.Init(128_888, int.MaxValue);
    }

    static void ShowMarkers()
    {
        foreach (var marker in Scenes.Find("TopPanel/Markers")!.Children)
        {
            // Switched on before its transition starts; a marker without a group is just switched
            // on.
            marker.SetActive(true);
            marker.GetInChildren<ObjectInOutGroup>(includeInactive: true)?.StartTransitionIn();
        }
    }

    static void Challenge()
    {
        // Both static fields are set before the event fires, so a listener that reads them finds
        // the same friend that the event passes.
        HerokuFriends.m_nChallengedFriendId = int.MaxValue;
        HerokuFriends.m_pChallengedFriendInfo = new() { _HerokuID = int.MaxValue, _HerokuAlias = "Mary Anning" };
        HerokuFriends.EventChallengeReceived.FastInvoke(HerokuFriends.m_pChallengedFriendInfo);
    }
}
