/*
 * Checks which levels the bestiary opens and where its scroll view stands on arrival. The tests
 * fill Sample before Enter, which hands it to the park, and then go to the page either plainly or
 * with TotemNews as luggage, which makes it scroll by itself while input is off.
 */
[assembly: Kroxy.Tests.ChangingLabel("ScreenDinoBestiary/.*/Name/Label", @"ID_DINO_\d+")]

namespace Kroxy.Tests.Dinos;

/// <summary>What the bestiary gives away, and its totems.</summary>
public sealed class BestiaryTests : CageTest
{
    static KroxyDinoBestiaryPage Page => Find("ScreenDinoBestiary").Get<KroxyDinoBestiaryPage>()!;

    [WorldFact]
    public void Levels_open_once_seen_outside_their_box_and_every_card_leads_to_its_dinosaur()
    {
        Sample.Cage(Raptor, 1, 2);
        Sample.Boxed(eDinoID.Dino1, 1, 2);
        Sample.Save.DiscoverID("Dino7_3");
        Enter();
        Travel(Place.DinoBestiary);

        // LockedCard does not start with Card, so only open cards are counted: two for the
        // raptors, none for the boxed species, whose name stays hidden too, and one for the
        // discovered Dino7_3.
        Assert.Equal([(2, true), (0, false), (1, true)], Page._DinosCategoryRoot.Object.Children.Take(3).Select(species =>
            (species.Find("Cards")!.Children.Count(card => card.Name.StartsWith("Card")), species.Find("Name")!.IsActiveSelf)));
        Assert.False(Page._TotemsRoot.IsActiveSelf);

        Tap("Dino7/LockedCard1");   // a species without a cage, of which another level is known
        var card = UntilDialog<DialogDinoCard>();
        Assert.Equal(("Parasaurolophus", "?", true), (card._Header.Value, card._HP.Value, card._DinoIcon.Figure!.IsSilhouette));
        Assert.False(card._NumAttacksImage.Object.IsActiveSelf);
        card.InitDialog(Shared.Gameplay.GetDino(eDinoID.Dino1)!, 0, secret: true);   // it sits in its box
        Assert.Equal("? ? ?", card._Header.Value);
    }

    [WorldFact]
    public void A_new_perk_scrolls_to_the_totems_once()
    {
        (Sample.Cage(Raptor, 1)._GoldsNo, Sample.Cage(eDinoID.Dino1, 1)._GoldsNo) = (3, 2);
        Enter();
        KroxyParkFader.GoTo(Place.DinoBestiary, luggage: new TotemNews());
        UntilArrival();
        Assert.False(KroxyGameInput.IsActive);
        Until(() => KroxyGameInput.IsActive, 3);

        Assert.Equal(0, Page._Scroll.VerticalPosition, 0.001f);
        // The cages hold 3 + 2 = 5 totems: one bar is full, the second stands at 2 of 6 and the
        // rest are empty.
        Assert.Equal([1, 2 / 6f, 0, 0, 0],
            Page.Object.GetAllInChildren<DinoBestiaryPage_TotemSlot>().Select(it => it._ProgressBar.Fill));
        Assert.InRange(Page._DinosCategoryRoot.Object.Children.Count, 5, 12);   // the others were never seen, and so never painted
        Tap("Perks/power");
        UntilDialog(nameof(DialogInfo));
        Input.Strike(Key.Escape);
        Host.Run(1);

        // The first Escape closed the dialog, this one leaves the page. The next trip brings no
        // news, so the view starts at 1, the end away from the totems.
        Input.Strike(Key.Escape);
        UntilIn(Place.Park);
        Travel(Place.DinoBestiary);
        Host.Run(1);
        Assert.Equal(1, Page._Scroll.VerticalPosition, 0.001f);
    }
}
