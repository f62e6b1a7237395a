namespace Kroxy.Save;

/// <summary>
/// Lets the player choose between the park on this computer and a different one in the cloud. The richer one is
/// recommended; giving it up takes a typed word.
/// </summary>
public sealed class DialogSaveCompare : TDialog
{
    public enum SelectedSave { Local, Cloud }

    public const string ConfirmationWord = "zspe";

    /// <summary>The dialog has gone after a choice, or could not be set up.</summary>
    public static QelEvent<DialogSaveCompare> EventDialogCompareEndHiding;

    public Text _PlayerId = null!;
    public SaveSummary _Local = null!, _Cloud = null!;
    public ObjectInOutGroup _DialogConfirm = null!;
    public SceneObject _OkButton = null!, _OkGrayedButton = null!;
    public InputField _InputField = null!;

    int m_nHerokuId;

    /// <summary>The recommended side, and after a confirmed choice against it, the chosen one.</summary>
    public SelectedSave eSelectedSave { get; private set; }

    public bool DialogIsHiding { get; private set; }

    /// <summary>Opens the dialog for the cloud save that waits.</summary>
    public static void Open()
    {
        var dialogs = DialogManager.singleton;
        if (!dialogs.CreateDialogIfMissing(RouteTo.SaveCompare.Dialog)) return;
        var dialog = (DialogSaveCompare)dialogs[RouteTo.SaveCompare.Dialog]!;
        if (dialog.InitDialog(SaveUtils.CoCloudSave)) dialogs.ShowDialog(dialog);
    }

    /// <summary>False, and the park goes on with its own save, if the two cannot be compared.</summary>
    public bool InitDialog(SaveFile? cloud)
    {
        if (Log.Guard(() => Compare(SaveGame.File, cloud!), this)) return true;
        eSelectedSave = SelectedSave.Local;
        EventDialogCompareEndHiding.FastInvoke(this);
        return false;
    }

    /// <summary>Keep the park of this computer.</summary>
    public void OnBtnNoPressed() => Choose(SelectedSave.Local);

    /// <summary>Load the cloud's park.</summary>
    public void OnBtnLoadPressed() => Choose(SelectedSave.Cloud);

    public void OnBtnYesPressed()
    {
        if (!_OkButton.IsActive || DialogIsHiding) return;
        eSelectedSave = eSelectedSave == SelectedSave.Local ? SelectedSave.Cloud : SelectedSave.Local;
        Choose(eSelectedSave);
    }

    public void OnBtnCancelPressed()
    {
        _DialogConfirm.StartTransitionOut();
        _InputField.Value = "";
        OnTextChanged("");
    }

    public void OnTextChanged(string text)
    {
        bool confirmed = text.Equals(ConfirmationWord, StringComparison.OrdinalIgnoreCase);
        _OkButton.SetActive(confirmed);
        _OkGrayedButton.SetActive(!confirmed);
    }

    public void LoadLocalSave()
    {
        HerokuSessionManager.HerokuId = m_nHerokuId;
        SaveUtils.IgnoreConflict();
        SaveGame.SaveAndUpload();
        DialogIsHiding = true;
        HideDialog();
    }

    public void LoadCloudSave()
    {
        HerokuSessionManager.HerokuId = m_nHerokuId;
        Time.Scale = 1;
        SaveUtils.RestartWithCloudSave();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        HerokuAccountGPGS.EventGPGSSignedOut.Listen(this, EvSignedOut);
    }

    protected override void EvEndHiding(ObjectInOutGroup? group)
    {
        base.EvEndHiding(group);
        if (DialogIsHiding) EventDialogCompareEndHiding.FastInvoke(this);
    }

    void Compare(SaveFile local, SaveFile cloud)
    {
        SaveGame.singleton._Values.Store(local);   // the purse as it is now; a whole save would hide how old the park is
        m_nHerokuId = HerokuSessionManager.DecodeDinoID(cloud._DinoId);
        if (m_nHerokuId < 1) m_nHerokuId = HerokuSessionManager.HerokuId;
        _PlayerId.Value = m_nHerokuId < 1 ? "Local" : $"Player #{HerokuSessionManager.EncodeDinoID(m_nHerokuId)}";
        eSelectedSave = cloud.GetFileMetric() >= local.GetFileMetric() ? SelectedSave.Cloud : SelectedSave.Local;
        _Local.Show(local, recommended: eSelectedSave == SelectedSave.Local);
        _Cloud.Show(cloud, recommended: eSelectedSave == SelectedSave.Cloud);
        DialogIsHiding = false;
        OnBtnCancelPressed();
    }

    /// <summary>Without an account there is no second park, and nothing to choose.</summary>
    void EvSignedOut()
    {
        if (!Visible || DialogIsHiding) return;
        eSelectedSave = SelectedSave.Local;
        DialogIsHiding = true;
        HideDialog();
    }

    void Choose(SelectedSave side)
    {
        if (side != eSelectedSave)
        {
            _DialogConfirm.StartTransitionIn();
            _InputField.Focus();
        }
        else if (side == SelectedSave.Local) LoadLocalSave();
        else LoadCloudSave();
    }
}
