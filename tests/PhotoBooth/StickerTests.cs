/*
 * Plays the photo booth by hand to check how stickers are taken from their strips, grabbed, sized,
 * turned, stacked and written on. The tests enter with the sample park from Studio, mostly place
 * stickers with Put and work on the selected one with Press, which taps the buttons of the tools.
 * Selection is the state that links the steps: a sticker just placed or tapped is the one that the
 * tools act on, so the order of taps matters.
 */
namespace Kroxy.Tests.PhotoBooth;

public sealed class StickerTests : BoothTest
{
    [WorldFact]
    public void A_strip_scrolls_until_the_hand_leaves_it_and_only_a_drop_in_the_picture_makes_a_sticker()
    {
        EnterBooth();
        string[] tabs = ["Dinos", "Finds", "Guests", "Gates", "Statues"];
        // A find whose number is down to zero gets no slot: of boot and can, only the boot counts.
        Assert.Equal([2, 1, 1, 2, 2], tabs.Select(tab => Strip(tab).NumSlots));
        Assert.False(Find("TabHalloween").IsActiveSelf);
        Open("Dinos");
        Open("Actions");
        Assert.False(Strip("Dinos").Visible);

        var slot = Screen.PointOf(Strip("Actions").Slots[2].Object);
        // Three ends outside the picture: just above the slot, beyond the upper edge and below the
        // lower one. The hand passes through the picture each time, so only the place of the
        // release decides.
        foreach (var end in (Vector2[])[slot + new Vector2(0, 20), slot with { Y = 1280 }, slot with { Y = 260 }])
        {
            Input.Press(slot);
            Input.Move(new(375, 700));
            Host.Step(3);
            Assert.NotNull(Scenes.Find("InHand"));
            Input.Move(end);
            Input.Release(end);
            Host.Run(1);
        }
        Input.Press(slot);
        Input.Move(new(375, 700));
        Host.Step(3);
        Host.Press(Key.Escape);
        Input.Release(new(375, 700));
        Host.Run(1);
        Host.Drag(slot, slot - new Vector2(300, 0), 0.3f);
        Assert.True(Strip("Actions")._ScrollRect.Offset.X > 200);
        Assert.Equal((0, null), (Picture.NumItems, Scenes.Find("InHand")));

        Assert.Equal(new(200, 900), Vector2.Round(Screen.PointOf(Put("Finds", 0, 200, 900).Object)));
        Tap("Finds/Slot0");
        Assert.Equal((2, Picture.Items[1]), (Picture.NumItems, Tools.SelectedObject));

        Open("Backgrounds");
        Host.Drag(Screen.PointOf(Strip("Backgrounds").Slots[2].Object), new(375, 700), 0.2f);
        Assert.True(Strip("Backgrounds").Slots[2].IsSelected);
    }

    [WorldFact]
    public void A_sticker_is_grabbed_by_its_shape_stays_in_the_picture_and_is_sized_within_limits()
    {
        EnterBooth();
        var hearts = Put("Actions", 0, 375, 700);
        Host.Tap(new Vector2(375 - 92, 700 - 92));   // a bare corner of its square
        Assert.Null(Tools.SelectedObject);

        Host.Drag(new(355, 690), new(255, 590), 0.2f);
        // The hand took hold 20 left of the centre and 10 below it, and keeps that distance: 255 +
        // 20 = 275 and 590 + 10 = 600.
        Assert.Equal(new(275, 600), Vector2.Round(Screen.PointOf(hearts.Object)));
        Input.Wheel(1);
        Host.Step();
        Input.Wheel(-2, twist: true);
        Host.Run(0.5f);
        // Two notches back turn the sticker by -15 degrees, which reads as 345.
        Assert.Equal((1.17f, 345), (hearts.Scale, hearts.Transform.Rotation));

        // The buttons follow a quick hand past the pointer, and do not stay in front of the sticker.
        Host.Drag(new(275, 600), new(275, 900), 0);
        Host.Run(0.5f);
        Assert.False(Tools._Row.Transform.Rect.Contains(Tools._Row.Transform.ToLocal(new(275, 900))));
        Host.Drag(new(275, 900), new(275, 600), 0);
        Host.Run(0.5f);

        Press("Larger", times: 12);
        Assert.Equal((2, false, true), (hearts.Scale, Tools._ButtonIncScale.Interactable, Tools._ButtonDecScale.Interactable));
        Host.Drag(new(275, 600), new(275, 10), 0.2f);
        Assert.Equal(Picture.Frame.Bottom, hearts.Position.Y);
    }

    [WorldFact]
    public void A_dinosaur_is_grabbed_by_its_body_whichever_way_it_faces_and_the_wheel_works_through_the_tools()
    {
        EnterBooth();
        var dino = Put("Dinos", 0, 375, 700);
        var box = dino.WorldBounds.Transformed(Camera.Main!.Matrix);
        Vector2 left = box.At(new(0.2f, 0.8f)), right = box.At(new(0.8f, 0.8f));
        // The bare side is tapped first and the body second, so the dinosaur is selected when the
        // next Press needs it.
        Assert.Equal((false, true), (Grabs(right), Grabs(left)));
        Press("Mirror");
        Assert.Equal((false, true), (Grabs(left), Grabs(right)));

        Press("Larger");
        Input.Wheel(2, twist: true);
        Host.Step();
        // The pointer still rests on the Larger button, and the wheel turns the sticker all the
        // same.
        Assert.Equal(15, dino.Transform.Rotation);

        bool Grabs(Vector2 point)
        {
            Host.Tap(point);
            Host.Run(0.5f);
            return Tools.SelectedObject == dino;
        }
    }

    [WorldFact]
    public void A_new_sticker_that_only_touches_another_with_its_edge_can_be_sent_behind_it()
    {
        EnterBooth();
        Put("Actions", 1, 300, 700);
        Open("Actions");
        Strip("Actions").Slots[1].OnPointerClick(Input.Pointer);
        // The sticker placed by the click is moved 1.3 to the side so that only the edges meet,
        // which must be enough to count as overlapping.
        Picture.Items[1].Position = Picture.Items[0].Position + new Vector2(1.3f, 0);
        Host.Run(0.5f);
        Assert.True(Tools._ButtonDecSortOrder.Interactable);
    }

    [WorldFact]
    public void A_step_in_the_order_passes_one_overlapping_sticker_and_any_number_of_others()
    {
        EnterBooth();
        var (low, high) = (Put("Actions", 1, 200, 600), Put("Dinos", 0, 220, 600));
        var apart = Put("Actions", 0, 620, 1000);
        Assert.False(Tools._ButtonIncSortOrder.Interactable || Tools._ButtonDecSortOrder.Interactable);
        var moved = Put("Finds", 0, 210, 600);

        Press("Backward");
        // The order was low, high, apart, moved. One step passes high, the next one that overlaps,
        // and with it apart, which does not.
        Assert.Equal([low, moved, high, apart], Picture.Items);
        Press("Backward", times: 2);
        Press("Forward");
        // The first step back puts moved at the bottom and the second finds nothing to pass; one
        // forward brings it over low again.
        Assert.Equal([low, moved, high, apart], Picture.Items);
        Press("Delete");
        // The numbers close up after the deletion and leave no gap where moved stood.
        Assert.Equal([2, 3, 4], new[] { low, high, apart }.Select(item => item.SortingOrder));
        Assert.False(moved.IsAlive);

        Assert.False(Strip("Dinos").Slots[0].Visible);
        TapAndWait("ButtonClear");
        TapAndWait("DialogPhotoBoothErase/ButtonYes");
        Host.Run(1);
        Assert.Equal((0, true, false), (Picture.NumItems, Strip("Dinos").Slots[0].Visible, Find("ButtonClear").IsActive));
    }

    [WorldFact]
    public void A_bubble_grows_around_what_is_typed_and_Escape_puts_the_old_words_back()
    {
        EnterBooth();
        var bubble = (PhotoBoothItem_Text)Put("Texts", 0, 375, 700);
        var empty = bubble.Size;
        string invitation = bubble.Text;
        Press("Write");
        Host.Press(Key.Escape);
        Assert.Equal(invitation, bubble.Text);
        Press("Write");
        Input.Type("<b>Who</b> has eaten all of my birthday cake?");
        Host.Step();
        Host.Press(Key.Enter);
        Host.Run(1);
        Assert.True(bubble.Size.X > empty.X && bubble.Size.Y > empty.Y);
        Assert.Equal(0, DialogManager.singleton.NumOpenedDialogs);

        Host.Tap(new Vector2(375, 700));
        Host.Tap(new Vector2(375, 700));
        Input.Type("!!");
        Host.Step();
        Assert.EndsWith("cake?!!", bubble.Text);
        Host.Press(Key.Escape);
        // Two taps open the writing again with the old words, to which !! is added; Escape takes
        // back that addition alone and leaves the tags as typed.
        Assert.Equal(("<b>Who</b> has eaten all of my birthday cake?", bubble), (bubble.Text, Tools.SelectedObject));
    }
}
