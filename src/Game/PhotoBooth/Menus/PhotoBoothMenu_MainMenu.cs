/*
 * Keeps the booth's tab row in step with the scene fader, the season flags and the open tab.
 * During a scene change OnStarted parks the row one screen width aside and locks it, until the
 * listener from OnCreated enables it again. Once the stored picture is loaded, ShowSeasons hides
 * decoration tabs that have no items and sets the markers. EvCategoryPressed clears a marker and
 * records the visit in the season.
 */
namespace Kroxy.PhotoBooth;

/// <summary>The row of tabs: it comes and goes with the curtain, and marks what a season has brought.</summary>
public sealed class PhotoBoothMenu_MainMenu : Component
{
    public ObjectInOutGroup _Fader = null!;
    public CategoryBar _Bar = null!;
    public ScrollView _ScrollRect = null!;
    public CategoryButton _Backgrounds = null!;
    public (PhotoBoothSeason Season, CategoryButton Decorations)[] _Seasons = [];

    /// <summary>Says what to do while no tab is open.</summary>
    public ObjectInOutGroup _Invitation = null!;

    /// <summary>Each shows while there are more tabs on its side.</summary>
    public SceneObject _ArrowLeft = null!, _ArrowRight = null!;

    protected override void OnCreated()
    {
        _Bar.EventPressed.Listen(this, EvCategoryPressed);
        PhotoBoothManager.EventLoadItemsCompleted.Listen(this, _ => ShowSeasons());
        PhotoBoothButtonBack.EventButtonPressed.Listen(this, EvButtonBackToParkPressed);
        KroxyParkFader.WhenOpened(this, Place.Park, Place.PhotoBooth, () => _ScrollRect.Enabled = true);
    }

    protected override void OnStarted()
    {
        if (KroxyParkFader.Underway is null) return;
        _ScrollRect.Offset = _ScrollRect.Offset with { X = -Screen.Width };
        _ScrollRect.Enabled = false;
    }

    protected override void Tick()
    {
        _ArrowLeft.SetActive(_ScrollRect.Offset.X > 1);
        // The parked offset of -Screen.Width is also below the limit, so without the Enabled test
        // this arrow would show during the entry.
        _ArrowRight.SetActive(_ScrollRect.Enabled && _ScrollRect.Offset.X < _ScrollRect.Range.X - 1);
    }

    void EvButtonBackToParkPressed()
    {
        _Fader.StartTransitionOut();
        _Bar.Select(null);
    }

    void ShowSeasons()
    {
        // All seasons share this one tab, so a single running season with unvisited backgrounds is
        // enough to mark it.
        _Backgrounds.MarkerVisible = _Seasons.Any(tab => tab.Season.IsOn && !tab.Season.BackgroundsVisited);
        foreach (var (season, decorations) in _Seasons)
        {
            decorations.Object.SetActive(decorations.NumItems > 0);
            decorations.MarkerVisible = !season.DecorationsVisited;
        }
    }

    void EvCategoryPressed(CategoryButton pressed)
    {
        _Invitation.StartTransition(_Bar.Selected is null);
        if (!pressed.MarkerVisible) return;
        pressed.MarkerVisible = false;
        foreach (var (season, decorations) in _Seasons)
            if (pressed == _Backgrounds) season.BackgroundsVisited = true;
            else if (pressed == decorations) season.DecorationsVisited = true;
    }
}
