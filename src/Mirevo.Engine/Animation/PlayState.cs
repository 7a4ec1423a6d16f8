namespace Mirevo.Engine;

/// <summary>What an animator plays at this moment.</summary>
/// <param name="Time">In lengths of the clip; goes on past 1.</param>
/// <param name="Length">Of the clip, in seconds at the present speed.</param>
public readonly record struct PlayState(NameHash Name, float Time, float Length, bool Loops);
