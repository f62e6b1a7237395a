namespace Kroxy.Dinos;

/// <summary>The player comes to see new totems or perks.</summary>
public sealed record TotemNews;

/// <summary>Every species with its six levels, and below them the park's totems and their perks.</summary>
public sealed class KroxyDinoBestiaryPage : Component
{
    public static QelEvent EventButtonBackPressed;

    public GameplaySO _Gameplay = null!;
    public Template<DinoBestiaryCategory> _DinoCategoryTemplate = null!;

    /// <summary>The first child of the scroll's column; it is made as high as all categories.</summary>
    public Transform _DinosCategoryRoot = null!;

    public SceneObject _TotemsRoot = null!;
    public Text _TotalNumTotems = null!;
    public Text[] _TotalTotemsStats = [];
    public ScrollView _Scroll = null!;
    public float _ScrollToTotemsTime = 0.25f;
    public Curve _AnimScrollToTotems = Curve.EaseInOut;

    DinoBestiaryCategory?[] m_vItems = [];
    bool m_bRushing;

    float Pitch => _DinoCategoryTemplate.Prototype.Transform.Size.Y;

    public void onBackButton() => EventButtonBackPressed.FastInvoke();

    protected override void OnCreated()
    {
        m_vItems = new DinoBestiaryCategory?[_Gameplay._Dinozaury.Length];
        _DinosCategoryRoot.Size = _DinosCategoryRoot.Size with { Y = m_vItems.Length * Pitch };
        ShowCategories(top: 0);
    }

    protected override void OnStarted()
    {
        int total = SaveGame.File.GetTotalNumTotems();
        _TotemsRoot.SetActive(total > 0);
        _TotalNumTotems.Set(total);
        foreach (var bonus in _TotalTotemsStats) bonus.Value = $"+{total}";

        if (KroxyParkFader.Unpack<TotemNews>() is not null) StartRoutine(UpdateScrollToTotems());
    }

    protected override void LateTick() => ShowCategories(_Scroll.Offset.Y);

    /// <summary>
    /// Hundreds of figures take too long to paint, so a category is made only when it is about to be seen, and one that
    /// only rushes past stays a bare board.
    /// </summary>
    void ShowCategories(float top)
    {
        for (int index = 0; index < m_vItems.Length; index++)
        {
            float below = index * Pitch - top;
            bool near = below > -2 * Pitch && below < _Scroll.Transform.Size.Y + Pitch;
            if (near) m_vItems[index] ??= MakeCategory(index);
            if (near && (!m_bRushing || index == m_vItems.Length - 1)) m_vItems[index]!.Init(_Gameplay._Dinozaury[index]);
            m_vItems[index]?.Object.SetActive(near);
        }
    }

    DinoBestiaryCategory MakeCategory(int index)
    {
        var species = _Gameplay._Dinozaury[index];
        var category = _DinoCategoryTemplate.Instantiate(_DinosCategoryRoot.Object, name: species._ID.ToString());
        category.Transform.AnchoredPosition = new(0, -index * Pitch);
        return category;
    }

    IEnumerator<Wait> UpdateScrollToTotems()
    {
        yield return KroxyParkFader.EventFadeOutCompleted.Next(way => way is (Place.Park, Place.DinoBestiary));
        using var hold = KroxyGameInput.Hold(this);
        m_bRushing = true;
        yield return Easing.Over(_ScrollToTotemsTime,
            share => _Scroll.VerticalPosition = 1 - _AnimScrollToTotems.Evaluate(share));
        (_Scroll.VerticalPosition, m_bRushing) = (0, false);
    }
}
