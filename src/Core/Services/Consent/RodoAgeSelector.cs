namespace Kroxy.Services;

/// <summary>The wheel on which a new player picks an age: a strip of numbers that snaps to the one in the middle.</summary>
public sealed class RodoAgeSelector : Component, IPointerDrag, IPointerClick, IPointerWheel, IPointerShape
{
    /// <summary>"Init" is the first glide, "Aimed" that to an item which was clicked. The hand can stop both.</summary>
    enum ScrollState { Idle, Init, Normal, Aimed }

    const int Youngest = 3, Adult = 18, Oldest = 29, Older = 31;
    const float Pitch = 120, SnapsBelow = 50;

    /// <summary>The selected item changed: 0 is "?", 31 is "30+".</summary>
    public static Action<int>? EventAgeSelected;

    /// <summary>From an item at the rim (0) to one in the middle (1).</summary>
    public Curve _ScaleAnim = Curve.Linear, _AlphaAnim = Curve.Linear;

    public Text _Template = null!;
    public Transform _Slider = null!, _Background = null!;
    public AudioSource _Tick = null!;

    readonly List<(Text Text, int Age)> m_vAgeButtons = [];
    ScrollState m_ScrollState;
    float m_fScrollSpeed, m_fTarget;
    int m_nSelectedAge;
    bool m_bHeld;

    /// <summary>The index of the selected item, not its age.</summary>
    public int SelectedAge
    {
        get => m_nSelectedAge;
        set
        {
            if (value == m_nSelectedAge) return;
            m_nSelectedAge = value;
            _Tick.Play();
            EventAgeSelected?.Invoke(m_vAgeButtons[value].Age);
        }
    }

    public PointerShape Shape => m_bHeld ? PointerShape.Fist : PointerShape.Open;

    float ScrollMax => Pitch * (m_vAgeButtons.Count - 1);

    float X
    {
        get => _Slider.LocalPosition.X;
        set => _Slider.LocalPosition = _Slider.LocalPosition with { X = Math.Clamp(value, -ScrollMax, 0) };
    }

    /// <summary>Builds the items. The "?" stands between children and adults, so that it suggests neither.</summary>
    public void Init()
    {
        for (int age = Youngest; age <= Oldest; age++)
        {
            if (age == Adult) AddAgeButton("<b>?</b>", 0);
            AddAgeButton($"<b>{age}</b>", age);
        }
        AddAgeButton("<b>30+</b>", Older);
        _Template.Object.SetActive(false);
        SelectedAge = Adult - Youngest;
        X = -Pitch * (SelectedAge - 3);   // the glide from there shows that the strip moves
        m_ScrollState = ScrollState.Init;
    }

    public void OnDragBegin(Pointer pointer)
    {
        if (m_ScrollState == ScrollState.Idle) return;
        (m_ScrollState, m_bHeld, m_fTarget) = (ScrollState.Normal, true, X);
    }

    public void OnDrag(Pointer pointer)
    {
        if (!m_bHeld) return;
        float way = pointer.Delta.X / Transform.WorldScale.X;
        m_fScrollSpeed = Time.Delta > 0 ? way / Time.Delta : 0;
        m_fTarget = X + way;
    }

    public void OnDragEnd(Pointer pointer) => m_bHeld = false;
    public void OnPointerClick(Pointer pointer) => AimAt(Maths.Round(_Slider.ToLocal(pointer.Position).X / Pitch));
    public void OnWheel(float notches) => AimAt(SelectedAge - Math.Sign(notches));

    protected override void Tick()
    {
        if (m_ScrollState == ScrollState.Idle) return;
        while (Input.Take(Key.Left, Object)) AimAt(SelectedAge - 1);
        while (Input.Take(Key.Right, Object)) AimAt(SelectedAge + 1);
        if (m_ScrollState == ScrollState.Normal) UpdateScrollNormal();
        else UpdateScrollInit();
    }

    void AddAgeButton(string words, int age)
    {
        var item = Copier.Copy(_Template, _Slider.Object, name: $"age {age}");
        item.Transform.LocalPosition = _Template.Transform.LocalPosition with { X = m_vAgeButtons.Count * Pitch };
        item.Value = words;
        m_vAgeButtons.Add((item, age));
    }

    void AimAt(int index)
    {
        if (m_ScrollState == ScrollState.Idle || m_bHeld) return;
        SelectedAge = Math.Clamp(index, 0, m_vAgeButtons.Count - 1);
        m_ScrollState = ScrollState.Aimed;
    }

    void UpdateScrollInit()
    {
        EaseToSelected(m_ScrollState == ScrollState.Init ? 0.3f : 0.12f, maxSpeed: 5000);
        UpdateItems();
        if (MathF.Abs(X + Pitch * SelectedAge) <= 1) m_ScrollState = ScrollState.Normal;
    }

    void UpdateScrollNormal()
    {
        m_fScrollSpeed = Maths.Lerp(m_fScrollSpeed, 0, 2 * Time.Delta);
        if (m_bHeld) X = m_fTarget;
        else if (MathF.Abs(m_fScrollSpeed) < SnapsBelow) EaseToSelected(0.25f, maxSpeed: 100);
        else X += m_fScrollSpeed * Time.Delta;
        SelectedAge = UpdateItems();
    }

    void EaseToSelected(float seconds, float maxSpeed) =>
        X = Maths.SmoothDamp(X, -Pitch * SelectedAge, ref m_fScrollSpeed, seconds, maxSpeed, Time.Delta);

    /// <summary>Shrinks and fades the items towards the rim, and returns the index of the one nearest the middle.</summary>
    int UpdateItems()
    {
        for (int i = 0; i < m_vAgeButtons.Count; i++)
        {
            var item = m_vAgeButtons[i].Text;
            item.Transform.Scale = new(GetSize(X + i * Pitch));
            item.Alpha = GetAlpha(X + i * Pitch);
        }
        return Maths.Ceiling(-X / Pitch - 0.5f);
    }

    float GetSize(float offset) => Maths.Lerp(0.5f, 1, _ScaleAnim.Evaluate(Nearness(offset, _Background.Size.X / 2.5f)));
    float GetAlpha(float offset) => _AlphaAnim.Evaluate(Nearness(offset, _Background.Size.X / 2.2f));

    static float Nearness(float offset, float reach) => 1 - MathF.Min(MathF.Abs(offset) / reach, 1);
}
