namespace Mirevo.Client.Social;

/// <summary>
/// Asks for places of the player that the server hasn't told yet, one after the other. What has been answered, or can't be, is asked for
/// again a minute later at the earliest.
/// </summary>
sealed class RoundRanks(TournamentMgr tournaments)
{
    const int MostTries = 4;
    const double Pause = 60;

    readonly Queue<DelayGetRankTask> _waiting = [];
    readonly HashSet<DelayGetRankTask> _done = [];
    DelayGetRankTask _current;
    bool _isAsking;
    int _tries;
    double _cleared;

    public void Add(DelayGetRankTask task)
    {
        if (!_waiting.Contains(task) && !_done.Contains(task) && !((_isAsking || _tries > 0) && task == _current))
            _waiting.Enqueue(task);
    }

    public void Clear()
    {
        _waiting.Clear();
        _done.Clear();
        _tries = 0;
    }

    /// <summary>Once a second.</summary>
    public void Update()
    {
        if (Time.Real - _cleared >= Pause)
        {
            _cleared = Time.Real;
            _done.Clear();
        }
        if (_isAsking || _tries == 0 && !_waiting.TryDequeue(out _current))
            return;
        _isAsking = true;
        Ask(_current);
    }

    void Ask(DelayGetRankTask task)
    {
        var rank = 0;
        Hall.Ask(new CSReqGetNumRank { Type = RANKTYPE.Tournament, TournamentId = task.TournamentId, ClassId = task.ClassId,
            RoundId = task.RoundId, GroupIndex = task.GroupIdx, SelfRank = true }, (CSRspGetNumRank answer) => rank = answer.Rank,
            ended: _ =>
            {
                _isAsking = false;
                if (rank == 0 && ++_tries < MostTries)
                    return; // once more in a second
                _tries = 0;
                _done.Add(task);
                if (rank > 0)
                    tournaments.GetTournamentPackInfoById(task.TournamentId)?.StatusInfo.UpdatePvpRank(task.RoundId, (uint)rank);
            }, quiet: true);
    }
}

/// <summary>A round in which the player's place isn't known.</summary>
readonly record struct DelayGetRankTask(ulong TournamentId, ulong ClassId, ulong RoundId, uint GroupIdx);
