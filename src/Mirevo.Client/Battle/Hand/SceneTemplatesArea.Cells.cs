/*
 * Builds the grid of pressable cells once and lays it out anew for the side shown in front.
 * RebuildAreaCollider fills _gridColliders and _bodies together, so one index means the same cell
 * in both. GetGrid looks up by place, while GridX and GridY hold the coordinates in the battle,
 * which may be turned.
 */
namespace Mirevo.Client.Battle;

public partial class SceneTemplatesArea
{
    const int Cells = BattleContextData.BATTLE_GRID_WIDTH_COUNT;

    static readonly Vector3 _cellSize = new(1, 0, 1);

    readonly List<BattleChessGrid> _gridColliders = [];

    /// <summary>The cells exist.</summary>
    public bool CheckInstall() => _gridColliders.Count > 0;

    /// <summary>The cell at a place of the board, counted from its lower left corner.</summary>
    public BattleChessGrid? GetGrid(int x, int y) =>
        x is < 0 or >= Cells || y is < 0 or >= Cells || !CheckInstall() ? null : _gridColliders[x + Cells * y];

    /// <param name="lockPlayerIndex">Player whose side is shown in front; -1 for the usual one.</param>
    public void RebuildAreaCollider(int lockPlayerIndex)
    {
        while (_gridColliders.Count < Cells * Cells)
            _gridColliders.Add(NewCell(_gridColliders.Count));
        // Minus one must be ruled out first, as it is no valid index into PlayerList.
        var isTurned = lockPlayerIndex != -1 && !BattleLogicHelper.PlayerList[lockPlayerIndex].playerCPPCore.isCurrentHome;
        var owner = BattleLogicHelper.LockPlayer?.ID ?? 0;
        for (var i = 0; i < _gridColliders.Count; i++)
        {
            // If Cells were 8, index 10 would be row 1, column 2: placed at (-1.5, -2.5), and
            // numbered (5, 6) when turned.
            var (row, column) = Math.DivRem(i, Cells);
            var cell = _gridColliders[i];
            cell.Node.LocalPosition = new Vector3(column + .5f - Cells / 2, 0, row + .5f - Cells / 2);
            (cell.GridX, cell.GridY) = isTurned ? (Cells - 1 - column, Cells - 1 - row) : (column, row);
            cell.OwnId = owner;
        }
    }

    BattleChessGrid NewCell(int index)
    {
        var node = new Node($"Grid_{index}", BattleAreaPoint);
        node.Add<BoxCollider>().Size = _cellSize;
        _bodies.Add(NewBody(node));
        return node.Add<BattleChessGrid>();
    }
}
