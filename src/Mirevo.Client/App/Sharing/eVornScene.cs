namespace Mirevo.Client.App;

/// <summary>Tells the first messenger which feature sent a card.</summary>
public enum eVornScene
{
    Promoter = 160,
    LuckyStar = 161,
    Invitation = 163,
    LuckyBag_FirstLuckyDraw = 200,
    LuckyBag_FirstLvUp = 201,
    LuckyBag_FirstPay = 202,
    LuckyBag_BPLvUp = 203,
    LuckyBag_RankWin = 204,
    LuckyBag_NormalWin = 205,
    LuckyBag_DreamWin = 206,
    LuckyBag_RankTop3 = 207,
    LuckyBag_NormalTop3 = 208,
    LuckyBag_DreamTop3 = 209,
}
