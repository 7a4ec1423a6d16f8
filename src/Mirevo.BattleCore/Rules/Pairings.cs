namespace Mirevo.BattleCore;

/// <summary>Who fights whom. Teams meet as a whole, member against member; without team play everybody is a team.</summary>
sealed class Pairings(MatchRules match)
{
    // From this number of teams on nobody meets the same opponent twice running.
    const int EnoughForChange = 4;

    readonly Dictionary<(int, int), int> _lastMet = [];
    int _lastRound;

    MatchState State => match.State;

    /// <summary>Sets each living player's opponent for the round.</summary>
    public void Draw()
    {
        var random = new RandomStream(State.Seed, RandomUse.Pairing, State.Round);
        var teams = State.Players.Where(player => !player.IsDead).Select(player => player.Team).Distinct().ToArray();
        random.Shuffle(teams.AsSpan());

        var pairs = new List<Pairing>();
        if (!Pair([.. teams], pairs, teams.Length >= EnoughForChange))
            Pair([.. teams], pairs, avoidRepeats: false);
        foreach (var pair in pairs)
            Meet(pair);
        _lastRound = State.Round;
    }

    /// <summary>
    /// Gives players whose opponent has left since the draw a copy of somebody else to fight. Nobody comes to those who have left.
    /// </summary>
    public void Repair()
    {
        foreach (var player in State.Players)
        {
            if (player.IsDead)
                (player.Enemy, player.IsMirrorEnemy, player.IsHome) = (-1, false, false);
            if (player.Enemy < 0 || !State.Players[player.Enemy].IsDead)
                continue;
            var others = State.Players.Where(other => !other.IsDead && other.Team != player.Team);
            var other = others.MinBy(other => LastMet(player.Team, other.Team));
            if (other is null)
                continue;
            player.Enemy = other.Index;
            player.IsMirrorEnemy = true;
            player.IsHome = true;
        }
    }

    // Takes the first team and tries the others from the one it has not met for longest; goes back when the rest cannot be paired.
    bool Pair(List<int> teams, List<Pairing> pairs, bool avoidRepeats)
    {
        if (teams.Count == 0)
            return true;
        var team = teams[0];
        if (teams.Count == 1)
        {
            // The last one fights a copy of a team that has an opponent already.
            var copied = pairs.SelectMany(pair => new[] { pair.Team, pair.Other }).OrderBy(other => LastMet(team, other)).ToArray();
            if (copied.Length == 0 || avoidRepeats && WasLast(team, copied[0]))
                return false;
            pairs.Add(new Pairing(team, copied[0], IsMirror: true));
            return true;
        }
        foreach (var other in teams.Skip(1).OrderBy(other => LastMet(team, other)))
        {
            if (avoidRepeats && WasLast(team, other))
                continue;
            pairs.Add(new Pairing(team, other, IsMirror: false));
            if (Pair([.. teams.Where(rest => rest != team && rest != other)], pairs, avoidRepeats))
                return true;
            pairs.RemoveAt(pairs.Count - 1);
        }
        return false;
    }

    void Meet(Pairing pair)
    {
        var (team, other, isMirror) = pair;
        _lastMet[Key(team, other)] = State.Round;
        var members = Members(team);
        var opponents = Members(other);
        var isHome = isMirror || members[0].HomeFights <= opponents[0].HomeFights;
        var both = Math.Min(members.Length, opponents.Length);
        for (var i = 0; i < members.Length; i++)
        {
            var isAlone = isMirror || i >= both;
            Face(members[i], opponents[i % opponents.Length], isHome || isAlone, isAlone);
        }
        // Who is left over in the larger team fights a copy, as a team without opponents does.
        for (var i = 0; i < opponents.Length && !isMirror; i++)
            Face(opponents[i], members[i % members.Length], !isHome || i >= both, i >= both);
    }

    static void Face(PlayerState player, PlayerState enemy, bool isHome, bool isMirror)
    {
        player.Enemy = enemy.Index;
        player.IsMirrorEnemy = isMirror;
        player.IsHome = isHome;
        if (isHome)
            player.HomeFights++;
    }

    PlayerState[] Members(int team) => [.. State.Players.Where(player => player.Team == team && !player.IsDead)];

    int LastMet(int team, int other) => _lastMet.GetValueOrDefault(Key(team, other));

    bool WasLast(int team, int other) => _lastRound > 0 && LastMet(team, other) == _lastRound;

    static (int, int) Key(int team, int other) => (Math.Min(team, other), Math.Max(team, other));

    readonly record struct Pairing(int Team, int Other, bool IsMirror);
}
