namespace Kroxy.Dinos;

/// <summary>A heap of droppings. Heaps add up, and the bin pays a coin for every dropping in one.</summary>
public class KroxyParkCageItem_Poo : KroxyParkCageItem
{
    const float ShadowShare = 1.55f, CoinSpread = 2;

    public GameplaySO _Gameplay = null!;
    public Sprite[] _PooStages = [];
    public Template _PooCoin = null!;

    /// <summary>Lets heap and shadow grow after a merge.</summary>
    public ObjectInOutGroup _ScaleGroup = null!;

    public ObjectInOutScaleFromTo _ScaleControllerItem = null!, _ScaleControllerShadow = null!;

    /// <summary>The scale of a stage's smallest heap, and what every level adds to it.</summary>
    public float _MinScale = 0.5f, _DeltaScale = 0.1f;

    /// <summary>The number of droppings that it is made of.</summary>
    public int Level { get; private set; }

    public virtual bool IsEpic => false;

    Vector2 Size => new(_MinScale + _DeltaScale * (Level % _Gameplay._EpicPooLevel));
    Vector2 ShadowSize => ShadowShare * _MinScale * Size;

    /// <summary>The levels of all heaps of its kind in the cage's record.</summary>
    List<int> Saved => IsEpic ? Cage.SaveData._EpicPoos : Cage.SaveData._Poos;

    public void InitPoo(int level)
    {
        SetLevel(level);
        _ScaleControllerItem.SetScaleFromTo(Size, Size, progress: 1);
        _ScaleControllerShadow.SetScaleFromTo(ShadowSize, ShadowSize, progress: 1);
    }

    public override void EvItemConnected(KroxyParkCageItem grabbed)
    {
        int other = ((KroxyParkCageItem_Poo)grabbed).Level;
        Saved.Remove(other);
        Saved.Remove(Level);
        UpdateLevel(Level + other);
        Saved.Add(Level);
    }

    public override void EvItemDispossed()
    {
        for (int coin = 0; coin < Level; coin++)
            KroxyParkDropItem.Award(_PooCoin, Position, CoinSpread).Aim(-MathF.Sign(LocalPosition.X));
        Saved.Remove(Level);
        SaveGame.Save();
    }

    void UpdateLevel(int level)
    {
        SetLevel(level);
        _ScaleControllerItem.SetScaleFromTo(_ItemRoot.Scale, Size);
        _ScaleControllerShadow.SetScaleFromTo(_ShadowSprite.Transform.Scale, ShadowSize);
        _ScaleGroup.SetStateOut();
        _ScaleGroup.StartTransitionIn();
    }

    void SetLevel(int level) =>
        (Level, _ItemSprite.Sprite) = (level, _PooStages[Math.Clamp(level / _Gameplay._EpicPooLevel, 0, _PooStages.Length - 1)]);
}

/// <summary>What special dinosaurs leave now and then.</summary>
public sealed class KroxyParkCageItem_PooEpic : KroxyParkCageItem_Poo
{
    public override bool IsEpic => true;
}
