namespace Kroxy.Dinos;

/// <summary>The perks, in the order in which the park's totems fill them.</summary>
public sealed class TotemPerkContainer : Asset
{
    public static QelEvent<TotemPerkContainer> EventNewPerkUnlocked;

    public TotemPerk _HP = null!;
    public TotemPerk _Power = null!;
    public TotemPerk _Defense = null!;
    public IntVariable _TotalNumTotems = null!;
    public TotemPerk[] _Totems = [];

    int m_nInitTotems;

    public int Length => _Totems.Length;
    public int NumActiveTotems => _Totems.Count(perk => perk.IsActive);

    /// <summary>Null outside the list.</summary>
    public TotemPerk? this[int index] => _Totems.ElementAtOrDefault(index);

    /// <summary>Makes those active that help the other park's dinosaurs in a battle.</summary>
    public void SetBattlePerks(bool health, bool power, bool defense) =>
        (_HP.IsActive, _Power.IsActive, _Defense.IsActive) = (health, power, defense);

    /// <summary>Shares out the park's totems. The first count of a run is no news, and raises nothing.</summary>
    public void Init(int totalTotems)
    {
        _TotalNumTotems.SetValue(totalTotems);
        int activeBefore = NumActiveTotems;
        bool countedBefore = m_nInitTotems > 0;
        m_nInitTotems = totalTotems;
        foreach (var perk in _Totems) perk.Init(ref totalTotems);
        if (countedBefore && NumActiveTotems != activeBefore) EventNewPerkUnlocked.FastInvoke(this);
    }
}
