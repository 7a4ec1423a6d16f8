namespace Mirevo.LocalServer.Battles;

sealed partial class BattleRoom
{
    readonly MatchJournal? journal;
    /// <summary>People who won't come back. Belongs to the server's thread.</summary>
    readonly HashSet<string> left = [];
    long lastEntry;
    /// <summary>The match has come back and stands still until one of its players has, too.</summary>
    bool isHeld;

    /// <summary>The player takes part, and may come back after a lost connection or the server's end.</summary>
    public bool IsAwaited(string person) => People.Contains(person) && !left.Contains(person);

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

    /// <summary>Plays the match up to where the server's end has cut it off. Nobody is told again what was told then.</summary>
    void Restore(IReadOnlyList<MatchEntry> past)
    {
        HasBegun = isHeld = true;
        var gone = past.Where(entry => entry.What == MatchEntry.Types.Kind.Left).Select(entry => entry.Seat).ToHashSet();
        left.UnionWith(Players.Where(player => gone.Contains((int)player.Index)).Select(player => player.Id));
        thread.Post(() =>
        {
            foreach (var entry in past.Where(entry => (uint)entry.Seat < links.Length))
            {
                match.PlayTo(entry.Step);
                Take(entry);
            }
            for (var seat = 0; seat < done.Length; seat++)
                done[seat] |= match.IsOver || match.State.Players[seat].IsDead || gone.Contains(seat);
            for (var seat = 0; seat < links.Length; seat++)
                if (seat >= Players.Count || !Players[seat].IsRobot)
                    Happen(MatchEntry.Types.Kind.Gone, seat);
        });
    }
}
