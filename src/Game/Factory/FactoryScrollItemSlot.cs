namespace Kroxy.Factory;

/// <summary>One product on the factory's desk, with what it takes and what of that the player holds.</summary>
public sealed class FactoryScrollItemSlot : Component
{
    /// <summary>The row of one raw material.</summary>
    public sealed record RequiredResource(SceneObject _Root, Image _Miniature, Text _Num, SceneObject _Lacking);

    public QelEvent<FactoryScrollItemSlot> EventBtnSelectPressed;

    public FactoryItem _Item = null!;
    public Text _Name = null!;

    /// <summary>The coins that one piece pays; hidden for a single thing.</summary>
    public Text _Amount = null!;
    public SceneObject _AmountRoot = null!;
    public Image _Miniature = null!;
    public SceneObject _StateSelected = null!;
    public RequiredResource[] _Resources = [];
    public Color _ColorHeld, _ColorLacking;

    public bool IsSelected { get => _StateSelected.IsActiveSelf; set => _StateSelected.SetActive(value); }

    public void Init()
    {
        (_Name.Value, _Miniature.Sprite, IsSelected) = (LocalizationManager.singleton[_Item._LIDName], _Item._Miniature, false);
        _Amount.SetGrouped(_Item.Amount);
        _AmountRoot.SetActive(_Item.Amount > 1);
        foreach (var (index, row) in _Resources.Index())
        {
            row._Root.SetActive(index < _Item._RequiredResources.Length);
            if (_Item._RequiredResources.ElementAtOrDefault(index) is not { } need) continue;
            row._Miniature.Sprite = need._FactoryResource._Miniature;
            row._Lacking.SetActive(!need.IsHeld);
            (row._Num.Value, row._Num.Color) =
                ($"{need._FactoryResource.Value}/{need._Num}", need.IsHeld ? _ColorHeld : _ColorLacking);
        }
    }

    public void EvBtnSelectPressed()
    {
        IsSelected = true;
        EventBtnSelectPressed.FastInvoke(this);
    }
}
