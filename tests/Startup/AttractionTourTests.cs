/*
 * Tours the places that replace the park and returns home after each, with damaged saves, with a
 * changed language and with an eye on memory. The list comes from the Place values themselves, so
 * a new place joins the tour without a change here. Enter does what a place needs beforehand and
 * then uses Travel, which closes open dialogs, waits for the journey to end and checks the
 * arrival.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Kroxy.Tests.Startup;

/// <summary>Into every screen that takes the park's place, and home again.</summary>
public sealed class AttractionTourTests : GameTest
{
    /// <summary>
    /// A JSON string with its quotes; an escaped quote inside does not end it.
    /// </summary>
    const string AnyText = @"""(\\.|[^""\\])*""";

    static IEnumerable<Place> Attractions => Enum.GetValues<Place>().Where(place => place.ReplacesPark);

    [WorldTheory]
    [InlineData(@"-?\d+", "2147483647")]
    [InlineData(@"-?\d+", "-7")]
    [InlineData(AnyText, "null")]
    [InlineData(AnyText, "\"unheard of\"")]
    [InlineData(@"\[[^\[\]]*\]", "[]")]
    public void They_open_whatever_has_become_of_the_saved_values(string value, string damaged)
    {
        Agree(SampleSaves.Grown());
        LocalSave.WriteSave(Damage(LocalSave.SaveText.Replace("\"Dino9\"", "\"DinoOfTomorrow\"")));
        LocalSave.WriteDress(Damage(LocalSave.DressText));
        BootIntoPark();

        foreach (var place in Attractions)
        {
            Enter(place);
            Host.Run(3);
            Travel(Place.Park);
        }
        Assert.Equal((0, 0), (SaveGame.File._ArenaPendingCoins, SaveGame.File._ArenaPendingGems));

        // Replaces values that directly follow a key, so "_Level":12 becomes "_Level":2147483647,
        // while keys and plain array items stay. The two named fields are spared, and the array
        // pattern takes only arrays without another array inside.
        string Damage(string json) => Regex.Replace(json, $"(?<=\":)(?<!(_UnderConstructionTime|_Dinos)\":){value}", damaged);
    }

    [WorldFact]
    public void Those_with_a_settings_button_follow_a_change_of_language()
    {
        BootIntoPark(SampleSaves.Grown());
        foreach (var place in Attractions.Except([Place.Fonts, Place.PhotoBooth]))
        {
            LocalizationManager.singleton.LoadLanguage(LanguageChoice.OfShortCode("en")!.Value);
            Enter(place);
            Host.Run(3);
            LocalizationManager.singleton.LoadLanguage(LanguageChoice.OfShortCode("ru")!.Value);
            // After the change to Russian, three small Latin letters in a row mean a text that was
            // not translated again.
            AssertNone(Scenes.FindAll<Text>().Where(text => Regex.IsMatch(text.Value, "[a-z]{3}")).Select(text => $"{text}"));
            Travel(Place.Park);
        }
    }

    [WorldFact]
    public void Nothing_of_them_stays_in_memory()
    {
        BootIntoPark(SampleSaves.Grown());
        List<(Place Place, WeakReference Scene)> left = [];
        foreach (var place in Attractions)
        {
            left.Add((Place.Park, Watch()));
            Enter(place);
            Host.Run(3);
            left.Add((place, Watch()));
            Travel(Place.Park);
        }
        Host.Run(3);
        // The list of started sounds would itself keep objects of the scenes alive.
        Sounds.Started.Clear();
        GC.Collect();
        AssertNone(left.Where(it => it.Scene.IsAlive).Select(it => $"{it.Place} is still held."));

        // Inlined, the scene could stay referenced from the test's own frame and would look like a
        // leak.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Watch() => new(Scenes.Active);
    }

    void Enter(Place place)
    {
        // The special dig site is reached through the selector, and the lair needs a cage whose
        // button was pressed.
        if (place == Place.SpecialDigSite) Travel(Place.DigSiteSelector);
        if (place == Place.DinoLair) Park.GetAllCages().FirstOrDefault()?.OnButtonLairPressed();
        Travel(place);
    }

    void Travel(Place place)
    {
        // Works on a copy, because hiding a dialog changes the list of open ones.
        foreach (var dialog in DialogManager.singleton.OpenedDialogs.ToList()) dialog.HideDialogNow();
        KroxyParkFader.GoTo(place);
        Until(() => KroxyParkFader.Underway is null);
        Assert.Equal(place, Places.Current);
    }
}
