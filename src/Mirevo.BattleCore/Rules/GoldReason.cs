namespace Mirevo.BattleCore;

/// <summary>Why a player's gold changed; the numbers are those that clients know.</summary>
public enum GoldReason
{
    Interest = 0,
    Win = 1,
    WinStreak = 2,
    LossStreak = 3,
    SellPiece = 4,
    Round = 5,
    BuyPiece = 6,
    BuyExperience = 7,
    RefreshShop = 8,
    Heritage = 9,
    BrokenStreak = 10,
    Cheat = 11,
}
