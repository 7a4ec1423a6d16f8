namespace Mirevo.BattleCore;

/// <summary>What a player can ask for, with the meaning of the arguments A, B, C, D. The numbers are part of the wire form.</summary>
public enum CommandKind : byte
{
    None = 0,

    /// <summary>No arguments.</summary>
    HeartBeat = 1,

    /// <summary>No arguments.</summary>
    BuyExperience = 2,

    /// <summary>Shop piece: into the first free bench slot.</summary>
    BuyPiece = 3,

    /// <summary>Shop piece, bench slot.</summary>
    BuyPieceIntoBench = 4,

    /// <summary>Shop piece, column, row.</summary>
    BuyPieceOntoBoard = 5,

    /// <summary>Piece, column, row.</summary>
    MovePieceToBoard = 6,

    /// <summary>Piece, bench slot.</summary>
    MovePieceToBench = 7,

    /// <summary>Piece.</summary>
    SellPiece = 8,

    /// <summary>For gold, or free where the mode grants it.</summary>
    RefreshShop = 9,

    /// <summary>For tokens of the gamble rules.</summary>
    RefreshShopWithMoney = 10,

    /// <summary>1 on, 0 off.</summary>
    SetAutoUpgrade = 11,

    /// <summary>1 locked, 0 open.</summary>
    LockShop = 12,

    /// <summary>Item on the ground.</summary>
    PickItem = 13,

    /// <summary>Id of the result; <see cref="Command.List"/> holds the items to use.</summary>
    CraftItem = 14,

    /// <summary>Piece, item of the warehouse.</summary>
    UseEquipment = 15,

    /// <summary>Piece, share slot.</summary>
    SharePiece = 16,

    /// <summary>Shared piece, share slot.</summary>
    UnsharePiece = 17,

    /// <summary>Piece of the teammate, own share slot.</summary>
    TakeSharedPiece = 18,

    /// <summary>Piece of which enough copies are there.</summary>
    UpgradePiece = 19,

    /// <summary>Item.</summary>
    GiveItemToTeammate = 20,

    /// <summary>Round of the offer, index of the item.</summary>
    PickOffer = 21,

    /// <summary>1 give up, 0 refuse the teammate's proposal.</summary>
    Surrender = 22,

    /// <summary>1 on, 0 off.</summary>
    SetAutoFormation = 23,

    /// <summary>1 on, 0 off.</summary>
    SetTrusteeship = 24,

    /// <summary>Shop slot, piece id. Kept for its number; always refused, as the shop is the rules' own.</summary>
    ModifyShop = 25,

    /// <summary>Piece id.</summary>
    RequestTeammatePiece = 26,

    /// <summary>Either handle of the shared pair.</summary>
    CancelShare = 27,

    /// <summary>Player, <see cref="CheatCode"/>, first and second value.</summary>
    Cheat = 28,

    /// <summary>Position of the lesson's last finished step.</summary>
    SetGuideStep = 29,

    /// <summary>No arguments.</summary>
    Suspend = 30,

    /// <summary>No arguments.</summary>
    Continue = 31,

    /// <summary><see cref="Command.List"/> holds piece ids. Nothing depends on it.</summary>
    SendRecommendList = 32,

    /// <summary>Player who is done with the line-up.</summary>
    EndBuildFormation = 33,

    /// <summary>Item.</summary>
    ConsumeItem = 34,

    /// <summary>Worn item: back into the warehouse.</summary>
    TakeOffItem = 35,

    /// <summary>Worn item, other piece.</summary>
    TransferItem = 36,
}
