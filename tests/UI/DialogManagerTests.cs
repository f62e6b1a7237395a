namespace Kroxy.Tests;

public sealed class DialogManagerTests : WorldTest
{
    readonly DialogManager m_pDialogs;
    readonly ObjectInOutGroup m_pBlack;

    public DialogManagerTests()
    {
        foreach (string name in (string[])["A", "B"])
        {
            Resources.Register(DialogManager.Folder, new Template(name, root =>
            {
                var dialog = root.Add(new TDialog { _DialogInOut = InOutTests.Fading(root) });
                dialog._OnDeviceButtonBack.Add(dialog.HideDialog);
            }));
        }
        var home = Canvas.On(new SceneObject("dialogs"));
        m_pBlack = InOutTests.Fading(home.Add("black"));
        m_pDialogs = home.Add(new DialogManager { _Black = m_pBlack });
        Host.Step();
    }

    /// <summary>What is on the screen, from back to front.</summary>
    string Picture => string.Join(' ', m_pDialogs.Object.GetAllInChildren<ObjectInOutGroup>().Select(group => group.Object.Name));

    [WorldFact]
    public void DialogsStackOverTheBackdropAndEscapeTakesThemOffOneByOne()
    {
        int escapes = 0;
        DialogManager.EventDeviceButtonBackPressed += _ => escapes++;

        var a = m_pDialogs.ShowDialog("A")!;
        Assert.Equal(("black", false), (Picture, KroxyGameInput.IsActive));
        Host.Run(1);
        m_pDialogs.ShowDialog("B");
        Host.Press(Key.Escape);   // too early: it is still coming in
        Host.Run(1);
        Assert.Equal(("A black B", false), (Picture, a.Interactable));

        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Equal(("black A", true, true), (Picture, a.Interactable, m_pDialogs.HasFocus("A")));

        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Equal(("", 0, 0), (Picture, m_pDialogs.NumDialogs, escapes));
        Host.Press(Key.Escape);
        Assert.Equal(1, escapes);
    }

    [WorldTheory]
    [InlineData("hides itself", 3)]
    [InlineData("hides itself", 20)]
    [InlineData("hides at once", 3)]
    [InlineData("hides at once", 60)]
    [InlineData("is hidden by name", 3)]
    [InlineData("is hidden by name", 60)]
    [InlineData("is destroyed", 3)]
    [InlineData("is destroyed", 60)]
    public void HoweverAndWheneverADialogGoesTheScreenIsFreeAndTheNextOneOpens(string way, int frames)
    {
        var panel = new SceneObject("top panel").Add<Group>();
        panel.Object.Add(new KroxyGraphicRaycasterController { _Raycaster = panel });
        var a = m_pDialogs.ShowDialog("A")!;
        Host.Step(frames);
        if (way == "hides itself") a.HideDialog();
        if (way == "hides at once") a.HideDialogNow();
        if (way == "is hidden by name") m_pDialogs.HideDialog("A");
        if (way == "is destroyed") a.Object.Destroy();
        Host.Run(1);
        Assert.Equal(("", 0, true), (Picture, m_pDialogs.NumOpenedDialogs, KroxyGameInput.IsActive));
        Assert.True(panel.TakesPointer);

        m_pDialogs.ShowDialog("A");
        Host.Run(1);
        Assert.Equal(("black A", true), (Picture, KroxyGameInput.IsActive));
    }

    [WorldTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADialogCanBeOpenedAgainOnItsWayOut(bool midway)
    {
        var a = m_pDialogs.ShowDialog("A")!;
        Host.Run(1);
        a.HideDialog();
        Host.Step(5);
        if (midway) m_pDialogs.ShowDialog("A");
        else DialogManager.EventDialogEndHiding += (dialogs, _) => dialogs.ShowDialog("A");
        Host.Run(2);
        Assert.Equal(("black A", true, true), (Picture, a.IsActive, a.Interactable));
    }

    [WorldFact]
    public void TwoDialogsAskedForAtOnceBothAppearAndOnlyTheTopOneTakesTaps()
    {
        var (a, b) = (m_pDialogs.ShowDialog("A")!, m_pDialogs.ShowDialog("B")!);
        Host.Run(1);
        Assert.Equal(("A black B", false, true), (Picture, a.Interactable, b.Interactable));
    }

    [WorldFact]
    public void AMissingDialogIsNamedOnceAndHoldsNothingUp()
    {
        List<string> lines = [];
        Log.Written += line => lines.Add(line.Text);
        Assert.Null(m_pDialogs.ShowDialog<TDialog>("Nowhere", _ => Assert.Fail()));
        Assert.Null(m_pDialogs.ShowDialog("Nowhere"));
        Assert.Contains("Nowhere", Assert.Single(lines));
        Assert.Equal(("", true), (Picture, KroxyGameInput.IsActive));
    }
}
