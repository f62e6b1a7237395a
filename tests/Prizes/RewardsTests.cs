/*
 * Checks what a reward row puts into the store and how the summary dialog then presents it. Each
 * test enters a sample park, lets the reward code turn an ExpeditionSO.Reward row into a list of
 * Reward, and compares that list with the stored save. The dialog is given a finished list and
 * only shows it, so the amounts are checked before, during and after the show. The two assembly
 * attributes pair a label's path with a pattern of text ids; the second pattern passes over ids
 * that contain _TEXT.
 */
[assembly: Kroxy.Tests.ChangingLabel("Stage/Words/Caption", "ID_REWARD_(BONE|ITEM|COINS|GEMS|DECORATION|CARD).*")]
[assembly: Kroxy.Tests.ChangingLabel("Floating/Card/Name", "ID_BC_(?!.*_TEXT).*")]

namespace Kroxy.Tests.Prizes;

/// <summary>What a table of rewards gives, and how it is shown.</summary>
public sealed class RewardsTests : ParkTest
{
    [WorldFact]
    public void Everything_listed_is_in_the_store_before_it_is_shown_and_the_show_pays_nothing_more()
    {
        // The cards, decorations and likes are set to a known state first, because the exact sums
        // below depend on them: with these likes a row of 10 coins pays 22.
        EnterPark(SampleSaves.Grown());
        Economy.One<BattleCardsContainer>().Reset();
        SaveGame.DressRoomFile.m_vAvailableDecorations.Clear();
        Shared.Likes.Init(3, 100);
        var before = (Coins: Shared.Coins.RealValue, Gems: Shared.Gems.RealValue, Bones: Bones(SaveGame.File));
        var haul = Grant(new()
        {
            _NumBones = 2, _NumEpicBones = 1, _LocationForEpicBones = Economy.Named<LocationSO>("dragonnest"), _NumCoins = 10,
            _NumBills = 3, _NumRareCards = 1, _NumEpicCards = 1, _NumEpicDinoDecorations = 1,
        });

        Assert.Equal("1 BONE,1 BONE,1 BONE!,22 COINS,3 BILLS,1 CARD,1 CARD!,1 DINO_DECORATION",
            string.Join(",", haul.Select(one => $"{one._Num} {one._Type}{(one._EpicReward ? "!" : "")}")));
        Assert.Equal((before.Coins + 22, before.Gems + 3, before.Bones + 3), (Stored._CoinsNo, Stored._BillsNo, Bones(Stored)));
        // Index 6 is the epic card in the list above, after three bones, coins, bills and the rare
        // card.
        Assert.Contains($"\"{haul[6].Card!._ID}\":1", Assert.Single(Stored._BattleCards).Value);
        Assert.Equal(1, Json.Read<DressRoomSaveFile>(SaveGame.GetDressData())!.m_vAvailableDecorations.Values.Sum());

        var dialog = DialogManager.singleton.ShowDialog<DialogExpeditionSummary>(it => it.InitDialog(haul))!;
        Until(() => dialog._GoHomeButton.Object.IsActive || Hammer());
        Assert.All(dialog.Slots, slot => Assert.True(slot._SlotBone.Enabled));
        // Eight rewards fill the slots, so the first and the last lie mirrored about the centre.
        Assert.Equal([new(-207, 65), new(207, -65)],
            [dialog.Slots[0].Transform.LocalPosition, dialog.Slots[7].Transform.LocalPosition]);
        // RealValue has already moved with the grant, while CounterValue, the figure on screen,
        // waits for the show.
        Assert.Equal(before.Coins, Shared.Coins.CounterValue);

        Until(() => !dialog.IsAlive || Hammer());
        Host.Run(5);
        Assert.Equal((before.Coins + 22, before.Coins + 22), (Shared.Coins.RealValue, Shared.Coins.CounterValue));
        Assert.Equal((before.Gems + 3, before.Gems + 3), (Shared.Gems.RealValue, Shared.Gems.CounterValue));

        // Always answers false, so it never ends the wait itself. Until calls it only while the
        // condition to its left fails, and each call presses back again, to prove that impatience
        // neither loses nor doubles a reward.
        bool Hammer()
        {
            if (dialog.IsActive) dialog.EvKeyBackPressed();
            return false;
        }
    }

    [WorldFact]
    public void A_find_shown_twice_counts_twice_and_what_is_used_up_or_of_no_use_yet_is_left_out()
    {
        EnterPark(new(xp: 0, coins: 0, gems: 0));
        // A beginner has no use for the card or the decoration, and the epic bone is asked for
        // without a location, so nothing is granted.
        Assert.Empty(Grant(new() { _NumBones = 0, _NumCommonCards = 1, _NumEpicDinoDecorations = 1, _NumEpicBones = 1 }));

        var site = Shared.Gameplay._StartLocation;
        var (boot, can, hoarded) = (Item("boot"), Item("can"), Item("compass"));
        // All locations are emptied, so that only the items set on the start location can be
        // found.
        foreach (var location in Shared.Gameplay._Lokacje) location._CommonItems = location._SpecialItems = [];
        site._CommonItems = [new() { _Item = boot, _Number = 2 }, new() { _Item = can, _Number = 1 }];
        site._SpecialItems = [new() { _Item = hoarded, _Number = 9 }];
        // The only can of this site is already collected, and the player holds as many compasses
        // as allowed. Of three items asked for, just the two boots remain, shown as one reward
        // with the number 2.
        SaveGame.File.CollectableAdd(can._ID, site._ID, 1);
        SaveGame.File._Trashe.Set(hoarded._ID, hoarded._MaxNum);

        var shown = Assert.Single(Grant(new() { _NumBones = 0, _NumItems = 3 }));
        Assert.Equal((2, boot.Sprite, 2), (shown._Num, shown._Sprite, Stored.CollectableGet(boot._ID)));
        // Both boots are taken now, so the same site has nothing left.
        Assert.Empty(Grant(new() { _NumBones = 0, _NumItems = 2 }));

        static TrashSO Item(string id) => Shared.Gameplay.GetTrash(id)!;
    }

    /// <summary>
    /// The first bones, as many as lacking says, are left out and then bones[0] is added. With 1
    /// the skeleton is complete and the dialog stays to show it; with 2, bones[1] is still missing
    /// and one click closes the dialog.
    /// </summary>
    [WorldTheory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void A_single_prize_takes_one_click_unless_it_was_the_last_bone_of_a_dinosaur(int lacking, bool isLast)
    {
        EnterPark(new(xp: 0, coins: 0, gems: 0));
        var bones = Shared.Gameplay.GetDino(eDinoID.Dino5)!.GetAllBones();
        foreach (var bone in bones.Skip(lacking)) SaveGame.File.AddBone(bone);
        foreach (var bone in Shared.Gameplay.GetDino(eDinoID.Dino1)!.GetAllBones()) SaveGame.File.AddBone(bone);   // no news
        SaveGame.File.AddBone(bones[0]);
        Reward prize = new(1, bones[0].Sprite, Reward.EType.BONE) { Bone = bones[0] };
        var dialog = DialogManager.singleton.ShowDialog<DialogExpeditionSummary>(it => it.InitDialog([prize]))!;
        Until(() => dialog._CurrentRewardBntOk.Interactable);
        Tap("DialogExpeditionSummary/ButtonOk");
        Host.Run(4);
        Assert.Equal((isLast, isLast), (dialog.IsAlive && dialog.IsActive, dialog._FullDinoMarker.IsActiveSelf));
    }

    [WorldFact]
    public void A_champions_epic_bones_are_first_those_that_the_dragon_lacks()
    {
        EnterPark(new(xp: 0, coins: 0, gems: 0));
        var nest = Economy.Named<LocationSO>("dragonnest");
        var dragon = nest.DinoList[0];
        // All bones but the first are owned, so the first of the three epic bones must be that
        // one. The other two are duplicates: one short, plus three, makes the full count plus 2.
        foreach (var bone in dragon.GetAllBones().Skip(1)) SaveGame.File.AddBone(bone);
        var row = new ExpeditionSO.Reward { _NumBones = 0, _NumEpicBones = 3, _LocationForEpicBones = nest };
        var haul = PrizesContent.Rewards.Grant(new() { _Rewards = [row], _LikesNo = Shared.Likes }, filling: true);
        Assert.Equal((3, dragon.GetAllBones()[0].Sprite), (haul.Count, haul[0]._Sprite));
        Assert.Equal((0, dragon.GetAllBones().Count + 2), (Stored.FindMissingBones(dragon).Count, Bones(Stored)));
    }

    /// <summary>
    /// Counts duplicates too, over all chests, which is why the tests can add up exact numbers of
    /// bones.
    /// </summary>
    static int Bones(SaveFile save) => save._Chests.Values.Sum(chest => chest.GetAllBonesNo());

    static List<Reward> Grant(ExpeditionSO.Reward row) =>
        PrizesContent.Rewards.Grant(new() { _Rewards = [row], _LikesNo = Shared.Likes });
}
