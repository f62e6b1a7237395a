namespace Kroxy.Content;

/// <summary>The islands and the digging race.</summary>
public sealed class MultidigContent : RoomContent
{
    public static IslandFee Fee => Economy.One<IslandFee>();

    /// <summary>The pickaxes left on the island.</summary>
    public static IntVariable IslandPickaxes => Named<IntVariable>();

    /// <summary>The names in the digging race.</summary>
    public static RaceNames RaceNames => Economy.One<RaceNames>();

    public override Component Routes => new MultidigRoutes();

    public override void Register()
    {
        Economy.Finish<IslandFee>(fee => fee._LikesNo = Shared.Likes);
        Economy.Finish<MultiDigSkinSO>(IslandSkins.Finish);
        IslandExit.Register();
        LocalIslandContent.Register();
        RaceDialog.Register();
        RaceScene.Register();
    }

    public override void AddToCommon(Scene common) => common.Add(nameof(EventReminders)).Add<EventReminders>();

    /// <summary>The pier is open, and today is a day for digging behind the portal.</summary>
    public override void Furnish(SamplePark sample)
    {
        sample.Save._MultiDigUnlocked = true;
        sample.Save._MultidigZeroTimer = UtilTime.SaveTime(TimeManager.Now.AddDays(-1));
    }

    public static void House(KroxyParkCell cell, Vector2 plot) => RaceHouse.Build(cell, plot);
}
