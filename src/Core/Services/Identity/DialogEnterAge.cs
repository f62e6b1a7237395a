using System.Globalization;

namespace Kroxy.Services;

/// <summary>Takes a new age. It counts only once a grown-up has answered the <see cref="DialogConfirmChangeAge"/>.</summary>
public sealed class DialogEnterAge : TDialog
{
    const int OldestAge = 100;

    public static QelEvent<int> EventEnterAgeCompleted;

    /// <summary>The age has been confirmed.</summary>
    public static QelEvent<int> EventAgeChanged;

    public InputField _PlayerAge = null!;

    int m_nStartAge;

    /// <summary>The last entry that was an age; 0 while the field is empty.</summary>
    public int Age { get; set; }

    public override void ShowDialog()
    {
        m_nStartAge = Age = ParentalControl.PlayerAge;
        _PlayerAge.Value = AgeText;
        base.ShowDialog();
    }

    public void Close() => HideDialog();

    public void OnAgeChanged(string typed) => _PlayerAge.Value = VerifyAge(typed);

    public void OnAgeEndEdit()
    {
        if (Age <= 0) _PlayerAge.Focus();
        else if (Age == m_nStartAge) HideDialog();
        else EventEnterAgeCompleted.FastInvoke(Age);
    }

    /// <summary>Takes the entry if it is an age, and returns what the field should show.</summary>
    public string VerifyAge(string typed)
    {
        if (typed == "") Age = 0;
        else if (int.TryParse(typed, CultureInfo.InvariantCulture, out int age) && age >= 1) Age = Math.Min(age, OldestAge);
        return AgeText;
    }

    string AgeText => Age < 1 ? "" : Age.ToString(CultureInfo.InvariantCulture);

    protected override void OnCreated()
    {
        base.OnCreated();
        DialogConfirmChangeAge.EventButtonVerifyOKPressed.Listen(this, EvButtonVerifyOkPressed);
    }

    protected override void EvEndShowing(ObjectInOutGroup? group)
    {
        base.EvEndShowing(group);
        _PlayerAge.SelectAll();
    }

    void EvButtonVerifyOkPressed()
    {
        EventAgeChanged.FastInvoke(Age);
        HideDialog();
    }
}
