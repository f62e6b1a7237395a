namespace Kroxy.Tests.Keeper;

/// <summary>The tournament: battles up to the chest or a loss, with a last chance if that was the fifth.</summary>
sealed class Tournament(Hands hands, Manners manners) : Outing(hands, manners)
{
    readonly Battler m_pBattler = new(hands);

    public override float Pull => 0.6f;
    public override bool IsOpen =>
        base.IsOpen && Battler.HasTeam && MultiDigServer.TournametTimer is { IsWaiting: false, IsActive: true };

    protected override Place Place => Place.Multiplayer;
    protected override SceneObject? Door => Scenes.Find("DoorTournament/Open/House");

    protected override bool Enter() => Tap("DialogTournamentInfo/ButtonJoin") && base.Enter();

    protected override bool Stay()
    {
        for (int battle = 1; m_pBattler.Begin() && m_pBattler.FightOn<DialogTournamentSummary>(); battle++)
        {
            if (!GoesOn()) return true;
            if (battle == 1 && !Hesitate()) return false;
        }
        return false;
    }

    /// <summary>False when the run is over, and its reward taken.</summary>
    bool GoesOn()
    {
        bool goesOn = false;
        Soon(() => (goesOn = Hands.Tap("DialogTournamentSummary/ButtonNext") || TakesLastChance())
            || Hands.Tap("DialogTournamentSummary/ButtonPark") || Collects(), patience: 90);
        return goesOn;
    }

    /// <summary>A wrong button, and the right answer: the run goes on.</summary>
    bool Hesitate() => Tap("Arena/ButtonBack", patience: 15) && Tap("DialogTournamentExit/ButtonNo");

    bool TakesLastChance() => Hands.Dialog is DialogTournamentLastChance offer && offer._Price <= Shared.Gems.RealValue
        && Hands.Tap("DialogTournamentLastChance/ButtonBuy");

    /// <summary>The crown, then piece by piece what is in the chest; never done by itself.</summary>
    bool Collects()
    {
        Hands.Tap("DialogTournamentSummary/ButtonCollect");
        if (Hands.Dialog is DialogTournamentReward { IsActive: true }) Hands.Press(Key.Escape);
        return false;
    }
}
