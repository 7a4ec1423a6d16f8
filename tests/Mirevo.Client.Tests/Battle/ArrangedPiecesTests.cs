/*
 * Checks how ArrangedPieces orders item moves between pieces of limited room and which saved
 * placements it accepts.
 */
namespace Mirevo.Client.Tests.Battle;

public class ArrangedPiecesTests
{
    [Fact]
    public void FullPiecesMakeRoomFirst()
    {
        // Two full pieces, 1 and 2, exchange an item each; 3 has room, and its new item comes from 1.
        var worn = new Dictionary<uint, uint> { [11] = 1, [12] = 1, [21] = 2, [22] = 2 };
        Assert.Equal([(11, 3, true), (21, 1, true), (30, 2, false)], Order([(30, 2), (21, 1), (11, 3)], worn));
        // Both pieces are full and want each other's item, so neither move can go first. Item 11
        // is taken off to piece 0, 21 moves to 1, and 11 then reaches 2, no longer worn.
        Assert.Equal([(11, 0, true), (21, 1, true), (11, 2, false)], Order([(11, 2), (21, 1)], worn));
        Assert.Empty(Order([(30, 1)], worn)); // nobody makes room
    }

    [Fact]
    public void PlacesOutsideTheOwnHalfAreLeftOut()
    {
        // Only the first row survives: the next two lie outside, and short or null rows are
        // skipped.
        Assert.Equal([(7u, (byte)3, (byte)2)], ArrangedPieces.Cells([[7, 3, 2], [8, 200, 9], [9, 1, 4], [10], null!]));
        Assert.Equal([(7u, (byte)1)], ArrangedPieces.Slots([[], [7], null!]));
        Assert.Empty(ArrangedPieces.Cells(null));
    }

    static (int, int, bool)[] Order((uint, uint)[] moves, Dictionary<uint, uint> worn) =>
        [.. ArrangedPieces.InOrder(moves, worn, 2).Select(step => ((int)step.Item, (int)step.Piece, step.IsWorn))];
}
