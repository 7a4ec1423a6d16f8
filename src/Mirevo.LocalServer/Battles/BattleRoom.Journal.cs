using System.Diagnostics;

namespace Mirevo.LocalServer.Battles;

sealed partial class BattleRoom
{
    const int StepsBetweenLooks = 30 * StepsPerSecond;
    /// <summary>A whole match takes a fraction of a second.</summary>
    static readonly TimeSpan _longestReplay = TimeSpan.FromSeconds(10);

    readonly MatchJournal? _journal;
    /// <summary>People who won't come back. Belongs to the server's thread.</summary>
    readonly HashSet<string> _left = [];
    /// <summary>People who were out when they lost their connection, mostly because they went to the lobby.</summary>
    readonly HashSet<string> _away = [];
    long _lastEntry;
    /// <summary>The match has come back and stands still until one of its players has, too.</summary>
    bool _isHeld;

    /// <summary>The player takes part, and may come back after a lost connection or the server's end.</summary>
    public bool IsAwaited(string person) => People.Contains(person) && !_left.Contains(person);

    /// <summary>The player has seen the end, so nothing leads back to it. Who still looked on asks for the seat again.</summary>
    public bool IsAway(string person) => _away.Contains(person);

    public void NoteGone(string person)
    {
        if (IsDone(person))
            _away.Add(person);
    }

    /// <summary>They have left on purpose, so nothing leads them back.</summary>
    public void Forget(string person) => _left.Add(person);

    /// <summary>All that comes into the match from outside goes this way, so that it can happen again.</summary>
    /// <returns>False for a damaged message.</returns>
    bool Happen(MatchEntry.Types.Kind what, int seat = 0, ByteString? data = null)
    {
        _lastEntry = _match.Steps;
        var entry = new MatchEntry { Step = _lastEntry, What = what, Seat = seat, Data = data ?? ByteString.Empty };
        _journal?.Add(entry);
        return Take(entry);
    }

    bool Take(MatchEntry entry)
    {
        switch (entry.What)
        {
            case MatchEntry.Types.Kind.Message:
                return _match.Receive(entry.Seat, entry.Data.Span);
            case MatchEntry.Types.Kind.Came:
                _match.SetOnline(entry.Seat, true);
                break;
            case MatchEntry.Types.Kind.Gone:
                _match.SetOnline(entry.Seat, false);
                break;
            case MatchEntry.Types.Kind.Left:
                _match.Leave(entry.Seat);
                break;
            case MatchEntry.Types.Kind.Skipped:
                _match.SkipPhase();
                break;
            case MatchEntry.Types.Kind.Stopped:
                for (var seat = 0; seat < _links.Length; seat++)
                    if (seat >= Players.Count || !Players[seat].IsRobot)
                        _match.SetOnline(seat, false);
                break;
        }
        return true;
    }

    /// <summary>
    /// Plays the match up to where the server's end has cut it off, and waits there for its players. Whoever is out by then is told so
    /// again: the server may have ended before it stored their rewards.
    /// </summary>
    /// <returns>False if it can't be played.</returns>
    public bool TryRestore() => _thread.Ask(() =>
    {
        try
        {
            Replay(_journal!.Past);
            return true;
        }
        catch (Exception fault) // it comes from a file, so it can be anything
        {
            _log($"Match {Id} can't go on: {fault}");
            return false;
        }
    });

    void Replay(IReadOnlyList<MatchEntry> past)
    {
        var begun = Stopwatch.GetTimestamp();
        foreach (var entry in past.Where(entry => (uint)entry.Seat < _links.Length))
        {
            for (var step = _match.Steps; step < entry.Step; step += StepsBetweenLooks)
            {
                _match.PlayTo(Math.Min(entry.Step, step + StepsBetweenLooks));
                if (Stopwatch.GetElapsedTime(begun) > _longestReplay)
                    throw new TimeoutException($"It isn't played after {_longestReplay.TotalSeconds} s.");
            }
            _lastEntry = _match.Steps; // what is told now is in the journal already
            Take(entry);
            if (entry.What == MatchEntry.Types.Kind.Left && entry.Seat < _done.Length)
            {
                _left.Add(Players[entry.Seat].Id);
                TellDone(entry.Seat);
            }
            else if (entry.What == MatchEntry.Types.Kind.Gone && entry.Seat < _done.Length)
                NoteGone(Players[entry.Seat].Id);
            else if (entry.What == MatchEntry.Types.Kind.Came && entry.Seat < _done.Length)
                _away.Remove(Players[entry.Seat].Id);
            TellDead();
        }
        _match.StandStill();
        Created = _clock.GetUtcNow() - TimeSpan.FromSeconds((double)_match.Steps / StepsPerSecond);
        Happen(MatchEntry.Types.Kind.Stopped);
        if (_done.All(isDone => isDone))
            PlayToTheEnd();
    }
}
