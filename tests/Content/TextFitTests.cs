/*
 * Puts the words of each language into each label for players and complains where they do not fit
 * or come out too small. InEveryLanguage switches the language and calls back; Read then goes
 * through the labels, with WordsFor supplying what each may have to show. Faults gather in
 * m_vFaults across scenes and dialogs, and the test looks at them at the end. The table Changing
 * covers labels whose text is set by code, and m_vPathsNotMet proves that its rows still match
 * something.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using static Kroxy.UI.LocalizationManager;

namespace Kroxy.Tests.Content;

/// <summary>Reads the labels of every scene and dialog in every language, the hidden ones too.</summary>
public sealed class TextFitTests : GameTest
{
    /// <summary>
    /// WordsFor matches these against the whole id, so Species does not take in ID_DINO_LEVEL_3.
    /// </summary>
    const string Species = @"ID_DINO_\d+", Age = @"ID_DINO_LEVEL_\d";

    /// <summary>The makers' overlay and the gallery, which show small and overfull texts on purpose.</summary>
    const string MakersOwn = "^(Makers|Drawer|Page[A-Z].*)$";

    /// <summary>
    /// Turns sizes in the world into pixels, for labels that are not on a canvas.
    /// </summary>
    const float PixelsPerUnit = Screen.Width / 6.16f;

    /// <summary>Labels that code fills: how their path ends, the ids they may be given, and what stands for "{0}".</summary>
    static readonly (string Path, string Ids, string Blank)[] Changing =
    [
        ("DialogMentor/.*/Text", "ID_MENTOR_.*", ""),
        ("DialogInfo/.*/Title", "ID_INFO_(PERK|FIND|.*_LOCKED|INCOME|.*_COST)", ""),
        ("DialogInfo/.*/Message", "ID_INFO_.*_TEXT|ID_PERK_(?!.*NAME).*", "100"),
        ("DialogNotifications/.*/Message", "ID_NOTIFICATION_ASK_.*", ""),
        ("Dialog(DinoCard|CageStats)/Window/Title", Species, ""),
        ("DialogGoldTotems/.*/Species/Label", Species, ""),
        ("InfoBoard/.*/Name", Species, ""),
        ("DialogDinoCard/.*/Level/Label/Name", Age, ""),
        (@"Banner/\w+/Label", "ID_BANNER_(?!FIGHT).*", "Wolfgang Mammoth"),
        .. typeof(TextFitTests).Assembly.GetCustomAttributes<ChangingLabelAttribute>().Select(label => label.Row),
    ];

    readonly List<string> m_vIds = LoadLocalizationIDFromFile();
    readonly HashSet<string> m_vPathsNotMet = [.. Changing.Select(label => label.Path)];
    readonly SortedDictionary<string, string> m_vFaults = [];

    static LocalizationManager Texts => LocalizationManager.singleton;

    [WorldFact]
    public void No_text_leaves_its_box_breaks_a_word_or_is_too_small_to_read()
    {
        BootIntoPark(SampleSaves.Grown());
        // What the park has loaded is read first, then the dialogs, then the other scenes one at a
        // time. The list of scenes is fixed before the loop, because loading changes what IsLoaded
        // answers.
        InEveryLanguage(() => Read(Scenes.Roots));
        InEveryLanguage(() => Opening.DialogNames.ToList().ForEach(ReadDialog));
        foreach (string name in Opening.SceneNames.Where(name => !Scenes.IsLoaded(name)).ToList())
        {
            var scene = Scenes.Load(name)!;
            InEveryLanguage(() => Read(scene.Roots));
            Scenes.Unload(name);
            Host.Step();
        }
        Assert.True(m_vFaults.Count == 0, string.Join("\n", m_vFaults.Select(fault => $"{fault.Key} {fault.Value}")));
        // A row whose path matches no label would check nothing without a word, for instance after
        // an object was renamed. It fails here instead.
        Assert.Empty(m_vPathsNotMet);
    }

    void InEveryLanguage(Action read)
    {
        foreach (var language in Enum.GetValues<ELanguageID>().Except([ELanguageID.NOTES]))
        {
            Texts.LoadLanguage(language);
            // Labels get a frame to take up the new language before they are read.
            Host.Step();
            read();
        }
    }

    void ReadDialog(string name)
    {
        Dialogs.ShowSample(name);
        var dialog = DialogManager.singleton[name]!;
        // The dialog is read between showing and hiding it at once, with a frame after each, so
        // that it is gone before the next name.
        DialogManager.singleton.ShowDialogNow(dialog);
        Host.Step();
        Read([dialog.Object]);
        dialog.HideDialogNow();
        Host.Step();
    }

    void Read(IEnumerable<SceneObject> roots)
    {
        var forPlayers = roots.Where(root => !Regex.IsMatch(root.Name, MakersOwn));
        foreach (var label in forPlayers.SelectMany(root => root.GetAllInChildren<Text>(includeInactive: true)))
        {
            // The label's own value is kept and put back, because WordsFor starts from it when the
            // label has no text id, also in the next language.
            string shown = label.Value;
            foreach (string words in WordsFor(label))
            {
                label.Value = words;
                // The box must be arranged for the new words before Fits is asked, not a frame
                // later.
                label.Object.Get<FitToText>()?.ArrangeNow();
                if (!label.Fits) Complain(label, $"has no room for \"{words}\" ({Texts.SelectedLanguage})");
                // A size of 0 is no fault: the label is scaled away. Less than half a pixel short
                // passes too, as it rounds up to the smallest size.
                if (words != "" && SizeOnScreen(label) is > 0 and < Labels.SmallestSize - 0.5f and var size)
                    Complain(label, $"is only {size:0} pixels high");
            }
            label.Value = shown;
        }
    }

    /// <summary>Labels that differ only in a number are copies of one, and each gets one line, for its longest words.</summary>
    void Complain(Text label, string fault)
    {
        // List/Row12/Text and List/Row3/Text both become List/Row#/Text. The longest complaint
        // wins, whichever language or kind of fault it comes from.
        string path = Regex.Replace(label.Object.Path, @"\d+", "#");
        if (fault.Length > m_vFaults.GetValueOrDefault(path, "").Length) m_vFaults[path] = fault;
    }

    /// <summary>With all that pops, throbs or waits to appear at rest.</summary>
    static float SizeOnScreen(Text label)
    {
        float size = label.FittedSize * (label.Object.GetInParents<Canvas>() is null ? PixelsPerUnit : 1);
        // Multiplies the heights of all parents' scales. Objects with ObjectInOut or Pulse count
        // as 1, since their scale at this moment says nothing about their size at rest. A mirrored
        // object has a negative scale, hence Abs.
        for (var level = label.Object; level is not null; level = level.Parent)
            if (level.Get<ObjectInOut>() is null && level.Get<Pulse>() is null) size *= MathF.Abs(level.Transform.Scale.Y);
        return size;
    }

    List<string> WordsFor(Text label)
    {
        // Looked up afresh, because a hidden label has not heard of the language yet.
        List<string> words = [label.Object.Get<LocalizationText>() is { _TextID: not "" and var own } ? Texts[own] : label.Value];
        // A row matches the end of the path, and several rows may match one label; their words add
        // up.
        foreach (var (path, ids, blank) in Changing.Where(changing => Regex.IsMatch(label.Object.Path, changing.Path + "$")))
        {
            m_vPathsNotMet.Remove(path);
            // Each page must fit by itself, and pauses are not shown. "Hi {0}![pause=1]#\nBye"
            // with the blank "Rex" gives "Hi Rex!" and "Bye". Just one blank is supplied, so a
            // text that asks for {1} would throw.
            foreach (string id in m_vIds.Where(id => Regex.IsMatch(id, $"^({ids})$")))
                words.AddRange(Regex.Replace(string.Format(Texts[id], blank), @"\[pause=.*?\]", "").Split("#\n"));
        }
        return words;
    }
}
