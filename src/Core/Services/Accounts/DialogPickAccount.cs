namespace Kroxy.Services;

/// <summary>The desktop's sign-in: pick one of this computer's accounts, or make a new one.</summary>
public sealed class DialogPickAccount : TDialog
{
    /// <summary>The hidden pattern of an account's button; its copies stand beside it.</summary>
    public Button _Row = null!;

    public SceneObject _NoAccounts = null!, _AboutCloud = null!, _AboutFriends = null!;
    public InputField _Name = null!;
    public Button _Create = null!;

    AccountChoice? m_pChoice;

    public static void Ask(AccountChoice choice) =>
        DialogManager.singleton.ShowDialog<DialogPickAccount>(it => it.InitDialog(choice));

    public void InitDialog(AccountChoice choice)
    {
        m_pChoice?.Cancel();
        m_pChoice = choice;
        _AboutCloud.SetActive(choice.Network != SocialType.Facebook);
        _AboutFriends.SetActive(choice.Network == SocialType.Facebook);
        _NoAccounts.SetActive(choice.Accounts.Count == 0);
        foreach (var account in choice.Accounts) AddRow(account);
    }

    public void OnNameChanged(string name) => _Create.Interactable = !string.IsNullOrWhiteSpace(name);

    public void OnBtnCreatePressed()
    {
        if (m_pChoice?.Create(_Name.Value) == true) HideDialog();
    }

    public override void CloseDialog()
    {
        m_pChoice?.Cancel();
        HideDialog();
    }

    // A restart takes the dialog along, and the account must not wait for its answer for ever.
    protected override void OnDestroyed()
    {
        m_pChoice?.Cancel();
        base.OnDestroyed();
    }

    void AddRow(SocialUser account)
    {
        var row = Copier.Copy(_Row, _Row.Object.Parent, name: $"Account {account.Name}");
        row.Object.SetActive(true);
        row.Object.GetInChildren<Text>()!.Value = account.Name is "" ? "?" : account.Name;
        row._Pressed.Add(() =>
        {
            m_pChoice?.Pick(account);
            HideDialog();
        });
    }
}
