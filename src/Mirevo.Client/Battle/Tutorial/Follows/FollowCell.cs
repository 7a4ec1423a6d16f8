namespace Mirevo.Client.Battle;

/// <summary>A cell of the board that is being watched.</summary>
public class FollowCell : BaseFollow
{
    public int X, Y;

    /// <summary>If a piece stands there, the nearest free cell of its row: whoever follows the mark would swap the two.</summary>
    public bool IsFree;

    protected override bool IsChanging => IsFree;

    protected override Node? FindTarget() =>
        SceneTemplatesArea.Instance?.GetGrid(IsFree && BattleLogicHelper.HostPlayer is { } host ? FindFreeColumn(host, X, Y) : X, Y)?.Node;

    /// <summary>The nearest one to a cell, in its row.</summary>
    internal static int FindFreeColumn(ChessPlayerBridge host, int column, int line)
    {
        var row = host.playerCPPCore.current_formation[line];
        for (var away = 0; away < BattleContextData.BATTLE_GRID_WIDTH_COUNT; away++)
        {
            if (IsFreeAt(column + away))
                return column + away;
            if (IsFreeAt(column - away))
                return column - away;
        }
        return column;

        bool IsFreeAt(int x) => x is >= 0 and < BattleContextData.BATTLE_GRID_WIDTH_COUNT && row[x].handle == 0;
    }
}
