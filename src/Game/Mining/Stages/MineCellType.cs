namespace Kroxy.Mining;

/// <summary>What a cell of a mine is made as: some kind of ground, or an open cell with or without a thing in it.</summary>
public enum MineCellType
{
    EMPTY, SAND, ROCK, SAND_WEAK, SAND_BOMB, SAND_COIN, SAND_GEM, SAND_COIN_GEM, DYNAMITE, SAND_GEM_DUST,
    EXPLOSIVE_GAS, WATER, DYNAMITE_FLY, TRIGGER, CONTAINER, SAND_BOMB_REMOTE, TRIGGER_LASER,
}

public static class MineCellTypes
{
    extension(MineCellType type)
    {
        /// <summary>Ground with coins, gems or gem dust behind it.</summary>
        public bool HoldsPile =>
            type is MineCellType.SAND_COIN or MineCellType.SAND_GEM or MineCellType.SAND_COIN_GEM or MineCellType.SAND_GEM_DUST;

        public bool IsGround => type.HoldsPile
            || type is MineCellType.SAND or MineCellType.SAND_WEAK or MineCellType.SAND_BOMB or MineCellType.SAND_BOMB_REMOTE;

        public bool IsTrigger => type is MineCellType.TRIGGER or MineCellType.TRIGGER_LASER;

        /// <summary>An open cell with a thing in it.</summary>
        public bool HoldsItem => type != MineCellType.EMPTY && !type.IsGround;
    }
}
