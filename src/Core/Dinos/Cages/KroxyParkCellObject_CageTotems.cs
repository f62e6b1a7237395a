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

    /// <summary>From left to right.</summary>
    public List<SceneObject> Totems => field ??= [];

    public KroxyParkCell_Cage? Cage => Cell as KroxyParkCell_Cage;

    /// <summary>Puts up the stand with the totems of the cage's record; none for a cage without any.</summary>
    public static KroxyParkCellObject_CageTotems? PutUp(KroxyParkCell_Cage cage)
    {
        if (cage.NumTotems < 1) return null;

        var stand = cage._CommonSettings._TotemsRoot!.Instantiate(cage.Object).Get<KroxyParkCellObject_CageTotems>()!;
        stand.Init(cage.ParkManager, cage);
        stand._Button.onClick.Add(cage.OnButtonTotemsPressed);
        stand.Fill();
        return stand;
    }

    public void OnPointerClick() => EventPressed.FastInvoke(this);

    /// <summary>Adds the totems that the cage has earned and the stand still lacks.</summary>
    public void Fill()
    {
        for (int place = Totems.Count; place < Math.Min(Cage!.NumTotems, _Places.Length); place++)
        {
            var totem = Cage._CommonSettings._TotemTemplate!.Instantiate(Object);
            totem.Transform.LocalPosition = _Places[place].Transform.LocalPosition;
            totem.Get<SpriteRenderer>()!.Sprite = _Faces[place];
            _Places[place].SetActive(false);
            Totems.Add(totem);
        }
    }
}
