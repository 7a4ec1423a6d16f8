namespace Mirevo.BattleCore;

/// <summary>One place for a piece. On the bench and in the shop only <paramref name="X"/> counts.</summary>
/// <param name="Y">Row of the own half of the board; 3 is the front.</param>
public readonly record struct Cell(Area Area, int X, int Y = 0)
{
    public static readonly Cell None = default;

    public static Cell Bench(int slot) => new(Area.Bench, slot);

    public static Cell Board(int x, int y) => new(Area.Board, x, y);
}
