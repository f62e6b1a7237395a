/*
 * Leafs through a fixed set of comic pages. Opening orders the pictures of all pages and starts at
 * the first; the arrow buttons go through ShowPage, which stores the index and updates page,
 * buttons and number together. ComicBookPage then picks a layout by the number of pictures and
 * fills its windows.
 */
namespace Kroxy.PhotoBooth;

/// <summary>The comic that lies in the booth, to show what can be done with a few stickers.</summary>
public sealed class PhotoBoothComicBook : Component
{
    public ObjectInOutGroup _ComicBookRoot = null!, _PageTurn = null!;
    public ComicBookPage _Page = null!;
    public ComicBookPageDataSO[] _Pages = [];
    public Button _ButtonPrevious = null!, _ButtonNext = null!;
    public Text _PageNumber = null!;

    int m_nPage;

    public bool IsOpen => _ComicBookRoot.Object.IsActiveSelf;

    public void EvButtonComicBookShowPressed()
    {
        _ComicBookRoot.StartTransitionIn();
        Pictures.Order([.. _Pages.SelectMany(page => page._Spites)]);
        ShowPage(0);
    }

    public void EvButtonComicBookClosePressed() => _ComicBookRoot.StartTransitionOut();
    /// <summary>
    /// Neither step checks its range; ShowPage keeps the index valid by disabling the button that
    /// would lead past an end.
    /// </summary>
    public void EvButtonPreviousPressed() => ShowPage(m_nPage - 1);
    public void EvButtonNextPressed() => ShowPage(m_nPage + 1);

    void ShowPage(int index)
    {
        _Page.InitPage(_Pages[m_nPage = index]);
        (_ButtonPrevious.Interactable, _ButtonNext.Interactable) = (index > 0, index < _Pages.Length - 1);
        // The index starts at zero, so index 0 of five pages reads "1 / 5".
        _PageNumber.Value = $"{index + 1} / {_Pages.Length}";
        _PageTurn.Replay();
    }
}

/// <summary>Shows a page's pictures in the layout that has as many windows.</summary>
public sealed class ComicBookPage : Component
{
    public sealed record PageLayout(SceneObject _Root, Image[] _Images);

    public PageLayout[] _PageLayouts = [];

    public void InitPage(ComicBookPageDataSO page)
    {
        // If several layouts have the same number of windows, the last one wins.
        var chosen = Array.FindLast(_PageLayouts, layout => layout._Images.Length == page.NumSprites);
        if (chosen is null) Log.Warning($"InitPage -> Brak strony dla liczby spritow -> {page.NumSprites}");
        chosen ??= _PageLayouts[0];
        foreach (var layout in _PageLayouts) layout._Root.SetActive(layout == chosen);
        // Windows and pictures pair up in order until either runs out, so three pictures in a
        // fallback layout of two windows show only the first two.
        foreach (var (window, picture) in chosen._Images.Zip(page._Spites)) window.Sprite = picture;
    }
}

/// <summary>The pictures of one page, in reading order.</summary>
public sealed class ComicBookPageDataSO : Asset
{
    public Sprite[] _Spites = [];

    public int NumSprites => _Spites.Length;
}
