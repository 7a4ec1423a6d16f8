namespace Mirevo.Client.Economy;

/// <summary>Windows of the battle pass. The ways of players between them are counted.</summary>
public enum PassportEventViewType
{
    Null = 0,
    UIHallBattlePassport = 5,
    UIBuyPassport = 13,
    UIPopupUpgradePassport = 14,
    BuyPassportSucceed = 15,
    UIBPBuyLVPanel = 16,
    UIPopupPassportEnd = 17,
    UIPopupBattleportNotUnlockAward = 18,
    HallMain = 19,
    PassportAD = 20,
    UIHallBPAwardView = 21,
    UIHallBPSeasonTaskView = 22,
    UIHallBPShopView = 23,
    UIHallBPWeekTaskView = 24,
}
