namespace Kroxy.Tests.Keeper;

/// <summary>Digs on an island until the pickaxes are used up: by what peeps out, and by how warm the last blows were.</summary>
sealed class IslandDigger(Hands hands)
{
    IslandView m_pView = null!;

    IslandMap Map => m_pView.Dig.Map;

    public bool Dig()
    {
        m_pView = Scenes.FindAll<IslandView>()[0];
        hands.Until(() => Map.Bones.Count > 0, seconds: 10);
        for (int blow = 0; blow < 40 && m_pView._KilofNo.Value > 0; blow++)
        {
            if (Choose() is not { } cell) return true;
            hands.Tap(PointOf(cell));
            hands.Wait(0.3f);
        }
        hands.Wait(1.5f);
        foreach (var bone in Map.Bones.Where(bone => bone.State == BuriedBone.EState.Won)) hands.Tap(PointOf(bone.Cells[0]));
        return true;
    }

    Vector2 PointOf(int cell)
    {
        var (x, y) = Map.PlaceOf(cell);
        return Camera.Main!.WorldToScreen(m_pView.Transform.ToWorld(new(x, y)));
    }

    bool IsInView(int cell) => PointOf(cell) is { X: > 30 and < Screen.Width - 30, Y: > 190 and < Screen.Height - 190 };

    /// <summary>A cell beside none of the cold places; where part of a bone lies open, the rest of it.</summary>
    int? Choose()
    {
        var untouched = Enumerable.Range(0, Map.Size)
            .Where(cell => !Map.Dug.ContainsKey(cell) && !Map.Decorations.ContainsKey(cell) && IsInView(cell)).ToList();
        var peeping = Map.Bones.Where(bone => bone.State == BuriedBone.EState.Buried && bone.Cells.Any(Map.Dug.ContainsKey));
        if (peeping.SelectMany(bone => bone.Cells).FirstOrDefault(untouched.Contains, -1) is >= 0 and var rest) return rest;
        var warm = untouched.Where(cell => Map.Dug.Keys.All(dug => Distance(cell, dug) >= Map.DistanceToBone(dug))).ToList();
        if (warm.Count == 0) warm = untouched;
        return warm.Count == 0 ? null : warm.MinBy(cell => Map.Dug.Keys.Select(dug => Distance(cell, dug)).DefaultIfEmpty(0).Min()
            + hands.Luck.NextSingle());
    }

    float Distance(int one, int other) => Vector2.Distance(Map.MiddleOf(one), Map.MiddleOf(other));
}
