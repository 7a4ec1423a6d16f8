namespace Mirevo.BattleCore;

/// <summary>A piece as a computer player sees it: the hero, what it is worth alone, and the numbers of its synergies.</summary>
sealed record JudgedPiece(int Id, int Hero, int Value, int First, int Second, int Third);
