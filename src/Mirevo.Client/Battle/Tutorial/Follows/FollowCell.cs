namespace Mirevo.Client.Battle;

/// <summary>A cell of the board that is being watched.</summary>
public class FollowCell : BaseFollow
{
    public int X, Y;

    /// <summary>If a piece stands there, the nearest free cell of its row: whoever follows the mark would swap the two.</summary>
    public bool IsFree;

    protected override bool IsChanging => IsFree;

    protected override Node? FindTarget() => SceneTemplatesArea.Instance?.GetGrid(IsFree ? FindFreeColumn() : X, Y)?.Node;

    int FindFreeColumn()
    {
        if (BattleLogicHelper.HostPlayer is not { } host)
            return X;
        var row = host.playerCPPCore.current_formation[Y];
        for (var away = 0; away < BattleContextData.BATTLE_GRID_WIDTH_COUNT; away++)
        {
            if (IsFreeAt(X + away))
                return X + away;
            if (IsFreeAt(X - away))
                return X - away;
        }
        return X;

        bool IsFreeAt(int x) => x is >= 0 and < BattleContextData.BATTLE_GRID_WIDTH_COUNT && row[x].handle == 0;
    }
}
