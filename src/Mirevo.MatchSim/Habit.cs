namespace Mirevo.MatchSim;

/// <summary>What a thoughtful person does beside what the computer does anyway.</summary>
[Flags]
enum Habit
{
    None = 0,

    /// <summary>Takes items back from pieces that don't fight.</summary>
    TakesBack = 1,

    /// <summary>Hands all items out anew in each round.</summary>
    HandsOut = 2,

    /// <summary>Gives them to the strongest pieces, as many as each can wear.</summary>
    Stacks = 4,

    /// <summary>Sells pieces of the bench that will never fight.</summary>
    SellsBench = 8,
}
