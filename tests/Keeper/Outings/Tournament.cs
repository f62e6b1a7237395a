namespace Kroxy.Tests.Keeper;

/// <summary>The tournament: battles up to the chest or a loss, with a last chance if that was the fifth.</summary>
sealed class Tournament(Hands hands, Manners manners) : Outing(hands, manners)
{
    readonly Battler m_pBattler = new(hands);

    public override float Pull => 0.6f;
    public override bool IsOpen => base.IsOpen && MultiDigServer.TournametTimer is { IsWaiting: false, IsActive: true };

    protected override Place Place => Place.Multiplayer;
    protected override SceneObject? Door => Scenes.Find("DoorTournament/Open/House");

    protected override bool Enter() => Tap("DialogTournamentInfo/ButtonJoin") && base.Enter();

    protected override bool Stay()
    {
        while (m_pBattler.Begin() && m_pBattler.FightOn<DialogTournamentSummary>())
            if (!GoesOn()) return true;
        return false;
    }

    /// <summary>False when the run is over, and its reward taken.</summary>
    bool GoesOn()
    {
        bool goesOn = false;
        Soon(() => (goesOn = Hands.Tap("DialogTournamentSummary/ButtonNext") || Hands.Tap("DialogTournamentLastChance/ButtonBuy"))
            || Hands.Tap("DialogTournamentSummary/ButtonPark") || Collects(), patience: 90);
        return goesOn;
    }

    /// <summary>The crown, then piece by piece what is in the chest; never done by itself.</summary>
    bool Collects()
    {
        Hands.Tap("DialogTournamentSummary/ButtonCollect");
        if (Hands.Dialog is DialogTournamentReward { IsActive: true }) Hands.Press(Key.Escape);
        return false;
    }
}
