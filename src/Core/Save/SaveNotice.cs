namespace Kroxy.Save;

/// <summary>Tells the player that the save cannot be written or opened, or that an older copy has stepped in.</summary>
public sealed class SaveNotice : Component
{
    const float SecondsToRead = 10, SecondsPutAway = 60;

    public SceneObject _CannotSave = null!, _Restored = null!;

    [LocalizationID] public string _LIDTitle = "ID_SAVE_UNOPENED_TITLE", _LIDUnopened = "ID_SAVE_UNOPENED", _LIDButton = "ID_OK";

    static bool m_bToldOfRestoring;

    double m_fReturns;

    /// <summary>Puts away the upper card. What is still wrong after a while comes back.</summary>
    public void PutAway()
    {
        if (_CannotSave.IsActiveSelf) m_fReturns = Time.Unscaled + SecondsPutAway;
        else _Restored.SetActive(false);
    }

    protected override void OnCreated() =>
        KroxyParkManager.EventIntroCompleted.Listen(this, _ => StartRoutine(TellOfRestoring()));

    protected override void OnStarted() => StartRoutine(TellOfGivingUp());
    protected override void Tick() => _CannotSave.SetActive(Preferences.CannotWrite && Time.Unscaled >= m_fReturns);

    IEnumerator<Wait> TellOfGivingUp()
    {
        while (!SaveGame.HasGivenUp) yield return Wait.NextFrame;
        var texts = LocalizationManager.singleton;
        NativeAlert.ShowAlert(texts[_LIDTitle], texts[_LIDUnopened], texts[_LIDButton], App.Quit);
    }

    IEnumerator<Wait> TellOfRestoring()
    {
        if (m_bToldOfRestoring || !(Preferences.WasRestored || LocalSave.WasRestored)) yield break;
        m_bToldOfRestoring = true;
        _Restored.SetActive(true);
        yield return Wait.UnscaledSeconds(SecondsToRead);
        _Restored.SetActive(false);
    }
}
