using System.Diagnostics;

namespace Mirevo.LocalServer.Battles;

sealed partial class BattleRoom
{
    const int StepsBetweenLooks = 30 * StepsPerSecond;
    /// <summary>A whole match takes a fraction of a second.</summary>
    static readonly TimeSpan longestReplay = TimeSpan.FromSeconds(10);

    readonly MatchJournal? journal;
    /// <summary>People who won't come back. Belongs to the server's thread.</summary>
    readonly HashSet<string> left = [];
    /// <summary>People who were out when they lost their connection, mostly because they went to the lobby.</summary>
    readonly HashSet<string> away = [];
    long lastEntry;
    /// <summary>The match has come back and stands still until one of its players has, too.</summary>
    bool isHeld;

    /// <summary>The player takes part, and may come back after a lost connection or the server's end.</summary>
    public bool IsAwaited(string person) => People.Contains(person) && !left.Contains(person);

    /// <summary>The player has seen the end, so nothing leads back to it. Who still looked on asks for the seat again.</summary>
    public bool IsAway(string person) => away.Contains(person);

    public void NoteGone(string person)
    {
        if (IsDone(person))
            away.Add(person);
    }

    /// <summary>They have left on purpose, so nothing leads them back.</summary>
    public void Forget(string person) => left.Add(person);

    /// <summary>All that comes into the match from outside goes this way, so that it can happen again.</summary>
    /// <returns>False for a damaged message.</returns>
    bool Happen(MatchEntry.Types.Kind what, int seat = 0, ByteString? data = null)
    {
        lastEntry = match.Steps;
        var entry = new MatchEntry { Step = lastEntry, What = what, Seat = seat, Data = data ?? ByteString.Empty };
        journal?.Add(entry);
        return Take(entry);
    }

    bool Take(MatchEntry entry)
    {
        switch (entry.What)
        {
            case MatchEntry.Types.Kind.Message:
                return match.Receive(entry.Seat, entry.Data.Span);
            case MatchEntry.Types.Kind.Came:
                match.SetOnline(entry.Seat, true);
                break;
            case MatchEntry.Types.Kind.Gone or MatchEntry.Types.Kind.Left:
                match.SetOnline(entry.Seat, false);
                break;
            case MatchEntry.Types.Kind.Skipped:
                match.SkipPhase();
                break;
        }
        return true;
    }

    /// <summary>
    /// Plays the match up to where the server's end has cut it off, and waits there for its players. Whoever is out by then is told so
    /// again: the server may have ended before it stored their rewards.
    /// </summary>
    /// <returns>False if it can't be played.</returns>
    public bool TryRestore() => thread.Ask(() =>
    {
        try
        {
            Replay(journal!.Past);
            return true;
        }
        catch (Exception fault) // it comes from a file, so it can be anything
        {
            log($"Match {Id} can't go on: {fault}");
            return false;
        }
    });

    void Replay(IReadOnlyList<MatchEntry> past)
    {
        var begun = Stopwatch.GetTimestamp();
        foreach (var entry in past.Where(entry => (uint)entry.Seat < links.Length))
        {
            for (var step = match.Steps; step < entry.Step; step += StepsBetweenLooks)
            {
                match.PlayTo(Math.Min(entry.Step, step + StepsBetweenLooks));
                if (Stopwatch.GetElapsedTime(begun) > longestReplay)
                    throw new TimeoutException($"It isn't played after {longestReplay.TotalSeconds} s.");
            }
            Take(entry);
            if (entry.What == MatchEntry.Types.Kind.Left && entry.Seat < done.Length)
            {
                left.Add(Players[entry.Seat].Id);
                TellDone(entry.Seat);
            }
            else if (entry.What == MatchEntry.Types.Kind.Gone && entry.Seat < done.Length)
                NoteGone(Players[entry.Seat].Id);
            TellDead();
        }
        match.StandStill();
        lastEntry = match.Steps;
        Created = clock.GetUtcNow() - TimeSpan.FromSeconds((double)match.Steps / StepsPerSecond);
        for (var seat = 0; seat < links.Length; seat++)
            if (seat >= Players.Count || !Players[seat].IsRobot)
                Happen(MatchEntry.Types.Kind.Gone, seat);
        if (done.All(isDone => isDone))
            PlayToTheEnd();
    }
}
