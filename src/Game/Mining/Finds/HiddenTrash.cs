/*
 * Hides a one-cell collectable and, on collection, writes it to the save under the dig's location.
 */
namespace Kroxy.Mining;

/// <summary>A find for the museum.</summary>
public sealed class HiddenTrash : HiddenFind
{
    public TrashSO Kind { get; private set; } = null!;

    public void Init(MineDig dig, GridPoint place, TrashSO kind)
    {
        Kind = kind;
        Lay(dig, place, width: 1, height: 1, kind.Sprite, Color.White);
    }

    protected override void Grant()
    {
        // MineFinds.Bury hides no further collectable while this is above 1.
        SaveGame.File._NextTrashEvent = Dice.Range(Dig._Gameplay._NextSpecialItemMin, Dig._Gameplay._NextSpecialItemMax);
        SaveGame.File.CollectableAdd(Kind._ID, Dig.Location._ID, 1);
    }
}
