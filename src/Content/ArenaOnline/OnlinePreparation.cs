/*
 * Builds the screen on which a player gets ready for an online battle. Add first chooses one panel
 * for the kind of battle, then adds the team selector and the buttons that start the battle or
 * lead back to the park. Each component is created before its button, because the button calls one
 * of its methods, and is then given the button and its fader.
 */
namespace Kroxy.Content;

/// <summary>Before an online battle: the player's rating, team and cards, and the ways on and back.</summary>
static class OnlinePreparation
{
    /// <summary>
    /// The tournament is asked about first, so it wins should both flags be set; with neither flag
    /// the battle counts for the rating and shows it.
    /// </summary>
    public static void Add(SceneObject screen, ArenaNetworkManager arena)
    {
        if (QelNetworkManager.IsTournamentBattle) TournamentsContent.AddWelcome(screen);
        else if (QelNetworkManager.IsFriendlyBattle) AddFriendState(screen);
        else AddRating(screen, arena);
        var selector = ArenaPanels.AddSelector(screen, arena._Flow, new ArenaNetworkDinosSelector { _Arena = arena });

        var start = screen.Add(new ArenaNetworkButtonStartBattle
        {
            _Player = arena._PlayerDinosManager, _SfxStartBattle = "sfx/arena/battle_start",
        });
        start._Button = ArenaPanels.AddStartButton(screen, "ID_ARENA_START", start.EvBtnPressed, out start._Fader);
        // The selector gets the button's parent, so what it does to the start button applies to
        // the whole holder. This needs the line above to have run.
        selector._ButtonStart = start._Button.Transform.Parent!;
        var back = screen.Add(new ArenaNetworkButtonBackToPark { _Arena = arena });
        back._Button = ArenaPanels.AddBackButton(screen, back.EvBtnPressed, out back._Fader);
    }

    /// <summary>
    /// The panel is drawn at 0.56 of its size, and the boxes inside are measured before that: the
    /// value's text of size 62 appears at about 35.
    /// </summary>
    static void AddRating(SceneObject screen, ArenaNetworkManager arena)
    {
        var panel = screen.AddPicture("Rating", "arena;ko_panel").Scaled(0.56f).At(Anchor.Top, 0, -178).Object;
        panel.AddIcon("Cup", "icons;trophy", 0).Box(left: 36, top: 48, width: 88, height: 88);
        screen.Add(new ArenaNetworkBattlePanelUI_KO
        {
            _Arena = arena,
            _Progress = panel.AddLabel("Value", Words.None, Styles.Outlined with { Size = 62 })
                .Box(left: 140, top: 54, width: 200, height: 76),
            _InOut = panel.AddInOut(0.4f).Fades().Slides(panel, 0, 200).StartsOut(),
        });
    }

    /// <summary>
    /// Each state pairs an icon with a text. Preparing and refused share the same dot, so only
    /// their words tell them apart. The text starts at 98, just clear of the icon, whose right edge
    /// is at 58 + 32 = 90.
    /// </summary>
    static void AddFriendState(SceneObject screen)
    {
        var plate = screen.AddPicture("FriendState", "ui;row_light").Sized(350, 130).At(Anchor.TopRight, -190, -700).Object;
        screen.Add(new ArenaFriendState
        {
            _Icon = plate.AddIcon("Icon", "icons;clock", 64).At(Anchor.Left, 58, 0),
            _Text = plate.AddParagraph("Text", Words.None, Styles.Body with { Size = 26 }, TextAlign.Left).Verbatim()
                .Fill(98, 14, 24, 18),
            _Root = plate.AddInOut().Fades().Pops(plate).StartsOut(),
            _Waiting = new("icons;clock", "ID_FRIEND_STATE_WAITING"),
            _Preparing = new("icons;dot_away", "ID_FRIEND_STATE_PREPARING"),
            _Ready = new("icons;dot_online", "ID_FRIEND_STATE_READY"),
            _Disconnected = new("icons;dot_offline", "ID_FRIEND_STATE_LEFT"),
            _Refused = new("icons;dot_away", "ID_FRIEND_AWAY"),
        });
    }
}
