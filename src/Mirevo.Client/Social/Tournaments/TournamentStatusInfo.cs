namespace Mirevo.Client.Social;

/// <summary>How far the player is in a tournament.</summary>
public class TournamentStatusInfo(TournamentPackInfo pack)
{
    bool _outState;

    public bool IsEnroll { get; set; }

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
