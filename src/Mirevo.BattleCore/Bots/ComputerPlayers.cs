namespace Mirevo.BattleCore;

/// <summary>Plays the seats of a match that have no person, for the time being or for good.</summary>
public sealed class ComputerPlayers
{
    static readonly int _shortestShow = MatchClock.StepsOf(1000);
    static readonly int _longestShow = MatchClock.StepsOf(4000);

    // Somebody looks on who let the computer play, and wants to follow it.
    const int Patience = 3;

    readonly MatchRules _match;
    readonly Turn[] _turns;
    RandomStream _random;
    int _round;

    public ComputerPlayers(MatchRules match)
    {
        _match = match;
        _random = new RandomStream(match.State.Seed, RandomUse.Bot, player: match.State.Players.Length);
        _turns = [.. match.Setup.Seats.Select((seat, index) => new Turn(new Bot(match, index, GradeOf(seat))))];
    }

    /// <summary>Names of the plans that the seats follow.</summary>
    public IReadOnlyList<string> Plans => [.. _turns.Select(turn => turn.Bot.Plan)];

    /// <summary>Call once per logic step, after the match's own. Each bot begins at its own moment and takes its time.</summary>
    public void Step()
    {
        var state = _match.State;
        if (state.Phase != RoundPhase.BuildFormation || state.Suspended)
            return;
        if (_round != state.Round)
            Plan(state);
        for (var seat = 0; seat < _turns.Length; seat++)
        {
            var turn = _turns[seat];
            if (state.Players[seat].IsDead || !_match.IsPlayedByComputer(seat))
                continue;
            if (state.PhaseSteps < turn.Next)
                continue;
            if (turn.Commands is null)
            {
                turn.Commands = turn.Bot.Think().GetEnumerator();
                turn.Pace = _shortestShow / 10 + _random.Next((_longestShow - _shortestShow) / 10);
                if (!_match.Setup.Seats[seat].IsBot)
                    turn.Pace *= Patience;
            }
            turn.Next = state.PhaseSteps + turn.Pace;
            if (turn.Commands.MoveNext())
                _match.Apply(seat, turn.Commands.Current, byComputer: true);
            else
                turn.Next = int.MaxValue;
        }
        if (state.PhaseLength > 0 && state.PhaseSteps == state.PhaseLength - _shortestShow)
            PlayPhase();
    }

    /// <summary>
    /// Plays what is left of all turns at once. Call before a phase ends early; matches that nobody watches need only this.
    /// </summary>
    public void PlayPhase()
    {
        var state = _match.State;
        // In a pause every command is refused, and a bot would ask for ever.
        if (state.Phase != RoundPhase.BuildFormation || state.Suspended)
            return;
        if (_round != state.Round)
            Plan(state);
        var lookAgain = new List<int>();
        for (var seat = 0; seat < _turns.Length; seat++)
        {
            var turn = _turns[seat];
            if (state.Players[seat].IsDead || !_match.IsPlayedByComputer(seat))
                continue;
            if (turn.Commands is not null || turn.Bot.Rehearses)
                lookAgain.Add(seat);
            turn.Commands ??= turn.Bot.Think().GetEnumerator();
            while (turn.Commands.MoveNext())
                _match.Apply(seat, turn.Commands.Current, byComputer: true);
        }
        if (state.Round % 2 != 0)
            lookAgain.Reverse(); // whoever looks last knows more
        // The rules may have moved something since a turn began, and the opponents have.
        foreach (var seat in lookAgain)
            foreach (var command in _turns[seat].Bot.Arrange())
                _match.Apply(seat, command, byComputer: true);
    }

    /// <summary>Plays on without waiting until something holds, which is asked at the beginning of each phase.</summary>
    public void PlayUntil(Func<bool> isThere)
    {
        while (!isThere())
        {
            PlayPhase();
            _match.NextPhase();
        }
    }

    BotGrade GradeOf(Seat seat) => _match.Mode.IsForBeginners && seat.IsBot ? BotGrade.Gentle : seat.Grade;

    void Plan(MatchState state)
    {
        _round = state.Round;
        var half = Math.Max(1, (state.PhaseLength > 0 ? state.PhaseLength : _match.Mode.BuildTime) / 2);
        foreach (var turn in _turns)
        {
            turn.Commands = null;
            turn.Next = _random.Next(half);
        }
    }

    sealed class Turn(Bot bot)
    {
        public Bot Bot { get; } = bot;

        public IEnumerator<Command>? Commands { get; set; }

        /// <summary>Step of the phase in which the next command is due.</summary>
        public int Next { get; set; }

        public int Pace { get; set; }
    }
}
