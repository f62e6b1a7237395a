namespace Kroxy.Dinos;

/// <summary>A living dinosaur in the world, away from its cage: it stands on its object's point, and can be tapped.</summary>
public sealed class DinoSticker : Component
{
    public GameplaySO _Gameplay = null!;

    /// <summary>Follows the body. Whatever takes the press sits on this object or above it.</summary>
    public BoxCollider _Collider = null!;

    /// <summary>The dinosaur, from the first <c>Show</c> on.</summary>
    public DinoFigure Figure { get; private set; } = null!;

    /// <summary>The body, in the object's coordinates.</summary>
    public Rect Bounds => _Collider.Box;

    /// <summary>One of the player's own, in its colours and clothes.</summary>
    public void Show(DinosaurSO species, SaveFile.cZooDino record)
    {
        Show(species, record._Level, record._Special);
        Figure._Decorations.Dress(SaveGame.DressRoomFile, record._GUID ?? "", _Gameplay);
    }

    /// <summary>A level, from 1, as large as in the arena.</summary>
    public void Show(DinosaurSO species, int level, bool special = false)
    {
        Destroy(Figure?.Object);
        Figure = DinoFigure.Make(species, Math.Clamp(level, 1, species.NumLevels), Object, special)!;
        Figure._Puppet.Play("idle");
        Figure._Puppet.NormalizedTime = Dice.Value;   // or neighbours would breathe as one
        FitInto(Figure.Bounds.Size * species._ArenaDinoScaleMultiplier);
    }

    /// <summary>Makes the body as large as fits into so many units.</summary>
    public void FitInto(Vector2 room)
    {
        Figure.FitInto(new(-room.X / 2, 0, room.X, room.Y));
        var size = Figure.Bounds.Size * Figure.Transform.Scale.Y;
        _Collider.Box = new(-size.X / 2, 0, size.X, size.Y);
    }

    /// <summary>Turns it round on the spot.</summary>
    public void Face(bool right)
    {
        Figure.FacesRight = right;
        FitInto(Bounds.Size);
    }
}
