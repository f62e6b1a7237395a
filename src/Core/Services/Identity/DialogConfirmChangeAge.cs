namespace Kroxy.Services;

/// <summary>The parental gate before a new age: a sum that small children cannot do.</summary>
public sealed class DialogConfirmChangeAge : TDialog
{
    const string Question = "7 x 8", Answer = "56";

    public static QelEvent EventButtonVerifyOKPressed, EventButtonVerifyCancelPressed;

    public Text _AgeQuestion = null!;
    public InputField _EquationResult = null!;

    /// <summary>The OK button and its grey twin: exactly one is shown.</summary>
    public SceneObject _ButtonOkActive = null!, _ButtonOkNA = null!;

    public void InitDialog(int age)
    {
        _AgeQuestion.Value = LocalizationManager.singleton.Format("ID_OPTIONS_CHANGE_AGE_CONFIRM", age, Question);
        _EquationResult.Value = "";
        CheckResult("");
    }

    public void CheckResult(string typed)
    {
        _ButtonOkActive.SetActive(typed == Answer);
        _ButtonOkNA.SetActive(typed != Answer);
    }

    /// <summary>Enter comes here too, whatever has been typed.</summary>
    public void OnVerifyOkPressed()
    {
        if (_EquationResult.Value != Answer)
        {
            _EquationResult.SelectAll();
            return;
        }
        Loader.CleanStart = true;
        EventButtonVerifyOKPressed.FastInvoke();
        HideDialog();
    }

    public void OnVerifyCancelPressed()
    {
        EventButtonVerifyCancelPressed.FastInvoke();
        HideDialog();
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        _EquationResult.Focus();
    }
}
