namespace Mirevo.Desktop;

/// <param name="X">Column of the board from the left.</param>
/// <param name="Z">Row from the player's side.</param>
/// <param name="Health">0 to 1, as is the mana.</param>
sealed record BattleShowPiece(string Figure, int X, int Z, int Stars, string Clip, float Health, float Mana);
