namespace Mirevo.BattleCore;

/// <summary>The facts at the head of a fight log.</summary>
/// <param name="Home">Index of the player at home.</param>
/// <param name="Visitor">Index of the visiting player; −1 for creeps.</param>
/// <param name="Steps">Logic steps from the first to the last.</param>
public readonly record struct FightHeader(int Round, int Home, int Visitor, int Steps, int HomeSurvivors, int VisitorSurvivors);
