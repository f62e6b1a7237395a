/*
 * Keeps one fighter's sprite root, type, health and lasting defence as plain settable values
 * without rules.
 */
namespace Kroxy.Arena;

/// <summary>One dinosaur in a battle.</summary>
public class ArenaDino : Component
{
    public Transform _SpriteRoot = null!;

    public DinosaurSO.EDinoType DinoType { get; set; }
    public int CurrentHealth { get; set; }
    public int DefensePersistent { get; set; }
    public int DefensePercentPersistent { get; set; }
}
