using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>
/// Somebody who knows the game as well as the computer. An expert also tries line-ups before the fight, as strong rivals do.
/// </summary>
sealed class Skilled(MatchRules match, BotGrade grade) : IPerson
{
    readonly Bot _mind = new(match, 0, grade);

    public void Play() => Do(_mind.Think());

    public void LookAgain() => Do(_mind.Arrange());

    void Do(IEnumerable<Command> commands)
    {
        foreach (var command in commands)
            match.Apply(0, command);
    }
}
