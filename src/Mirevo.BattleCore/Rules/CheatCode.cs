namespace Mirevo.BattleCore;

/// <summary>Test and lesson commands; the numbers are those that clients send.</summary>
public enum CheatCode
{
    EndBattle = 1,
    AddGold = 2,
    NextPhase = 3,
    SetLevel = 4,
    SetHealth = 5,
    AddPieceToBoard = 6,
    AddPieceToBench = 7,
    AddItem = 8,

    /// <summary>The value is the round to jump to, minus 1.</summary>
    SetRound = 9,
    RemovePiece = 10,
    RemoveAllPieces = 11,
    SetShopSlot = 12,
    SetEverybodysHealth = 13,
    Pause = 15,
    Resume = 16,
}
