namespace Kroxy.Save;

/// <summary>Tells the player what has become of the save: that it cannot be written, or that an older copy has stepped in.</summary>
public sealed class SaveNotice : Component
{
    const float SecondsToRead = 10;

    public SceneObject _CannotSave = null!, _Restored = null!;

    static bool m_bToldOfRestoring;

    protected override void OnCreated() => KroxyParkManager.EventIntroCompleted.Listen(this, _ => StartRoutine(TellOfRestoring()));
    protected override void Tick() => _CannotSave.SetActive(Preferences.CannotWrite);

    IEnumerator<Wait> TellOfRestoring()
    {
        if (m_bToldOfRestoring || !(Preferences.WasRestored || LocalSave.WasRestored)) yield break;
        m_bToldOfRestoring = true;
        _Restored.SetActive(true);
        yield return Wait.UnscaledSeconds(SecondsToRead);
        _Restored.SetActive(false);
    }
}
