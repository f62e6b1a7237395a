namespace Kroxy.Multidig;

/// <summary>
/// Spare: the game uses <see cref="IslandView"/>, which takes the taps for all places. A button for a place on an island,
/// which rests once the place is on the island's map.
/// </summary>
public sealed class IslandButton : Component
{
    public SceneObject _EnabledRoot = null!, _DisabledRoot = null!;

    SaveFile.cDigIsland m_IslandSave = null!;
    Action<IslandButton, int> m_onPressed = null!;
    int m_ID;

    public void Init(int id, SaveFile.cDigIsland island, Action<IslandButton, int> onPressed)
    {
        (m_ID, m_IslandSave, m_onPressed) = (id, island, onPressed);
        _EnabledRoot.SetActive(!island._Map.Contains(id));
        _DisabledRoot.SetActive(island._Map.Contains(id));
    }

    public void OnButtonPressed()
    {
        if (!m_IslandSave._Map.Contains(m_ID)) m_onPressed(this, m_ID);
    }
}
