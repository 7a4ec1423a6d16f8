namespace Mirevo.BattleCore;

/// <summary>A piece as a computer player sees it: the number of the hero, its worth alone, and the numbers of its synergies.</summary>
sealed record JudgedPiece(int Id, int Hero, int Value, int First, int Second, int Third);
