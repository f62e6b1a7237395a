namespace Kroxy.Engine;

/// <summary>A line that the player types. Enter, Escape or a press on something else ends the typing; one beside it, on nothing, does not.</summary>
public sealed class InputField : Component, IPointerDown
{
    const float BlinkSeconds = 1;

    /// <summary>Called whenever the text changes, by typing or through <see cref="Value"/>.</summary>
    public readonly CallList<string> _Changed = new();

    /// <summary>Called when the typing ends in any way.</summary>
    public readonly CallList<string> _Ended = new();

    /// <summary>Called after <see cref="_Ended"/> if it was Enter that ended it.</summary>
    public readonly CallList<string> _Submitted = new();

    readonly LineEditor m_pEditor = new();
    string m_strBefore = "";
    double m_fLastStroke;

    /// <summary>The field that gets the keys.</summary>
    public static InputField? Focused { get; private set; }

    public Text Label { get; set; } = null!;

    /// <summary>Shown while the field is empty.</summary>
    public Text? Placeholder { get; set; }

    /// <summary>Shown while the field has the keys.</summary>
    public SceneObject? Highlight { get; set; }

    /// <summary>The blinking mark, which widens over selected text; a child of the label.</summary>
    public Image? Caret { get; set; }

    /// <summary>0 is no limit.</summary>
    public int CharacterLimit { get; set; }

    public bool DigitsOnly { get; set; }
    public bool Interactable { get; set; } = true;
    public bool IsFocused => Focused == this;

    /// <summary>The last typing was ended by Escape, which put the earlier text back.</summary>
    public bool WasCancelled { get; private set; }

    public string Value
    {
        get => Label.Value;
        set
        {
            m_pEditor.Reset("");
            m_pEditor.Insert(value, CharacterLimit, DigitsOnly);
            ShowEdit();
        }
    }

    /// <summary>Takes the keys, with the caret at the end; not in a dialog that has come in below another.</summary>
    public void Focus()
    {
        if (IsFocused || !Interactable || !TakesPointer(Object)) return;
        Focused?.EndTyping();
        (Focused, WasCancelled, m_fLastStroke) = (this, false, Time.Unscaled);
        m_pEditor.Reset(m_strBefore = Value);
        ShowFocus();
    }

    /// <summary>Takes the keys so that the first one replaces the text.</summary>
    public void SelectAll()
    {
        Focus();
        m_pEditor.SelectAll();
    }

    public void EndTyping()
    {
        if (!IsFocused) return;
        Focused = null;
        ShowFocus();
        _Ended.Invoke(Value);
    }

    public void OnPointerDown(Pointer pointer)
    {
        Focus();
        if (IsFocused) m_pEditor.MoveTo(Label.IndexAt(Label.Transform.ToLocal(pointer.Position).X));
    }

    /// <summary>Runs before anybody's tick, so that Escape ends the typing without closing the dialog around it.</summary>
    internal static void ServeFocused() => Focused?.Serve();

    protected override void OnHidden() => EndTyping();

    static bool TakesPointer(SceneObject? thing) =>
        thing is null || thing.Get<Group>() is not { TakesPointer: false } && TakesPointer(thing.Parent);

    void Serve()
    {
        if (m_pEditor.ReadKeys(CharacterLimit, DigitsOnly))
        {
            m_fLastStroke = Time.Unscaled;
            ShowEdit();
        }
        ShowFocus();

        if (Input.Take(Key.Enter)) Submit();
        else if (Input.Take(Key.Escape)) Cancel();
        else if (!Interactable || !Object.IsActive || IsPressedElsewhere(Input.Pointer)) EndTyping();
    }

    bool IsPressedElsewhere(Pointer pointer) =>
        pointer is { IsDown: true, Age: 0 } && PointerRouter.HolderOf(pointer.Pressed)?.IsInside(Object) == false;

    void Submit()
    {
        EndTyping();
        _Submitted.Invoke(Value);
    }

    void Cancel()
    {
        WasCancelled = true;
        Value = m_strBefore;
        EndTyping();
    }

    void ShowEdit()
    {
        if (m_pEditor.Line == Value) return;
        Label.Value = m_pEditor.Line;
        Placeholder?.Object.SetActive(Value.Length == 0);
        _Changed.Invoke(Value);
    }

    void ShowFocus()
    {
        Highlight?.SetActive(IsFocused);
        if (Caret is null) return;
        bool selected = m_pEditor.IsAllSelected;
        Caret.Enabled = IsFocused && (selected || (Time.Unscaled - m_fLastStroke) % BlinkSeconds < BlinkSeconds * 0.6f);
        if (!Caret.Enabled) return;

        float right = Value.Length == 0 && Placeholder is not null ? Placeholder.EdgeOf(0) : Label.EdgeOf(m_pEditor.Caret);
        float left = selected ? Label.EdgeOf(0) : right;
        Caret.Alpha = selected ? 0.35f : 1;
        Caret.Transform.Size = Caret.Transform.Size with { X = right - left + 4 };
        Caret.Transform.LocalPosition = new((left + right) / 2, Label.LineOf(m_pEditor.Caret));
    }
}
