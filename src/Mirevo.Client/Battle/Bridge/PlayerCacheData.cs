namespace Mirevo.Client.Battle;

/// <summary>What windows keep of a player.</summary>
public class PlayerCacheData
{
    public int TiredHp, KillRewardNum;

    /// <summary>The last round in which the player or the team mate wanted to give up; 0 for never.</summary>
    public int LastGiveUpRound;

    /// <summary><see cref="Time.Now"/> when the player lost the connection.</summary>
    public float LastOfflineTime;

    /// <summary>Round of the items that the player is choosing from.</summary>
    public int CurSelectRound;

    /// <summary>Damage of the player's pieces in this fight, by their ids.</summary>
    public SortedDictionary<int, BattlePlayerChessmanStat> ChessmanStatDict { get; } = [];

    /// <summary>The same of the opponent's pieces, on this player's board.</summary>
    public SortedDictionary<int, BattlePlayerChessmanStat> SufferedStatDict { get; } = [];

    /// <summary>Whole seconds without a connection, in milliseconds.</summary>
    public int OfflineTime => (int)((float)Time.Now - LastOfflineTime) * 1000;
}
