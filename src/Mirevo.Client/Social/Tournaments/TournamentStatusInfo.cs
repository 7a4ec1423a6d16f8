namespace Mirevo.Client.Social;

/// <summary>How far the player is in a tournament. Changes are told by <see cref="TournamentMgr.OnTournamentStatusChange"/>.</summary>
public class TournamentStatusInfo(TournamentPackInfo pack)
{
    readonly Dictionary<uint, uint> _points = [];
    readonly Dictionary<ulong, uint> _roundRankInfo = [];
    readonly List<uint> _pointAwardProgress = [];
    bool _outState;

    public bool IsEnroll { get; set; }

    /// <summary>How often the player has signed up.</summary>
    public uint JoinGameCount { get; set; }

    /// <summary>How many take part.</summary>
    public uint EnrollCount { get; set; }

    /// <summary>Number of the player's group in the current round.</summary>
    public int GroupIdx { get; set; }

    /// <summary>Rewards for points that the player has collected, by the points.</summary>
    public IReadOnlyCollection<uint> PointAwardProgress => _pointAwardProgress;

    /// <summary>What the player has won in this entry, by the goods.</summary>
    public IReadOnlyDictionary<uint, uint> Points => _points;

    /// <summary>The player's place in each round that is over.</summary>
    public IReadOnlyDictionary<ulong, uint> RoundRankInfo => _roundRankInfo;

    /// <summary>What the player has signed up for.</summary>
    public TournamentClassPackInfo? EnrollClass { get; set; }

    public TournamentRoundPackInfo? CurRoundInfo { get; set; }

    /// <summary>The last one that was played in the current round; 0 for none.</summary>
    public ulong LastGameId { get; set; }

    /// <summary>The player can't go on: the server says so, or a round was missed of those from which all go on.</summary>
    public bool OutState
    {
        get => _outState || HasMissedRound();
        set => _outState = value;
    }

    public ETournamentRunningStatus CurRunningStatus =>
        pack.IsCancel ? ETournamentRunningStatus.Canceled
        : TournamentUtility.IsAlreadyEnd(pack, out _) ? ETournamentRunningStatus.End
        : TournamentUtility.IsAlreadyBegin(pack, out _) ? ETournamentRunningStatus.Begining : ETournamentRunningStatus.NotStarted;

    /// <summary>The next game of the current round, or its last one when all are played.</summary>
    public TournamentGamesPackInfo? CurGamesInfo
    {
        get
        {
            if (CurRoundInfo is not { } round)
                return null;
            var next = round.GetGameIdByNum(round.GetNumByGameId(LastGameId) + 1);
            return pack.GetGamesPackInfoById(next == 0 ? LastGameId : next);
        }
    }

    /// <summary>Others still play for their place in the round that the player has reached.</summary>
    public bool IsDrawAwaited => pack.Data?.BattleGroupDistribution == BATTLEGROUPTYPE.BattlegroupFixed
        && EnrollClass is { } division && CurRoundInfo is { } round && division.GetRoundNumByRoundId(round.Id) > 1
        && division.BattleGroupDict.GetValueOrDefault(round.Id)?.Exists(static group => group.Exists(SelfPlayerInfo.IsSelf)) != true;

    public bool IsFinishLastRound => CurGamesInfo != null && HasPlayedAll(pack.GetClassPackInfoById(CurRoundInfo!.BelongClass));

    /// <summary>The winner is known.</summary>
    public bool IsDecided { get; private set; }

    /// <summary>The player's group has played the round without the player, who is last and wins nothing.</summary>
    public bool HasMissedMatch => CurRoundInfo is { IsJoinBattle: false } round && _roundRankInfo.ContainsKey(round.Id);

    public bool IsFinishRoundById(ulong roundId) => EnrollClass != null
        && (CurRoundInfo != null && EnrollClass.GetRoundNumByRoundId(roundId) < EnrollClass.GetRoundNumByRoundId(CurRoundInfo.Id)
            || HasPlayedAll(EnrollClass));

    /// <summary>The player's place in a round; 0 while it isn't known. That of a finished round is asked for then.</summary>
    public uint TryGetRoundSelfRank(ulong roundId, int groupIdx)
    {
        var rank = _roundRankInfo.GetValueOrDefault(roundId);
        if (rank == 0 && IsFinishRoundById(roundId) && pack.GetRoundPackInfoById(roundId) != null)
            TournamentMgr.Instance.AddNeedGetRankRoundId(pack.TournamentId, EnrollClass!.Id, roundId, (uint)groupIdx);
        return rank;
    }

    public void UpdateCurRound(TournamentRoundPackInfo round)
    {
        if (CurRoundInfo?.Id != round.Id)
            LastGameId = 0;
        CurRoundInfo = round;
        NotifyChangeState();
    }

    /// <summary>A game of the current round is over. After the last one the next round is the current one.</summary>
    public void UpdateLastGameId(ulong lastGameId)
    {
        if (CurRoundInfo is not { } round || round.GetNumByGameId(lastGameId) == 0)
            return;
        round.IsJoinBattle = true;
        LastGameId = lastGameId;
        if (lastGameId == round.GetLastGameId() && EnrollClass?.GetRoundIdByNum(EnrollClass.GetRoundNumByRoundId(round.Id) + 1) is { } next
            && pack.GetRoundPackInfoById(next) is { } following)
            UpdateCurRound(following);
        else
            NotifyChangeState();
    }

    /// <summary>This game is played next.</summary>
    public void UpdateCurGameId(ulong gameId)
    {
        if (pack.GetGamesPackInfoById(gameId) is not { } next || pack.GetRoundPackInfoById(next.BelongRound) is not { } round
            || CurGamesInfo is not { } current || next == current)
            return;
        (CurRoundInfo, LastGameId) = (round, round.GetNumByGameId(gameId) is > 1 and var number ? round.GetGameIdByNum(number - 1) : 0);
        NotifyChangeState();
    }

    /// <param name="rank">From 1.</param>
    public void UpdatePvpRank(ulong roundId, uint rank)
    {
        _roundRankInfo[roundId] = rank;
        NotifyChangeState();
    }

    public void AddTournamentAward(uint goodsId, uint count)
    {
        _points[goodsId] = _points.GetValueOrDefault(goodsId) + count;
        NotifyChangeState();
    }

    /// <param name="min">The points whose reward the player has collected.</param>
    public void UpdateTournamentProgress(uint min)
    {
        if (!_pointAwardProgress.Contains(min))
            _pointAwardProgress.Add(min);
        NotifyChangeState();
    }

    /// <summary>Takes over what the server tells.</summary>
    internal void Learn(CSDTTournament record)
    {
        (IsEnroll, OutState, JoinGameCount, EnrollCount, LastGameId, GroupIdx) =
            (record.Enroll, record.Out, record.JoinCount, record.EnrollCount, record.LastGameId, record.GroupIdx);
        (CurRoundInfo, EnrollClass) = (pack.GetRoundPackInfoById(record.Round), pack.GetClassPackInfoById(record.EnrollClass));
        _pointAwardProgress.Clear();
        _pointAwardProgress.AddRange(record.PointAwardGet);
        _points.Clear();
        foreach (var (goods, count) in record.Points)
            _points[goods] = count;
        _roundRankInfo.Clear();
        foreach (var (round, rank) in record.RankInfo)
            _roundRankInfo[round] = rank;
        CurRoundInfo?.IsJoinBattle = record.Battle;
        IsDecided = record.Status == TOURNAMENTSTATUS.End;
        foreach (var division in record.Classes)
            pack.SetClassGroup(division);
        if (record.Status == TOURNAMENTSTATUS.Cancel)
            pack.Cancel();
    }

    static void NotifyChangeState() => TournamentMgr.Instance.OnTournamentStatusChange.Invoke();

    bool HasPlayedAll(TournamentClassPackInfo? division) => LastGameId != 0 && division != null
        && pack.GetRoundPackInfoById(division.GetLastRoundId())?.GetLastGameId() == LastGameId;

    bool HasMissedRound()
    {
        if (EnrollClass == null)
            return false;
        var (canMiss, hasMissed, rounds) = (false, false, EnrollClass.ClassData.TournamentRoundIds);
        for (var i = 0; i < rounds.Count; i++) // see TournamentPackInfo.IsCancel
        {
            if (pack.GetRoundPackInfoById(rounds[i]) is not { } round || !TournamentUtility.JudgeRoundIsEnd(round, out _))
                return false;
            canMiss |= round.RoundData.IsAllRise;
            hasMissed |= !round.IsJoinBattle;
        }
        return canMiss && hasMissed;
    }
}
