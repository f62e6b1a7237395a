namespace Kroxy.Tests.Keeper;

/// <summary>Fights in any arena: fills the team, aims at the best range of the bar, and taps a little early or late.</summary>
sealed class Battler(Hands hands)
{
    /// <summary>Seconds, as the casual player of the simulation has them.</summary>
    const float HandError = 0.1f;

    const float WeakHealth = 0.35f, LongestBattle = 300;

    float? m_fLate;
    float m_fMarker;

    /// <summary>Whether anybody could fight now.</summary>
    public static bool HasTeam => ArenaManagerDinoData.InCages(Shared.Gameplay).Any(dino => dino._PauseTime <= 0);

    /// <summary>
    /// Starts a battle with whoever is fit and strongest in the places that are free, and with a card if there is one; false if
    /// nobody is fit.
    /// </summary>
    public bool Begin()
    {
        hands.Until(() => Hands.Seen("Arena/ButtonBack") is not null || Hands.Dialog is DialogArenaTutorial, seconds: 15);
        if (Hands.Dialog is DialogArenaTutorial) hands.Until(() => hands.Tap("DialogArenaTutorial/ButtonOk"), seconds: 5);
        hands.Until(() => Hands.Dialog is null, seconds: 5);
        for (int place = 1; place <= 2; place++)
            if (hands.Tap($"Slot{place}/Taps/Pad")) PickStrongest();
        if (hands.Tap(Scenes.Find("OwnCard1/Tap"))) PickCard();
        return hands.Until(() => hands.Tap("Arena/ButtonStart"), seconds: 3);
    }

    /// <summary>Until the result is shown.</summary>
    public bool FightOn<TSummary>() where TSummary : BattleSummary
    {
        ArenaDinosManager_Player? side = null;
        return hands.Until(() =>
        {
            if ((side ??= Scenes.FindAll<ArenaDinosManager_Player>().FirstOrDefault()) is { IsAlive: true } own) Aim(own);
            return Hands.Dialog is TSummary;
        }, LongestBattle);
    }

    void PickStrongest()
    {
        hands.Until(() => Hands.Dialog is DialogDinoSelector { IsActive: true }, seconds: 3);
        if (!hands.Tap("DialogDinoSelector/ButtonPick")) hands.Press(Key.Escape);
        hands.Until(() => Hands.Dialog is null, seconds: 3);
    }

    void PickCard()
    {
        hands.Until(() => Hands.Dialog is DialogSelectorBattleCards { IsActive: true }, seconds: 3);
        hands.Wait(1);
        var cards = Scenes.FindAll<ArenaDlgSelectorBattleCardSlot>().SelectMany(card => card.Object.GetAllInChildren<Button>());
        if (!hands.Tap(cards)) hands.Press(Key.Escape);
        hands.Until(() => Hands.Dialog is null, seconds: 3);
    }

    void Aim(ArenaDinosManager_Player side)
    {
        if (side._AttackUI._Marker is not { IsMoving: true, CurrentPathPos: var now }) return;
        m_fLate ??= HandError * Gauss();
        if (now >= BestPlace(side) + m_fLate * (now - m_fMarker) * Time.StepsPerSecond)
        {
            bool guards = side.SelectedDino.NormalizedHealth < WeakHealth && hands.Luck.Next(2) == 0;
            hands.Press(guards ? Key.Right : Key.Left);
            m_fLate = null;
        }
        m_fMarker = now;
    }

    /// <summary>The middle of the best range but the narrow one that is for champions.</summary>
    static float BestPlace(ArenaDinosManager_Player side)
    {
        var best = side.SelectedDino.PowerRanges._PowerRanges.Where(range => !range._FuryAttack)
            .MaxBy(range => range._PowerMultiplier)!._StartEnd;
        return (best.minValue + best.maxValue) / 2;
    }

    float Gauss() =>
        MathF.Sqrt(-2 * MathF.Log(1 - hands.Luck.NextSingle())) * MathF.Cos(MathF.Tau * hands.Luck.NextSingle());
}
