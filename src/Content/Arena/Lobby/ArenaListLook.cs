/*
 * Lays out the dialog in which the player picks an arena, as a carousel of cards and a strip of
 * thumbs that both turn to the same index. Build creates the carousel first, because the taps on
 * cards, thumbs and arrows call its TurnTo, and then fills its slots through the local Add.
 * Offline arenas come first in their container's order and the online one takes the last index, so
 * a slot's position in the list, its card and its thumb must keep the same number.
 */
namespace Kroxy.Content;

/// <summary>The list of arenas: a row of cards under bunting, and a strip of small pictures to find one's way in it.</summary>
static class ArenaListLook
{
    /// <summary>
    /// The thumbs' spacing and the cursor's step share this value; if they differed, the cursor
    /// would drift away from the thumb it marks.
    /// </summary>
    const float ThumbPitch = 92;

    static KroxyTutorial_UnlockArenaPlace OnlineLesson =>
        (KroxyTutorial_UnlockArenaPlace)Shared.Tutorials[KroxyTutorialSO.eTutorialID.ArenaMultiplayerUnlock];

    public static void Build(DialogSelectBattleArena dialog)
    {
        var screen = dialog.Object;
        screen.AddPicture("Bunting", "arena;bunting").At(Anchor.Top, 0, -256);
        screen.AddPageTitle("ID_ARENAS_TITLE", width: 500).At(Anchor.Top, 0, -172);
        screen.AddCloseButton(dialog.Close).At(Anchor.TopRight, -72, -166);
        dialog._OnDeviceButtonBack.Add(dialog.Close);
        screen.AddPlate("Rank", "icons;crown_gold", out var crowns, width: 124).At(Anchor.TopLeft, 72, -172)
            .Add(new ArenaPlayerCurrentRank { _PlayerRank = Shared.ArenaRank, _Rank = crowns });

        var row = screen.Add("Row").Across(270, 900).Add<HitArea>().Object;
        var strip = screen.Add("Strip").At(Anchor.Bottom, 0, 100);
        dialog._DialogInOut!.Pops(row).Slides(strip, 0, -160);
        // At 122 wide, the cursor shows 9 units of gold on each side of a thumb 104 wide.
        var carousel = dialog._Carousel = row.Add(new ArenaCarousel
        {
            _WideSize = ArenaCardLook.Wide, _NarrowSize = ArenaCardLook.Narrow, _Spacing = -16, _SfxTurn = "sfx/ui/tab",
            _Cursor = strip.AddCard("Cursor", 122, 122, Palette.Gold).Transform, _CursorPitch = ThumbPitch,
        });

        var arenas = ArenaContent.Arenas._Items;
        // The online arena isn't in the container, so it gets settings made here that carry just
        // its XP threshold, taken from its own tutorial.
        var online = new ArenaBattleSettings { _UnlockXP = OnlineLesson._UnlockXP };
        carousel._Slots =
        [
            .. arenas.Select((arena, index) => Add(index, new() { _Arena = arena }, arena.LoadMiniature()!, NameOf(arena))),
            Add(arenas.Length, new DlgSelectBattleArenaSlotMultiplayer { _Arena = online }, "arena;bg_online_rated",
                "ID_ARENA_NAME_ONLINE"),
        ];
        // Side is both the step and the place of the arrow. Index is read at the moment of the
        // tap, so the step counts from the card then in front.
        foreach (var (side, name) in (ReadOnlySpan<(int, string)>)[(-1, "left"), (1, "right")])
            strip.AddPictureButton($"Arrow_{name}", $"ui;arrow_{name}", () => carousel.TurnTo(carousel.Index + side))
                .Sized(76).At(side * 326, 0);

        DlgSelectBattleArenaSlot Add(int index, DlgSelectBattleArenaSlot slot, Sprite picture, Words name)
        {
            ArenaCardLook.Build(row.Add($"Arena{index + 1}"), slot, index + 1, picture, name, () => carousel.TurnTo(index));
            // There is one slot more than there are arenas, so half the arena count is the middle
            // index. With 6 arenas the 7 thumbs run from (0 - 3) * 92 = -276 to 276; dividing by
            // 2f keeps odd counts centred too.
            var thumb = strip.AddCard($"Thumb{index + 1}", 104, 104).At((index - arenas.Length / 2f) * ThumbPitch, 0);
            var view = thumb.Add("View").Fill(18).Add<Mask>().Object;
            view.AddPicture("Picture", picture).Scaled(0.11f).At(0, -28);
            // The thumb's shade, lock and tick join the slot's own groups, so one change of state
            // shows on card and thumb alike.
            slot._RootLocked.Grows(view.AddSheet("Shade", Palette.Drawer.WithAlpha(0.5f)).Object);
            slot._RootLocked.Grows(thumb.AddIcon("Lock", "ui;lock", 44).At(22, -22).Object);
            slot._RootCompleted.Grows(thumb.AddIcon("Tick", "ui;tick", 44).At(22, -22).Object);
            thumb.AddTapArea("Button", () => carousel.TurnTo(index));
            return slot;
        }
    }

    /// <summary>
    /// The text's ID follows from the asset's name: "Jungle" gives ID_ARENA_NAME_JUNGLE. The
    /// invariant form keeps the ID the same on devices set to Turkish, where i has another capital.
    /// </summary>
    static string NameOf(ArenaBattleSettings arena) => $"ID_ARENA_NAME_{arena.AssetName.ToUpperInvariant()}";
}
