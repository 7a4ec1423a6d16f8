namespace Mirevo.BattleCore;

/// <summary>A wish of a player, as it comes from a client or from a computer player. Nothing in it is checked yet.</summary>
public readonly record struct Command(CommandKind Kind, int A = 0, int B = 0, int C = 0, int D = 0)
{
    /// <summary>Item handles of <see cref="CommandKind.CraftItem"/>; piece ids of <see cref="CommandKind.SendRecommendList"/>.</summary>
    public int[]? List { get; init; }

    public static Command Buy(int shopPiece) => new(CommandKind.BuyPiece, shopPiece);

    public static Command MoveToBoard(int piece, int x, int y) => new(CommandKind.MovePieceToBoard, piece, x, y);

    public static Command MoveToBench(int piece, int slot) => new(CommandKind.MovePieceToBench, piece, slot);

    public static Command Sell(int piece) => new(CommandKind.SellPiece, piece);

    public static Command Equip(int piece, int item) => new(CommandKind.UseEquipment, piece, item);

    public static Command Craft(int targetId, params int[] items) => new(CommandKind.CraftItem, targetId) { List = items };

    public static Command Pick(int round, int index) => new(CommandKind.PickOffer, round, index);

    public static Command Cheat(CheatCode code, int player, int value = 0, int value2 = 0) =>
        new(CommandKind.Cheat, player, (int)code, value, value2);
}
