namespace Kroxy.Arena;

/// <summary>The sign of a card over a fighter. Several cards act at once, so their signs make room for each other.</summary>
public sealed class BattleCardSign : Component
{
    public float _Spacing = 0.7f;

    protected override void OnStarted()
    {
        var together = Object.Parent?.GetAllInChildren<BattleCardSign>() ?? [this];
        Transform.Position += new Vector2((together.IndexOf(this) - (together.Count - 1) / 2f) * _Spacing, 0);
    }
}
