namespace Kroxy.Tests.Keeper;

/// <summary>The screens and dialogs that the player has met.</summary>
sealed class Sights
{
    /// <summary>The dialogs for makers, for other devices and for rare troubles, which nobody meets by playing.</summary>
    static readonly string[] Backstage =
    [
        "DialogDebugTimeManager", "DialogSwipeSettings", "DialogSaveCompare", "DialogNoInternetConnection", "DialogOffline",
        "DialogGallery", "NativeAlert",
    ];

    readonly HashSet<string> m_vMet = [];

    public Sights()
    {
        KroxyParkFader.EventJourneyOpened += journey => m_vMet.Add($"{journey.To}");
        DialogManager.EventDialogStartShowing += (_, dialog) => m_vMet.Add(dialog.Object.Name);
    }

    public IEnumerable<string> Met => All.Where(m_vMet.Contains);
    public IEnumerable<string> Missed => All.Except(m_vMet);

    static IEnumerable<string> All => Enum.GetValues<Place>().Skip(1).Select(place => $"{place}").Concat(Resources.Paths
        .Where(path => path.StartsWith($"{DialogManager.Folder}/")).Select(path => path[(path.LastIndexOf('/') + 1)..]))
        .Except(Backstage);
}
