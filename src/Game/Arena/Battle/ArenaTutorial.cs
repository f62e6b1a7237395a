namespace Kroxy.Arena;

/// <summary>The lesson before the first battle: the rules; then, without a team, all is dark but the empty places.</summary>
public sealed class ArenaTutorial : Component
{
    public static QelEvent EventShowTutorial;

    public BattleFlow _Flow = null!;
    public ObjectInOutGroup _Dark = null!;

    public bool IsRunning => !SaveGame.File._ArenaTutorialShowed;

    protected override void OnStarted()
    {
        if (IsRunning) StartRoutine(Lesson());
    }

    IEnumerator<Wait> Lesson()
    {
        yield return _Flow._Enemy.EventAnimEnterCompleted.Next();
        yield return KroxyParkFader.Arrival;   // which never comes for whoever is leaving again
        EventShowTutorial.FastInvoke();
        yield return DialogArenaTutorial.EventDialogClosed.Next();
        if (!_Flow._Player.HasAnyDinoAlive)
        {
            _Dark.StartTransitionIn();
            yield return _Flow._Player.EventDinoSelected.Next();
            _Dark.StartTransitionOut();
        }
        SaveGame.File._ArenaTutorialShowed = true;
        SaveGame.Save();
    }
}

/// <summary>The rules of a battle in three pictures.</summary>
public sealed class DialogArenaTutorial : TDialog
{
    public static QelEvent EventDialogClosed;

    public void EvBtnClosePressed() => HideDialog();

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        EventDialogClosed.FastInvoke();
    }
}
