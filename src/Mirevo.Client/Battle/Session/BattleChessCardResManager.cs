namespace Mirevo.Client.Battle;

/// <summary>The cards of the running match.</summary>
[AutoCreateSingleton]
public class BattleChessCardResManager : Singleton<BattleChessCardResManager>
{
    /// <summary>Ids of pieces by the ids of their models.</summary>
    [Pending]
    public static Dictionary<uint, uint> EntityIdToChessIdMap { get; } = [];

    /// <summary>Null if the piece is unknown.</summary>
    [Pending]
    public ChessCardRes? GetResById(uint id) => null;
}
