namespace Mirevo.Client.Economy;

/// <summary>The battle pass.</summary>
[AutoCreateSingleton]
public class BattlePassportMgr : Singleton<BattlePassportMgr>, IPlayerData
{
    /// <summary>Number of the current pass.</summary>
    [Pending]
    public uint Period => 0;

    [Pending]
    public uint CurLv => 0;

    /// <param name="isSelf">Uses the local player's stars instead of <paramref name="curStar"/>.</param>
    [Pending]
    public uint GetPassportStarByLv(uint lv, uint curStar, bool isSelf) => curStar;

    [Pending]
    public PassportData? GetBattlePassportDataByTypeID(uint typeId) => null;

    /// <summary>A match has given stars.</summary>
    [Pending]
    public void UpdateAfterMatch(uint level, uint stars, uint weekStars) { }

    /// <summary>Whether there is a current pass.</summary>
    [Pending]
    public bool IsValid => false;

    [Pending]
    public bool IsBoughtHighPassport => false;

    /// <param name="typeId">A part of the pass.</param>
    [Pending]
    public bool GetIsBuyByTypeId(uint typeId) => false;

    /// <summary>A part of the pass was bought for real money.</summary>
    [Pending]
    public void NotifiBuyChargeSucceed(uint typeId) { }

    /// <summary>The player's coupon that makes a pass cheaper.</summary>
    [Pending]
    public GoodsDataDeduction? GetGoodsDataDeduction(PassportData pass) => null;

    /// <returns>Null if there is no such item.</returns>
    public GoodsData? CreateGoodsByAward(uint id, int count) => GoodsData.Create(id, count);

    /// <summary>Counts stars and passes among the awards. Others are ignored.</summary>
    [Pending]
    public void AddStarCnt(Award award) { }

    /// <summary>Stars earned towards the next level, and stars needed.</summary>
    [Pending]
    public (int Stars, int Needed) CurLvProgress => (0, 0);

    /// <summary>Awards of new levels that haven't been shown yet.</summary>
    public readonly List<Award> passportLevelAwards = [];

    /// <summary>Whether to show the introduction of the pass again. Every call counts as one time.</summary>
    [Pending]
    public bool IsFirst => false;

    /// <summary>The pass ends soon and the player still has rewards to collect.</summary>
    [Pending]
    public bool IsCanShowPassportEnd => false;

    /// <summary>Reports a view of a window.</summary>
    /// <param name="source">Where the player came from.</param>
    [Pending]
    public void SendPassportQuorrEvent(PassportEventViewType view, PassportEventViewType source) { }
}
