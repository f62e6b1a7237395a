namespace Kroxy.Content;

/// <summary>The top panel: a row of counters, power-ups down the left edge, markers down the right, a banner between.</summary>
public static class TopPanel
{
    /// <summary>How far below the upper edge the two sides begin.</summary>
    const float SidesTop = 110;

    public static KroxyTopPanelPark AddTo(Scene scene)
    {
        var canvas = scene.AddCanvas("TopPanel");
        var all = canvas.Add("Panels").Fill().Add<ShownBounds>().Object;
        var panel = canvas.Add(new KroxyTopPanelPark
        {
            _Fader = all.AddInOut().Fades(Curve.Linear),
            _TutorialIntro = Shared.Tutorials[KroxyTutorialSO.eTutorialID.Intro],
            _TutorialAchievementButton = Shared.Tutorials[KroxyTutorialSO.eTutorialID.AchievementButton],
        });
        var left = all.Add("Left").Fill(0, SidesTop, 0, 0);
        var right = all.Add("Right").Fill(0, SidesTop, 0, 0);
        (panel._LeftPanelRoot, panel._RightPanelRoot) = (left.Transform, right.Transform);

        CurrencyPanels.AddRow(all, panel);
        CurrencyPanels.AddPassing(left, panel);
        Markers.AddPowerUps(left, panel);
        Markers.AddColumn(right, panel);
        panel._Settings = Settings(all.Add("Settings").At(Anchor.TopRight, -40, -58).Sized(92, 92), panel);
        foreach (var element in new[] { panel._XP, panel._Coins, panel._Gems, panel._Likes })
            element.Object.Sorting = new(SortingLayers.HUDAboveDialogs);
        FriendBanner.Build(canvas.Add("FriendBanner").Fill().Add<ShownBounds>().Object);
        return panel;
    }

    /// <summary>Makes an object a piece of the panel.</summary>
    internal static T AddElement<T>(this SceneObject root, KroxyTopPanel panel, T element) where T : KroxyTopPanelElement
    {
        (element._TopPanel, element._Raycaster) = (panel, root.Add<Group>());
        return root.Add(element);
    }

    /// <summary>Has a button click and act as the pointer goes down.</summary>
    internal static void Triggers(this Button button, KroxyTopPanelButton element)
    {
        button._Pressed.Clear();
        button._Down.Add(KroxySfxManager.PlayButtonActivePressed);
        button._Down.Add(element.OnPointerDown);
    }

    static KroxyTopPanelSettings Settings(SceneObject root, KroxyTopPanel panel)
    {
        var settings = root.AddElement(panel, new KroxyTopPanelSettings());
        var button = root.AddPictureButton("ButtonSettings", "ui;seat").Says("ID_SETTINGS_TITLE").At(0, 0);
        button.Inside.AddIcon("Icon", "icons;settings", 58).At(0, 1);
        button.Triggers(settings);
        return settings;
    }
}
