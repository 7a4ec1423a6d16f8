namespace Mirevo.Client.Social;

/// <summary>How far the player is in a tournament.</summary>
public class TournamentStatusInfo(TournamentPackInfo pack)
{
    bool _outState;

    public bool IsEnroll { get; set; }

    /// <summary>How often the player has signed up.</summary>
    public uint JoinGameCount { get; set; }

    /// <summary>How many take part.</summary>
    public uint EnrollCount { get; set; }

    /// <summary>Rewards for points that the player has collected, by the points.</summary>
    public IReadOnlyCollection<uint> PointAwardProgress { get; private set; } = [];

    /// <summary>What the player has won in this entry, by the goods.</summary>
    public IReadOnlyDictionary<uint, uint> Points { get; private set; } = new Dictionary<uint, uint>();

    /// <summary>The player's place in each round that is over.</summary>
    public IReadOnlyDictionary<ulong, uint> RoundRankInfo { get; private set; } = new Dictionary<ulong, uint>();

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

    /// <summary>The next game of the current round, or its last one when all are played.</summary>
    public TournamentGamesPackInfo? CurGamesInfo
    {
        get
        {
            if (CurRoundInfo?.RoundData.TournamentGamesIds is not { Count: > 0 } games)
                return null;
            var next = games.IndexOf(LastGameId) + 1;
            return pack.GetGamesPackInfoById(next < games.Count ? games[next] : LastGameId);
        }
    }

    public bool IsFinishLastRound
    {
        get
        {
            if (CurGamesInfo == null || pack.GetClassPackInfoById(CurRoundInfo!.BelongClass) is not { } kind)
                return false;
            return pack.GetRoundPackInfoById(kind.GetLastRoundId())?.GetLastGameId() is { } last and not 0 && last == LastGameId;
        }
    }

    /// <summary>Takes over what the server tells.</summary>
    internal void Learn(CSDTTournament record)
    {
        (IsEnroll, OutState, JoinGameCount, EnrollCount, LastGameId) =
            (record.Enroll, record.Out, record.JoinCount, record.EnrollCount, record.LastGameId);
        (CurRoundInfo, EnrollClass) = (pack.GetRoundPackInfoById(record.Round), pack.GetClassPackInfoById(record.EnrollClass));
        (PointAwardProgress, Points, RoundRankInfo) = (record.PointAwardGet, record.Points.ToDictionary(), record.RankInfo.ToDictionary());
        CurRoundInfo?.IsJoinBattle = record.Battle;
        foreach (var division in record.Classes)
            if (pack.GetClassPackInfoById(division.ClassId) is { } known)
            {
                known.IsCancel = division.Cancel || record.Status == TOURNAMENTSTATUS.Cancel;
                known.SetBattleGroups(division.Groups);
            }
    }

    /// <summary>This game is played next.</summary>
    internal void GoTo(ulong game)
    {
        if (pack.GetGamesPackInfoById(game) is not { } next || pack.GetRoundPackInfoById(next.BelongRound) is not { } round)
            return;
        var place = round.RoundData.TournamentGamesIds.IndexOf(game);
        (CurRoundInfo, LastGameId) = (round, place > 0 ? round.RoundData.TournamentGamesIds[place - 1] : 0);
    }

    /// <param name="points">That the reward was for.</param>
    internal void Collect(uint points) => PointAwardProgress = [.. PointAwardProgress, points];

    bool HasMissedRound()
    {
        if (EnrollClass == null)
            return false;
        var (canMiss, hasMissed) = (false, false);
        foreach (var id in EnrollClass.ClassData.TournamentRoundIds)
        {
            if (pack.GetRoundPackInfoById(id) is not { } round || !TournamentUtility.JudgeRoundIsEnd(round, out _))
                return false;
            canMiss |= round.RoundData.IsAllRise;
            hasMissed |= !round.IsJoinBattle;
        }
        return canMiss && hasMissed;
    }
}
