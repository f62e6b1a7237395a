namespace Kroxy.PhotoBooth;

/// <summary>A speech bubble: with a picture in it, or with words around which it grows.</summary>
public sealed class PhotoBoothItem_Text : PhotoBoothItem, IPointerClick
{
    /// <param name="Margin">The pixels that the bubble needs beyond its words.</param>
    /// <param name="Lift">How far the words lie above the middle, because of the tail.</param>
    /// <param name="Icon">The picture inside; a bubble to write in has none.</param>
    public sealed record TextData(Sprite Background, Vector2 Margin, float Lift, Sprite? Icon = null) : IShared;

    /// <summary>The bubble and the picture in it, both sized in pixels.</summary>
    public Image _Background = null!, _Icon = null!;

    public InputField _Text = null!;
    public BoxCollider _Box = null!;
    public SpriteCollider _Outline = null!;

    /// <summary>What a new bubble says.</summary>
    [LocalizationID] public string _LIDInvitation = "";

    public float _MaxTimForDoubleClick = 0.25f;

    TextData m_pData = null!;
    int m_nSlotIndex;
    double m_fLastTimePressed = double.NegativeInfinity;

    public bool HasText => m_pData.Icon is null;
    public string Text { get => _Text.Value; set => _Text.Value = value; }

    /// <summary>Nobody has written on the bubble yet.</summary>
    public bool FirstTimeText => Text == LocalizationManager.singleton[_LIDInvitation];

    protected override string Key =>
        Json.Write(new PhotoBoothItemSaveData_Text { _SlotIndex = $"{m_nSlotIndex}", _Text = HasText ? Text : null });

    public void Init(TextData bubble, int slotIndex)
    {
        (m_pData, m_nSlotIndex) = (bubble, slotIndex);
        (_Background.Sprite, _Icon.Sprite, _Outline.Sprite) = (bubble.Background, bubble.Icon, bubble.Background);
        _Text.Object.SetActive(HasText);
        if (HasText) _Text.Value = LocalizationManager.singleton[_LIDInvitation];
        AutosizeBackground();
        ShowFlips();
    }

    public void OnPointerClick(Pointer pointer)
    {
        if (Time.Unscaled - m_fLastTimePressed < _MaxTimForDoubleClick) OpenKeyboard();
        m_fLastTimePressed = Time.Unscaled;
    }

    /// <summary>The bubble shows what is typed, the first key in place of the invitation; Escape puts the earlier words back.</summary>
    public void OpenKeyboard()
    {
        if (!HasText) return;
        if (FirstTimeText) _Text.SelectAll();
        else _Text.Focus();
    }

    public void AutosizeBackground()
    {
        var words = HasText ? _Text.Label.PreferredSize * _Text.Transform.Scale : default;
        var pixels = _Background.Transform.Size = Vector2.Max(m_pData.Background.Size, words + m_pData.Margin);
        _Outline.Box = _Background.Transform.Rect;
        _Box.Box = HasText ? _Outline.Box : default;
        Size = pixels * _Background.Transform.Parent!.Scale;
        EventChanged.FastInvoke();
    }

    protected override void ShowFlips()
    {
        _Background.Transform.Scale = Mirror;
        _Text.Transform.LocalPosition = _Icon.Transform.LocalPosition = new(0, m_pData.Lift * Mirror.Y);
    }
}
