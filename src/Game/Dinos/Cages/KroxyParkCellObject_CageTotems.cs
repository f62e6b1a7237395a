namespace Kroxy.Dinos;

/// <summary>The stand with a cage's gold totems, which is there from the first one on.</summary>
public sealed class KroxyParkCellObject_CageTotems : KroxyParkCellObject
{
    public static QelEvent<KroxyParkCellObject_CageTotems> EventPressed;

    public KroxyParkButton _Button = null!;

    /// <summary>The marks of the free places, from left to right.</summary>
    public SceneObject[] _Places = [];

    /// <summary>The face of the totem on each place.</summary>
    public Sprite[] _Faces = [];

    public KroxyParkCell_Cage? Cage => Cell as KroxyParkCell_Cage;

    /// <summary>Puts up the stand with the totems of the cage's record; none for a cage without any.</summary>
    public static KroxyParkCellObject_CageTotems? PutUp(KroxyParkCell_Cage cage)
    {
        var settings = cage._CommonSettings;
        if (cage.NumTotems < 1 || settings is not { _TotemsRoot: { } row, _TotemTemplate: { } figure }) return null;

        var stand = row.Instantiate(cage.Object).Get<KroxyParkCellObject_CageTotems>()!;
        stand.Init(cage.ParkManager, cage);
        stand._Button.onClick.Add(cage.OnButtonTotemsPressed);
        for (int place = 0; place < Math.Min(cage.NumTotems, SaveFile.cDinoCage.MaxGolds); place++) stand.Fill(place, figure);
        return stand;
    }

    public void OnPointerClick() => EventPressed.FastInvoke(this);

    void Fill(int place, Template figure)
    {
        var totem = figure.Instantiate(Object);
        totem.Transform.LocalPosition = _Places[place].Transform.LocalPosition;
        totem.Get<SpriteRenderer>()!.Sprite = _Faces[place];
        _Places[place].SetActive(false);
    }
}
