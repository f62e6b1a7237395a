namespace Kroxy.Mining;

/// <summary>The work on one cell or thing: a bar that fills in real time, and what flies about meanwhile.</summary>
public sealed class MineDigging : Component
{
    /// <summary>The last seconds of the digging, in which the pile on top trembles.</summary>
    const float Warning = 0.7f;

    public Image _Bar = null!;

    /// <summary>Shown only where the player digs by tapping.</summary>
    public SceneObject? _ByShovel;

    MinePiece m_pPiece = null!;
    float m_fTimer;
    bool m_bWarned;

    public void Init(MinePiece piece)
    {
        m_pPiece = piece;
        _Bar.Fill = 0;
        _ByShovel?.SetActive(!piece.Grid.Rules.HasAvatar);
    }

    protected override void Tick()
    {
        m_fTimer += Time.UnscaledDelta;
        _Bar.Fill = m_fTimer / m_pPiece._TimeDigging;
        if (!m_bWarned && (m_bWarned = m_fTimer >= m_pPiece._TimeDigging - Warning)) m_pPiece.Grid.Unsettle(m_pPiece.Place);
        if (m_fTimer >= m_pPiece._TimeDigging) m_pPiece.EvDiggingCompleted();
        else m_pPiece.EvDigging(_Bar.Fill);
    }
}
