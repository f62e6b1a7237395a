namespace Kroxy.UI;

/// <summary>Beside whatever takes the press: the name of an icon, which shows while the pointer rests on it.</summary>
public sealed class IconLabel : Component, IPointerHover
{
    [LocalizationID] public string _TextID = "";

    /// <summary>The one under the pointer.</summary>
    public static IconLabel? Pointed { get; private set; }

    public void OnPointerHover(bool inside)
    {
        if (inside) Pointed = this;
        else if (Pointed == this) Pointed = null;
    }

    protected override void OnHidden() => OnPointerHover(false);
}

/// <summary>
/// The small piece of paper on which the names of all icons are written. A press takes it away, and an icon that comes under a
/// resting pointer says nothing.
/// </summary>
public sealed class IconLabelPaper : Component
{
    const float RestSeconds = 0.4f, Height = 58, Air = 52, Edge = 4, Margin = 40;

    public Text _Words = null!;

    /// <summary>On a child, so that the paper is served while it is out of sight.</summary>
    public ObjectInOutGroup _Fader = null!;

    IconLabel? m_pIcon;
    double m_fSince;
    bool m_bSilent, m_bShown;

    protected override void LateTick()
    {
        if (IconLabel.Pointed != m_pIcon)
            (m_pIcon, m_fSince, m_bSilent) = (IconLabel.Pointed, Time.Unscaled, Input.Pointer.Delta == Vector2.Zero);
        m_bSilent |= Input.Pointer.IsDown;
        bool travels = KroxyParkFader.Underway is not null && !KroxyParkFader.IsFirstEntry;   // which begins behind the title
        bool shows = m_pIcon is not null && !m_bSilent && !travels && Time.Unscaled - m_fSince >= RestSeconds;
        if (shows && !m_bShown) Write(m_pIcon!);
        _Fader.StartTransition(m_bShown = shows);
    }

    /// <summary>
    /// Left of an icon at the right edge, where others stand below it; else below one in the upper half of the screen, and above
    /// any other. Never beyond what is shown.
    /// </summary>
    void Write(IconLabel icon)
    {
        _Words.Value = LocalizationManager.singleton[icon._TextID];
        var (paper, target) = (_Fader.Transform, icon.Transform.Rect.Transformed(icon.Transform.Matrix));
        paper.Size = new(_Words.PreferredSize.X + Air, Height);
        var (shown, reach) = (Screen.Shown, paper.Size.X / 2 + Edge);
        paper.Position = target.Right > shown.Right - Margin ? new(target.Left - reach, target.Center.Y) : new(
            Math.Clamp(target.Center.X, shown.Left + reach, shown.Right - reach),
            target.Center.Y > Screen.Center.Y ? target.Bottom - Height / 2 : target.Top + Height / 2);
    }
}
