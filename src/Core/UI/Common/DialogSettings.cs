namespace Kroxy.UI;

/// <summary>The player's settings. It keeps nothing: every show reads them afresh.</summary>
public sealed class DialogSettings : TDialog
{
    /// <summary>The keys of the two switches in the store; 1 is silence.</summary>
    public const string MuteSfx = "MuteSfx", MuteMsx = "MuteMsx";

    public static QelEvent EventButtonChangeNamePressed, EventButtonChangeAgePressed;
    public static QelEvent EventButtonChangeLanguagePressed, EventButtonCreditsPressed, EventButtonPrivacyPressed;

    /// <summary>Raised after "MuteSfx" has been written.</summary>
    public static QelEvent EventButtonSfxPressed;

    public Text _PlayerNameText = null!, _PlayerIdText = null!, _VersionText = null!;

    /// <summary>On means muted, or no reminders.</summary>
    public Toggle _SfxToggle = null!, _MsxToggle = null!, _NotificationToggle = null!;

    public SceneObject _ButtonChangeName = null!, _GpgsBtn = null!, _RateUsBtn = null!;

    /// <summary>Applies the file that support has left for this player.</summary>
    public SceneObject _ConsoleBtn = null!;

    /// <summary>Set when that file brings gems, to say that they were a gift.</summary>
    public BoolVariable _Reward = null!;

    public Button _InviteBtn = null!;

    [LocalizationID] public string _LIDHelp = "";

    public override void ShowDialog()
    {
        Init();
        base.ShowDialog();
    }

    public override void CloseDialog()
    {
        SaveUtils.EndSignIn();
        HideDialog();
    }

    public void onSFXToggle(bool muted)
    {
        Preferences.SetInt(MuteSfx, muted ? 1 : 0);
        EventButtonSfxPressed.FastInvoke();
    }

    public void onMSXToggle(bool muted)
    {
        Preferences.SetInt(MuteMsx, muted ? 1 : 0);
        MusicManager.singleton.UpdateMuteMusic();
    }

    public void onNotificationToggle(bool off) => NotificationsManager.singleton.IsEnabled = !off;
    public void onChangeNameButton() => EventButtonChangeNamePressed.FastInvoke();
    public void onChangeAgeButton() => EventButtonChangeAgePressed.FastInvoke();
    public void onLanguageButton() => EventButtonChangeLanguagePressed.FastInvoke();
    public void onCreditsButton() => EventButtonCreditsPressed.FastInvoke();
    public void onPrivacyPolicy() => EventButtonPrivacyPressed.FastInvoke();

    /// <summary>Drafts a mail to support. Where the installation names nobody to write to, the mentor helps.</summary>
    public void onSupportButton()
    {
        if (!Backend.Deployment.HasSupportMail) DialogManager.ShowMentor(_LIDHelp);
        else Device.SendMail($"Kroxy Park {AppInfo.VersionText} {_PlayerIdText.Value}", "");
    }

    public void onRateUsButton()
    {
        StoreReview.Open();
        _RateUsBtn.SetActive(false);
    }

    public void onConsoleButton()
    {
        SupportDelivery.Apply(_Reward);
        Init();
        SupportDelivery.Fetch();   // there may be another
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        DialogEnterName.EventEnterNameCompleted.Listen(this, _ => ShowPlayer());
        SupportDelivery.EventArrived.Listen(this, Init);
    }

    void Init()
    {
        ShowPlayer();
        _VersionText.Value = $"Kroxy Park {AppInfo.VersionText}";
        _SfxToggle.Show(Preferences.GetInt(MuteSfx) == 1);
        _MsxToggle.Show(Preferences.GetInt(MuteMsx) == 1);
        _NotificationToggle.Show(!NotificationsManager.singleton.IsEnabled);
        _NotificationToggle.Object.SetActive(Device.Current.CanNotify);
        _GpgsBtn.SetActive(!ParentalControl.IsUnderage);
        _RateUsBtn.SetActive(StoreReview.IsAvailable);
        _ConsoleBtn.SetActive(SupportDelivery.IsWaiting);
    }

    void ShowPlayer()
    {
        var save = SaveGame.IsSaveExists ? SaveGame.File : null;
        bool known = HerokuSessionManager.HerokuId > 0;
        _PlayerNameText.Value =
            save?._PlayerName is { Length: > 0 } name ? name : LocalizationManager.singleton.GetText("ID_SETTINGS_NO_NAME");
        _PlayerIdText.Value = known ? $"#{HerokuSessionManager.DinoId}" : "–";
        _ButtonChangeName.SetActive(save is { _PlayerChangedName: false });
        _InviteBtn.Interactable = known;
    }
}
