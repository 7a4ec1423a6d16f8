namespace Mirevo.Client.Economy;

/// <summary>Departments of the mall. Their numbers are also those of its tabs.</summary>
public enum eFuncBoxType
{
    Recommemd = 1,
    ChessPlayer = 2,
    Chessboard = 3,
    Effect = 4,
    Chat = 5,
    Avatar = 6,
    Prop = 7,
    ChessPieces = 8,
    Fragment = 9,
    Charge = 1000,
}
