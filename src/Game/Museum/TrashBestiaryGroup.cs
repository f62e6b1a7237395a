/*
 * Pays out a completed row and shows how far the row has come. Init takes the row's entries and
 * the reward, and must run before a click can pay anything sensible. Each refresh and click counts
 * the finds anew, so no tally can go stale between them.
 */
namespace Kroxy.Museum;

/// <summary>The end of a row of the album: takes one of each of its four finds, and pays gems for them.</summary>
public sealed class TrashBestiaryGroup : Component
{
    public CurrencyVariable _GemsNo = null!;
    public SceneObject _LockedRoot = null!, _UnlockedRoot = null!;
    public Text _Reward = null!, _Progress = null!;
    public Image _ProgressBar = null!;
    public ParticleSystem _CollectFx = null!;
    public AudioClip _SfxCollect = null!;

    TrashBestiaryItem[] m_vEntries = [];
    int m_Reward;

    int NumHeld => TrashContainerSO.CountHeld(Array.ConvertAll(m_vEntries, entry => entry.Item));

    public void Init(TrashBestiaryItem[] entries, int reward)
    {
        (m_vEntries, m_Reward) = (entries, reward);
        _Reward.Set(reward);
        Refresh();
    }

    public void Refresh()
    {
        // With three of four held, the locked side shows, with "3/4" and the bar at 0.75; without
        // the cast to float the division would give 0.
        int held = NumHeld;
        _LockedRoot.SetActive(held < m_vEntries.Length);
        _UnlockedRoot.SetActive(held == m_vEntries.Length);
        (_Progress.Value, _ProgressBar.Fill) = ($"{held}/{m_vEntries.Length}", (float)held / m_vEntries.Length);
    }

    public void OnCollectClicked()
    {
        if (NumHeld < m_vEntries.Length) return;
        _GemsNo.Give(m_Reward, Screen.PointOf(Object));
        foreach (var entry in m_vEntries) SaveGame.File.CollectableRemove(entry.Item._ID, 1);
        SaveGame.Save();

        KroxySfxManager.PlayOnceSfx(_SfxCollect);
        _CollectFx.Play();
        // The finds must have left the save by now, because each entry reads its count from there:
        // one with a spare stays held, one without falls back to discovered.
        foreach (var entry in m_vEntries) entry.Refresh();
        Refresh();
    }
}
