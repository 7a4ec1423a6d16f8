namespace Mirevo.BattleCore;

/// <summary>The computer players of a match.</summary>
/// <param name="Grades">The weakest first.</param>
/// <param name="Attention">Offers of the shop that modest ones notice, per thousand.</param>
public readonly record struct Rivals(BotGrade[] Grades, int Attention);
