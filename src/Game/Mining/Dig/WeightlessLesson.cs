namespace Kroxy.Mining;

/// <summary>Tells whoever comes into a mine without gravity for the first time that nothing falls there.</summary>
public sealed class WeightlessLesson : Component
{
    const string PP_TOLD = "WeightlessMine_Told";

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
        Preferences.SetInt(PP_TOLD, 1);
        DialogManager.ShowMentor(_LIDMentor);
    }
}
