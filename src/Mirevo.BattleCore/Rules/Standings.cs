namespace Mirevo.BattleCore;

/// <summary>Hit points, places and who is out.</summary>
sealed class Standings(MatchRules match)
{
    // Signed, so that of those who fall together the one who lost less ranks better.
    readonly int[] _hp = new int[match.Setup.Seats.Count];
    readonly int[] _hpBefore = new int[match.Setup.Seats.Count];

    public int TeamsLeft => TeamsInOrder().Count();

    MatchState State => match.State;

    public void Start()
    {
        foreach (var player in State.Players)
        {
            player.MaxHp = match.Mode.MaxHp;
            SetHp(player, player.MaxHp);
        }
        Rank();
    }

    /// <summary>Remembers the hit points that count when players fall together.</summary>
    public void StartRound() => _hp.CopyTo(_hpBefore, 0);

    /// <summary>Takes hit points; a team has one common pool of them.</summary>
    /// <param name="leastLeft">Hit points that this loss cannot take.</param>
    public void Wound(PlayerState player, int damage, int leastLeft = int.MinValue)
    {
        var before = _hp[player.Index];
        if (damage == 0 || before <= leastLeft)
            return;
        SetTeamHp(player, Math.Max(leastLeft, before - damage));
    }

    public void SetTeamHp(PlayerState player, int value)
    {
        foreach (var member in State.Players)
            if (member.Team == player.Team)
                SetHp(member, value);
        Rank();
    }

    /// <summary>Late in a match everybody loses more and more each round.</summary>
    public void Exhaust()
    {
        var rounds = State.Round - match.Mode.PoisonRound + 1;
        if (match.Mode.PoisonRound == 0 || rounds <= 0)
            return;
        foreach (var player in State.Players)
            if (!player.IsDead)
                SetHp(player, _hp[player.Index] - player.MaxHp * match.Mode.PoisonPercent * rounds / 100);
        Rank();
    }

    /// <summary>Puts out whoever has no hit points left. If that is everybody, the best of them stays and wins.</summary>
    public void Eliminate()
    {
        var fallen = TeamsInOrder().Where(team => _hp[team[0].Index] <= 0).ToArray();
        var living = TeamsLeft;
        if (fallen.Length == living)
            fallen = fallen[1..];
        foreach (var team in fallen)
            match.Teams.EndVote(team[0]);
        for (var i = fallen.Length - 1; i >= 0; i--)
            PutOut(fallen[i], --living);
        Rank();
    }

    /// <summary>The player's team falls at once and takes the last free place.</summary>
    public void GiveUp(PlayerState player)
    {
        var team = State.Players.Where(member => member.Team == player.Team).ToArray();
        foreach (var member in team)
        {
            // A team's vote stays as passed: clients open a new one for whoever has voted alone.
            (member.Surrendered, member.TeamSurrendering, member.SurrenderSteps) = (true, team.Length > 1, 0);
        }
        PutOut(team, TeamsLeft - 1);
        Rank();
    }

    void SetHp(PlayerState player, int value)
    {
        _hp[player.Index] = value;
        player.Hp = Math.Max(0, value);
    }

    void PutOut(PlayerState[] team, int rank)
    {
        foreach (var player in team)
        {
            player.Rank = rank;
            player.IsDead = true;
            match.Clear(player);
            match.Tell(HappeningKind.PlayerDied, player);
        }
    }

    void Rank()
    {
        var rank = 0;
        foreach (var team in TeamsInOrder())
        {
            foreach (var player in team)
                player.Rank = rank;
            rank++;
        }
        match.Gamble.Forecast();
    }

    IEnumerable<PlayerState[]> TeamsInOrder() =>
        State.Players.Where(player => !player.IsDead).GroupBy(player => player.Team).Select(team => team.ToArray())
            .OrderByDescending(team => _hp[team[0].Index]).ThenByDescending(team => _hpBefore[team[0].Index]).ThenBy(team => team[0].Index);
}
