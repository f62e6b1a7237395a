/*
 * Drives the drawer in which a decoration's look is chosen and bought, from taps on the street to
 * the stored save. Both tests load a sample park with EnterPark, open the drawer through OpenGate
 * and pick slots by name; Buy needs that drawer to be open. Results are read from the stored save,
 * the shared coins and the decorations themselves, and the last of these lag behind, so the tests
 * wait before they look at them.
 */
namespace Kroxy.Tests.Street;

public sealed class LookTests : StreetTest
{
    static ObjectSelectableType Gate => Entrance._DecorationGate;

    static IEnumerable<string> Slots(DialogSelectDecoration dialog) =>
        dialog._ScrollRect.Content.Object.Children.Where(slot => slot.IsAlive).Select(slot => slot.Name);

    DialogSelectDecoration OpenGate()
    {
        TapAbove(Gate, 3);
        var dialog = UntilDialog<DialogSelectDecoration>(seconds: 5);
        Host.Run(1);
        return dialog;
    }

    void Buy(string look)
    {
        Tap($"Looks/{look}");
        Host.Run(0.4f);
        Tap("ButtonBuy");
    }

    [WorldFact]
    public void A_look_is_bought_once_and_the_drawer_follows_the_player_to_the_next_decoration()
    {
        var sample = Sample(xp: 10);
        // Owned from the start, so that its slot can be found once the drawer has moved on to the
        // entrance.
        sample.Save.SetSelectableTypePurchased("entrance_pumpkin");
        EnterPark(sample);
        Screen.WindowSize = new(1920, 1080);
        Eye.MoveToParkCellNow(new(-1));
        var dialog = OpenGate();
        Assert.Equal(0, Eye.ParkPosition.X);
        Assert.Equal(["gate_logs", "gate_temple", "gate_giant"], Slots(dialog));
        Tap("Looks/gate_giant");
        Assert.Null(dialog._Buy.Slot);   // it needs 20 XP

        Buy("gate_temple");
        // A second press on top of the tap must not charge again: 10,000 less one price of 10
        // leaves 9,990.
        dialog.EvButtonBuyPressed();
        Assert.Equal((1, 9990), (Stored.GetSelectableTypeIndex("gate"), Stored._CoinsNo));
        Host.Run(0.3f);
        // Going back and forth between these looks costs nothing more, even while the gate is
        // still switching, and the last tap decides which single child stays alive.
        foreach (string look in (string[])["gate_logs", "gate_temple", "gate_logs"]) Tap($"Looks/{look}");
        Until(() => !Gate.IsSwitching);
        Assert.Equal(("gate_logs (copy)", 9990), (Gate._Root.Children.Single(it => it.IsAlive).Name, Shared.Coins.RealValue));

        TapAbove(Entrance._Decorations[2], 0.3f);
        Assert.Equal(("entrance (1)", "entrance_pumpkin"), (Entrance._Decorations[2]._Id, Slots(dialog).Last()));
        var point = Input.Pointer.Position;
        Input.Press(point);
        Host.Step();
        Host.Press(Key.Escape);
        Input.Release(point);   // a click that ends as the drawer closes opens it again
        Host.Run(1);
        Assert.True(IsOpen(nameof(DialogSelectDecoration)));
        Host.Press(Key.Escape);
        UntilFree();
        Assert.True(Eye._Black.IsInState(ObjectInOutGroup.EState.OUT));
        Assert.All(Entrance._Decorations, decoration => Assert.Null(decoration._Group.Override));
        Assert.True(Eye.IsFree);
    }

    [WorldFact]
    public void The_ruin_can_only_become_the_temple_gate_even_with_an_empty_purse()
    {
        // Three coins are below the price of 10, yet the purse reads 10 once the drawer is open,
        // so the purchase ends at exactly 0.
        var sample = Sample(coins: 3);
        sample.Save._TutorialCompleted.Remove(nameof(KroxyTutorialSO.eTutorialID.RebuildPark));
        EnterPark(sample);
        Assert.Equal(-1, Gate.SelectedTypeIndex);
        Assert.DoesNotContain(Entrance._Decorations, decoration => decoration.Interactable);

        UntilDialog("DialogMentor");
        DialogManager.singleton.HideDialog("DialogMentor");
        Until(() => Spotlight.IsAnyOn);
        OpenGate();
        // Neither Escape nor another look may lead out of the drawer: the index stays at -1 until
        // the temple is bought.
        Host.Press(Key.Escape);
        Tap("Looks/gate_logs");
        Assert.Equal((-1, 10), (Gate.SelectedTypeIndex, Shared.Coins.RealValue));
        Buy("gate_temple");
        Until(() => DialogManager.singleton[nameof(DialogSelectDecoration)] is null);
        Assert.Equal((1, 0), (Stored.GetSelectableTypeIndex("gate"), Stored._CoinsNo));
    }
}
