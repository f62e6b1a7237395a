/*
 * Plays a trip to a dig site. Go walks to the depot, opens the map, lets Choose pick a site and
 * enters it, then leaves the rest to manners.GoHome and fills up the time. Dig is the work in the
 * field and is not called by Go: it sweeps the sand, then takes one find or breaks one stone per
 * round until neither is left. The cells whose finds stay behind are remembered for one field
 * only, and hands.Luck decides these and the other random choices.
 */
namespace Kroxy.Tests.Keeper;

/// <summary>A trip to a dig site. A bone or a coin stays in the sand now and then.</summary>
sealed class Digging(Hands hands, Manners manners)
{
    /// <summary>The share of the finds that does not stay in the sand.</summary>
    const float Care = 0.95f;

    /// <summary>What a person takes for a dig, the way there included.</summary>
    const float Seconds = 75;

    const float ShareOfAds = 0.03f;

    const int Depot = -1, Rows = 6;

    /// <summary>
    /// Without this memory each new pass would draw again for the same cell, and the find would be
    /// taken sooner or later. Dig clears it for each field.
    /// </summary>
    readonly HashSet<KroxyDigSiteCell> m_vLeft = [];

    public static bool CanPay => OpenSites.Any(site => site.GetPrice() <= Shared.Coins.RealValue);

    public LocationSO NewestSite => OpenSites.MaxBy(site => site._UnlockXP)!;

    static IEnumerable<LocationSO> OpenSites => Shared.Gameplay._Lokacje.Where(site =>
        site._Type == LocationSO.EType.NORMAL && site._Name != "Mine" && Shared.XP.RealValue >= site._UnlockXP);

    public bool Go()
    {
        var began = Time.Device.GetUtcNow();
        if (!hands.WalkTo(Depot) || !hands.Tap("ButtonGo")) return false;
        if (!hands.Until(() => Places.Current == Place.DigSiteSelector && Hands.IsFree, 8)) return false;
        hands.Wait(1.2f);   // the next area may open
        if (!manners.ObeyUntil(() => Hands.IsFree && Hands.Seen("ButtonBack") is not null)) return false;
        if (Choose() is not { } site) return false;
        // Scrolling or tapping may miss, hence three tries; the loop ends as soon as the map is no
        // longer the current place.
        for (int tries = 0; tries < 3 && Places.Current == Place.DigSiteSelector; tries++)
            if (hands.ScrollMapTo(site) && hands.Tap([site._Button]))
                hands.Until(() => Places.Current == Place.DigSite && Hands.IsFree, 8);
        bool home = manners.GoHome();
        // The factor lies between 0.85 and 1.15, so a trip lasts about 64 to 86 seconds. If 75 are
        // drawn and 50 have passed, 25 are left to dawdle.
        float rest = Seconds * (0.85f + 0.3f * hands.Luck.NextSingle()) - (float)(Time.Device.GetUtcNow() - began).TotalSeconds;
        hands.Dawdle(Math.Max(0, rest));
        return home;
    }

    /// <summary>What to do in the field.</summary>
    public void Dig()
    {
        var field = Scenes.FindAll<KroxyDigSiteManager>()[0];
        m_vLeft.Clear();
        hands.Wait(1);
        SweepSand(field);
        // Sixty rounds are the limit, whether a round takes a find, breaks a stone or answers a
        // dialog.
        for (int rounds = 0; rounds < 60 && Places.Current == Place.DigSite; rounds++)
        {
            if (Hands.Dialog is not null || !Hands.IsFree) manners.Obey();
            else if (!TakeSomething(field) && !BreakStone(field)) break;
            hands.Wait(0.1f);
        }
    }

    /// <summary>Mostly the newest site that is not too dear, or one that a goal asks for.</summary>
    KroxyDigSiteSelector_LocationNormal? Choose()
    {
        var able = Scenes.FindAll<KroxyDigSiteSelector_LocationNormal>().FindAll(site =>
            site is { IsUnlocked: true, LocationArea.IsAvailable: true } && site.Location.GetPrice() <= Shared.Coins.RealValue);
        // Sites with a species that still has room come first, and a species without a cage counts
        // as having room. If there is no such site, the whole list stays.
        if (able.FindAll(site => site.Location.DinoList.Exists(HasRoom)) is [_, ..] useful) able = useful;
        able.Sort((one, other) => one.Location._UnlockXP.CompareTo(other.Location._UnlockXP));
        // With 1000 coins, sites up to 350 count as easy. If none does, the affordable site with
        // the lowest unlock XP is taken instead.
        var easy = able.FindAll(site => site.Location.GetPrice() <= 0.35f * Shared.Coins.RealValue);
        if (easy.Count == 0) easy = [.. able.Take(1)];
        if (easy.FindAll(site => site.IsAchievementLocation) is [_, ..] marked && hands.Luck.NextSingle() < 0.6f)
            return marked[hands.Luck.Next(marked.Count)];
        // The list is sorted by unlock XP, so the last entry is the newest. It is taken half the
        // time outright and may also be drawn in the other half: with four sites its chance is 5
        // in 8.
        return easy.Count == 0 ? null : hands.Luck.Next(2) == 0 ? easy[^1] : easy[hands.Luck.Next(easy.Count)];

        static bool HasRoom(DinosaurSO species) => SaveGame.File.getCage($"{species._ID}")?.isCapacityAvailable() != false;
    }

    void SweepSand(KroxyDigSiteManager field)
    {
        for (int row = 0; row < Rows; row++)
        {
            // Cells are numbered row by row: at a width of 5, row 2 runs from cell 10 to cell 14.
            int left = row * KroxyDigSiteManager.m_nNumCellsWidth, right = left + KroxyDigSiteManager.m_nNumCellsWidth - 1;
            if (Hands.Dialog is null) hands.Drag(field.Cells[left].Area.Center, field.Cells[right].Area.Center, 0.2f);
        }
    }

    bool TakeSomething(KroxyDigSiteManager field)
    {
        foreach (var cell in field.Cells)
        {
            if (cell.HasStone || !cell.HasPickableObject || cell.isBlocked) continue;
            if (m_vLeft.Contains(cell)) continue;
            // About one find in twenty is left. The draw is made once for a cell that is left, as
            // the check above then skips it.
            if (hands.Luck.NextSingle() > Care)
            {
                m_vLeft.Add(cell);
                continue;
            }
            var bone = cell.Objects.OfType<KroxyDigSiteObject_Bone>().FirstOrDefault();
            if (bone is null) hands.Tap(cell.Area.Center);
            else if (!bone.IsTrueBone) continue;
            else if (Scenes.FindAll<BoneBox>().Find(box => box.canPlace(bone.Sprite)) is { } box)
                hands.Carry(cell.Area.Center, () => box.getBonePosition(bone.Sprite), 0.5f);
            return true;
        }
        return false;
    }

    bool BreakStone(KroxyDigSiteManager field)
    {
        var stones = Scenes.FindAll<KroxyDigSiteObject_Stone>();
        // A stone already being struck is waited for, so that no second pickaxe is spent
        // meanwhile.
        if (stones.Find(stone => stone.IsPickaxeUsed) is { } crumbling) return hands.Until(() => !crumbling.IsAlive, 5);
        if (stones.Count == 0 || (stones[0]._KilofNo.Value < 1 && !GetPickaxes())) return false;
        // Stones on blocked cells go first; any other stone is the second choice.
        var cell = field.Cells.Find(cell => cell.HasStone && cell.isBlocked) ?? field.Cells.Find(cell => cell.HasStone);
        if (cell is not null) hands.Tap(cell.Area.Center);
        return cell is not null;
    }

    /// <summary>Now and then the player watches an ad for them.</summary>
    bool GetPickaxes() => hands.Luck.NextSingle() < ShareOfAds && AdsManager.IsAdReady() && hands.Tap("ButtonBuyTools")
        && hands.Until(() => hands.Tap("DialogDigSiteBuyTools/ButtonWatchAd"), 3)
        && manners.ObeyUntil(() => Hands.IsFree && Hands.Dialog is null);
}
