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

    /// <summary>So many boards pass on the way to the totems; those between them are left out, and nobody misses them.</summary>
    const int BoardsOnTheWay = 5;

    DinoBestiaryCategory?[] m_vItems = [];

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
        foreach (var (label, bonus) in _TotalTotemsStats.Zip(DialogGoldTotems.BonusesForAll(_Gameplay, total))) label.Value = bonus;

        if (KroxyParkFader.Unpack<TotemNews>() is not null) StartRoutine(UpdateScrollToTotems());
    }

    protected override void LateTick() => ShowCategories(_Scroll.Offset.Y);

    /// <summary>Hundreds of figures take too long to paint, so a category is made only when it is about to be seen.</summary>
    void ShowCategories(float top)
    {
        for (int index = 0; index < m_vItems.Length; index++)
        {
            float below = index * Pitch - top;
            bool near = below > -2 * Pitch && below < _Scroll.Transform.Size.Y + Pitch;
            if (near) m_vItems[index] ??= MakeCategory(index);
            m_vItems[index]?.Object.SetActive(near);
        }
    }

    DinoBestiaryCategory MakeCategory(int index)
    {
        var species = _Gameplay._Dinozaury[index];
        var category = _DinoCategoryTemplate.Instantiate(_DinosCategoryRoot.Object, name: species._ID.ToString());
        category.Transform.AnchoredPosition = new(0, -index * Pitch);
        category.Init(species);
        return category;
    }

    IEnumerator<Wait> UpdateScrollToTotems()
    {
        yield return KroxyParkFader.EventFadeOutCompleted.Next(way => way is (Place.Park, Place.DinoBestiary));
        using var hold = KroxyGameInput.Hold(this);
        int leftOut = Math.Max(0, m_vItems.Length - BoardsOnTheWay);
        float way = _Scroll.Range.Y - leftOut * Pitch;
        for (int index = 0; index < m_vItems.Length; index++)
            if (index <= BoardsOnTheWay || index > leftOut) m_vItems[index] ??= MakeCategory(index);
        var boards = Pictures.Order(_DinosCategoryRoot.Object);
        yield return Wait.Until(() => boards.IsReady);

        yield return Easing.Over(_ScrollToTotemsTime, share =>
        {
            float passed = way * _AnimScrollToTotems.Evaluate(share);
            _Scroll.Offset = new(0, passed < way / 2 ? passed : passed + leftOut * Pitch);
        });
        _Scroll.VerticalPosition = 0;
    }
}
