namespace Kroxy.Mining;

/// <summary>Tells whoever comes into a mine without gravity for the first time that nothing falls there.</summary>
public sealed class WeightlessLesson : Component
{
    const string PP_TOLD = "WeightlessMine_Told";

    /// <summary>How many cells stay bright around the rock that she points out.</summary>
    const float LitCells = 3;

    [LocalizationID] public string _LIDMentor = "";

    protected override void OnCreated() => MineDig.EventStageChosen.Listen(this, dig =>
    {
        if (!dig.Stage._GravityActive && Preferences.GetInt(PP_TOLD) == 0) StartRoutine(Tell(dig));
    });

    IEnumerator<Wait> Tell(MineDig dig)
    {
        yield return dig._Plank.EventEnterAnimCompleted.Next();
        yield return Wait.Seconds(2);   // how a mine is dug comes first
        yield return Wait.Until(static () => DialogManager.singleton.NumOpenedDialogs == 0);
        if (KroxyParkFader.Underway is not null) yield break;   // whoever is leaving hears it next time
        Preferences.SetInt(PP_TOLD, 1);
        DialogManager.ShowMentor(_LIDMentor, Example(dig._Grid));
    }

    /// <summary>Of the rocks that hang over a hole, the one nearest to the middle of the screen.</summary>
    static Rect? Example(MineGrid grid) => grid.Cells
        .Where(cell => cell.HasItemType(MineItem.EType.ROCK) && grid.IsOpen(cell.Place + MineGrid.Down))
        .Select(cell => (Rect?)Rect.Around(grid.ScreenPointOf(cell.Place), new(LitCells * Camera.Main!.PixelsPerUnit)))
        .MinBy(static lit => Vector2.Distance(lit!.Value.Center, Screen.Center));
}
