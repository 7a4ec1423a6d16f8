namespace Mirevo.Client.Battle;

/// <summary>An item has lain in the warehouse for rounds, though it suits a piece that has long been on the board.</summary>
public class EquipmentChecker : IChecker
{
    /// <summary>Rounds in the warehouse, and on the board.</summary>
    public int EquipRoundCountLimit = 5, ChessRoundCountLimit = 3;

    readonly Dictionary<uint, int> _equipIdStartRound = [], _cardIdStartRound = [];
    readonly HashSet<uint> _seen = [];
    readonly List<ChessCardData> _board = [];
    readonly RoundStartListener _rounds = new();

    public void Initialize() => _rounds.Listen(OnUpdate);

    public void UnInitialize()
    {
        _rounds.Stop();
        _equipIdStartRound.Clear();
        _cardIdStartRound.Clear();
    }

    public bool Check()
    {
        OnUpdate(); // what was used meanwhile doesn't count any more
        var round = BattleLogicHelper.Context.currentRound;
        foreach (var (item, since) in _equipIdStartRound)
            if (round - since >= EquipRoundCountLimit)
                foreach (var (piece, stood) in _cardIdStartRound)
                    if (round - stood >= ChessRoundCountLimit
                        && FormationRecommendManager.Instance.CheckChessRecommendEquips((int)item, piece))
                        return true;
        return false;
    }

    /// <summary>Notes since which round the player has had what.</summary>
    void OnUpdate()
    {
        if (BattleLogicHelper.HostPlayer is not { } host)
            return;
        _seen.Clear();
        foreach (var item in host.playerCPPCore.bag_items)
            if (item.equip_handle != 0 && !EquipRows.CheckIsConsumable(item.id))
                _seen.Add((uint)item.id);
        Note(_equipIdStartRound);
        _seen.Clear();
        _board.Clear();
        host.GetBattleChessCards(_board);
        foreach (var piece in _board)
            if (piece.Res is { } row)
                _seen.Add((uint)row.OneStarId);
        Note(_cardIdStartRound);
    }

    void Note(Dictionary<uint, int> since)
    {
        foreach (var old in since.Keys)
            if (!_seen.Contains(old))
                since.Remove(old);
        foreach (var id in _seen)
            since.TryAdd(id, BattleLogicHelper.Context.currentRound);
    }
}
