namespace Mirevo.Desktop;

/// <param name="X">Column of the board from the left.</param>
/// <param name="Z">Row, starting at the player's side.</param>
/// <param name="Health">0 to 1, like the mana.</param>
sealed record BattleShowPiece(string Figure, int X, int Z, int Stars, string Clip, float Health, float Mana);
