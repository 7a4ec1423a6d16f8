using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>How far the computer gets with a position that somebody else has made.</summary>
sealed class HandedOver(MatchContent content, ModeRules mode, int seed)
{
    const int Round = 10;

    /// <returns>Whether it plays on as a normal rival would.</returns>
    public bool Print(int matches)
    {
        Console.WriteLine($"The computer takes over at round {Round}: place then, place at the end, and without it");
        var skilled = Try("from somebody who plays well", matches, isSkilled: true);
        var newcomer = Try("from a newcomer", matches, isSkilled: false);
        var isFine = skilled.Helped <= skilled.Alone + 0.3 && newcomer.Helped <= newcomer.Alone;
        if (!isFine)
            Console.WriteLine("Not fulfilled: nobody ends worse for having let the computer play");
        return isFine;
    }

    (double Alone, double Helped) Try(string name, int matches, bool isSkilled)
    {
        var results = Enumerable.Range(seed, matches).AsParallel()
            .Select(match => (Alone: Play(match, isSkilled, isHelped: false), Helped: Play(match, isSkilled, isHelped: true))).ToArray();
        var (alone, helped) = (results.Average(result => result.Alone.End), results.Average(result => result.Helped.End));
        Console.WriteLine($"  {name,-30} {results.Average(result => result.Helped.Then):0.00}  {helped:0.00}  {alone:0.00}");
        return (alone, helped);
    }

    (int Then, int End) Play(int seed, bool isSkilled, bool isHelped)
    {
        var match = new MatchRules(content, new MatchSetup
        {
            Rules = mode,
            Seed = seed,
            Seats = [new Seat { Uid = "person" }, .. Enumerable.Range(1, 7).Select(_ => new Seat())],
            KeepFightLogs = false,
        });
        var (computers, newcomer, skilled) = (new ComputerPlayers(match), new Newcomer(match, 0), new Bot(match, 0));
        var place = 0;
        while (match.Result is null)
        {
            if (match.State is { Round: Round, Phase: RoundPhase.BuildFormation })
            {
                place = match.State.Players[0].Rank + 1;
                match.Apply(0, new Command(CommandKind.SetTrusteeship, isHelped ? 1 : 0));
            }
            if (match.State.Phase == RoundPhase.BuildFormation && !match.IsPlayedByComputer(0) && !match.State.Players[0].IsDead)
                if (isSkilled)
                    foreach (var command in skilled.Think())
                        match.Apply(0, command);
                else
                    newcomer.Play();
            computers.PlayPhase();
            match.NextPhase();
            match.Happenings.Clear();
        }
        return (place, match.Result.Players[0].Rank + 1);
    }
}
