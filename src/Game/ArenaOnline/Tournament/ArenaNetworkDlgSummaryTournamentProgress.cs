/*
 * Draws a run as a row of crowns. Init sets the whole row from the number of wins, and the Show
 * methods then change a single crown, so Init has to come first or it wipes out what they have
 * set.
 */
namespace Kroxy.ArenaOnline;

using EState = ArenaDlgSummaryProgressCrown.EState;

/// <summary>A crown for every battle of a run, in order.</summary>
public sealed class ArenaNetworkDlgSummaryTournamentProgress : Component
{
    public Sprite _CrownCompleted = null!, _CrownNotCompleted = null!;
    public ArenaDlgSummaryProgressCrown[] _Crowns = [];

    /// <summary>Moves the last crown while it can be bought back; has the clips "Bounce" and "Purchased".</summary>
    public ClipPlayer? _LastChance;

    public void Init(int battlesWon)
    {
        foreach (var (index, crown) in _Crowns.Index())
        {
            crown.Init(_CrownCompleted, _CrownNotCompleted);
            // With two battles won, the crowns at 0 and 1 are completed and those from 2 on are
            // not.
            crown.State = index < battlesWon ? EState.COMPLETED : EState.NOT_COMPLETED;
        }
    }

    public void ShowBattleJustCompleted(int battlesWon) => Show(battlesWon, EState.JUST_COMPLETED);
    public void ShowBattleJustLost(int battlesWon) => Show(battlesWon, EState.JUST_LOST);
    public void ShowLastChance() => Show(_Crowns.Length - 1, EState.LAST_CHANCE);

    public void PlayLastChanceBounce() => _LastChance?.Play("Bounce");
    public void PlayLastChancePurchased() => _LastChance?.Play("Purchased");

    public void StopLastChanceBounce()
    {
        _LastChance?.Rewind();
        _LastChance?.Stop();
    }

    protected override void OnCreated() => DialogTournamentLastChance.EventPlayBounce.Listen(this, PlayLastChanceBounce);

    /// <summary>
    /// The number of wins before a battle is also the index of its crown: after two wins the third
    /// battle has crown 2. An index outside the row changes nothing.
    /// </summary>
    void Show(int crown, EState state) => _Crowns.ElementAtOrDefault(crown)?.State = state;
}
