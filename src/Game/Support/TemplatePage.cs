using static Kroxy.Support.ConsoleTier;

namespace Kroxy.Support;

/// <summary>
/// Puts a park together and starts this profile on it. The rows keep what is chosen in the store. A site or building once
/// switched on stays part of the park until another tier is chosen.
/// </summary>
public sealed class TemplatePage : Component
{
    public const string AchievementTier = "Achievement_Tier";

    /// <summary>The buildings that have a switch.</summary>
    public static readonly eBuilding[] Switched = Enum.GetValues<eBuilding>()[1..^1];

    public GameplaySO _Gameplay = null!;
    public LocationSO[] _ConsoleLocations = [];
    public TrashSO[] _Trashe = [];
    public ConsoleTier _SelectedTier = null!;

    public Text _DinoName = null!;

    /// <summary>One for each level.</summary>
    public ConsoleIntInput[] _DinoLevelInputs = [];

    public Image[] _DinoLevelIcons = [];

    /// <summary>Everything else that shows a choice, to be refreshed with it.</summary>
    public ConsoleToggleInput[] _Toggles = [];

    public ConsoleIntInput[] _Numbers = [];

    int m_DinoIndex;

    DinosaurSO Species => _Gameplay._Dinozaury[m_DinoIndex];

    static string KeyOf(eDinoID species, int levelIndex) => $"{species}_No{levelIndex}";

    public void NextDino() => ShowDino(m_DinoIndex + 1);
    public void PrevDino() => ShowDino(m_DinoIndex - 1);

    /// <summary>Begins with all that the tier has itself.</summary>
    public void OnStartTemplateButton(ConsoleTier tier)
    {
        _SelectedTier = tier;
        foreach (var species in _Gameplay._Dinozaury)
            for (int level = 0; level < species.NumLevels; level++) Preferences.Delete(KeyOf(species._ID, level));
        foreach (var site in _ConsoleLocations) Preferences.Delete(site._ID);
        foreach (var building in Switched) Preferences.Delete(building.ToString());

        foreach (var dinos in tier._Dinos)
            foreach (var (level, count) in dinos._Levels.Index()) Preferences.SetInt(KeyOf(dinos._ID, level), count);
        foreach (var site in tier._Locations) Preferences.SetInt(site._ID, 1);
        foreach (var building in tier._Buildings.Intersect(Switched)) Preferences.SetInt(building.ToString(), 1);
        Preferences.SetInt(AchievementTier, tier._GoalGroup);
        Preferences.SetInt(ParcelPage.Coins, tier._Coins);
        Preferences.SetInt(ParcelPage.Gems, tier._Gems);
        ShowDino(m_DinoIndex);
        foreach (var toggle in _Toggles) toggle.Refresh();
        foreach (var number in _Numbers) number.Refresh();
    }

    /// <summary>Takes the place of this profile's park.</summary>
    public void TestSave()
    {
        string save = CreateaSave();
        SaveGame.UnloadSave();   // or it would be saved over this one
        Preferences.SetString(LocalSave.SaveKey, save);
        Preferences.Delete(LocalSave.GoodCopyKey);
        CloudHistory.NoteSwapped();
        Console.NormalStart();
    }

    public string CreateaSave()
    {
        var tier = new ConsoleTier
        {
            _Expeditions = _SelectedTier._Expeditions, _Tutorials = _SelectedTier._Tutorials,
            _Dinos = [.. ConsoleDinosToTier()],
            _Locations = Array.FindAll(_ConsoleLocations, site => Preferences.Has(site._ID)),
            _Buildings = Array.FindAll(Switched, building => Preferences.Has(building.ToString())),
        };
        var save = new TemplateSave(_Gameplay, tier).Make(
            Preferences.GetInt(ParcelPage.Coins), Preferences.GetInt(ParcelPage.Gems), Preferences.GetInt(AchievementTier),
            _Trashe.Where(find => Preferences.GetInt(find._ID) == 1));
        return Json.Write(save);
    }

    protected override void OnStarted() => ShowDino(0);

    IEnumerable<cDino> ConsoleDinosToTier() =>
        from species in _Gameplay._Dinozaury
        let levels = Enumerable.Range(0, species.NumLevels).Select(level => Preferences.GetInt(KeyOf(species._ID, level)))
        where levels.Any(count => count > 0)
        select new cDino { _ID = species._ID, _Levels = [.. levels.Select(count => Math.Max(0, count))] };

    void ShowDino(int index)
    {
        m_DinoIndex = Math.Clamp(index, 0, _Gameplay._Dinozaury.Length - 1);
        _DinoName.Value = Species.GetLocalizedName();
        foreach (var (level, input) in _DinoLevelInputs.Index())
        {
            input._Key = KeyOf(Species._ID, level);
            input.Refresh();
            _DinoLevelIcons[level].Sprite = Species.GetSprite(level);
        }
    }
}
