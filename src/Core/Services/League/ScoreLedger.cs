using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>
/// What the player's battles have changed and the league has yet to confirm. It outlives the game, and each report keeps its
/// name until it is confirmed, so the league counts it once however often it arrives.
/// </summary>
sealed class ScoreLedger
{
    static readonly string PagesKey = Backend.KeyHere("HLB_Temp"), CheckKey = Backend.KeyHere("HLB_SM");

    Pages m_pPages;

    public ScoreLedger()
    {
        string stored = Preferences.GetString(PagesKey);
        bool isSound = stored != "" && Preferences.GetString(CheckKey) == SaveUtils.GetCRC(stored);
        m_pPages = isSound ? Envelope.Read<Pages>(SaveUtils.Decompress(stored)) : new(new(), new());
    }

    static string NewName => Guid.NewGuid().ToString("N");

    /// <summary>The changes since the last report.</summary>
    public Changes New => m_pPages.New;

    public void Add(Changes changes)
    {
        if (!changes.IsNone) Write(m_pPages with { New = m_pPages.New + changes });
    }

    /// <summary>The report that the league should hear next: one that it has not confirmed, or all that is new.</summary>
    public ScoreReport? NextReport(int uid, string region)
    {
        if (m_pPages.Reported.IsNone && !New.IsNone) Write(new(New, new(), NewName));
        var (trophies, crowns, pickaxes, tournament) = m_pPages.Reported;
        return m_pPages.Reported.IsNone ? null
            : new(uid, trophies, crowns, pickaxes, region, m_pPages.Report, tournament, m_pPages.IsFirst);
    }

    /// <summary>A league that does not know the player hears first of all that they have, changes included.</summary>
    public void BeginAnew(Changes everything) => Write(new(everything, new(), NewName, IsFirst: true));

    /// <summary>The league has counted the last report.</summary>
    public void Confirm() => Write(m_pPages with { Reported = new() });

    void Write(Pages pages)
    {
        m_pPages = pages;
        string text = SaveUtils.Compress(Envelope.Write(pages));
        Preferences.SetString(PagesKey, text);
        Preferences.SetString(CheckKey, SaveUtils.GetCRC(text));
    }

    /// <param name="Tournament">The one in which the crowns were won.</param>
    public sealed record Changes(int Trophies = 0, int Crowns = 0, int Pickaxes = 0, int Tournament = 0)
    {
        internal bool IsNone => this is { Trophies: 0, Crowns: 0, Pickaxes: 0 };

        /// <summary>A new tournament begins without crowns.</summary>
        public static Changes operator +(Changes old, Changes added) => new(
            old.Trophies + added.Trophies, (old.Tournament == added.Tournament ? old.Crowns : 0) + added.Crowns,
            old.Pickaxes + added.Pickaxes, added.Tournament);
    }

    sealed record Pages(Changes Reported, Changes New, string Report = "", bool IsFirst = false);
}
