namespace Kroxy.Content;

/// <summary>
/// The rows of all who race, below the signs of a blow: beside the island where the window is broad enough, or else above it
/// in two columns.
/// </summary>
sealed class RaceRoster : Component
{
    public const float RowWidth = 346;

    const float RowHeight = 46, Gap = 6, Top = 322, HeadRoom = 302;

    public IslandCamera _Camera = null!;
    public MultiDigPlayerUI[] _Rows = [];

    (bool IsBroad, int Rows)? m_pShown;

    protected override void Arrange()
    {
        bool isBroad = IslandCamera.IsBroad;
        int shown = 0;
        foreach (var row in _Rows)
            if (row.Object.IsActiveSelf) shown++;
        if (m_pShown == (isBroad, shown)) return;
        m_pShown = (isBroad, shown);
        foreach (var (seat, row) in _Rows.Index())
            if (isBroad) row.At(Anchor.TopLeft, RowWidth / 2 + 16, -Top - Gap - seat * (RowHeight + Gap));
            else row.At(Anchor.Top, (seat % 2 - 0.5f) * (RowWidth + Gap), -Top - seat / 2 * RowHeight);
        _Camera._HeadRoom = HeadRoom + (shown + 1) / 2 * RowHeight;
    }
}
