namespace Mirevo.Client.Economy;

/// <summary>The paid pass: what there is, what the player has, and how he gets more.</summary>
public partial class BattlePassportMgr
{
    /// <summary>Raised with the type of a pass that the player now owns.</summary>
    public readonly Signal<uint> BuyPassportSucceedNtf = new();

    /// <summary>What the player's last pass cost.</summary>
    public uint LastBuyConsume { get; private set; }

    /// <summary>A better pass is offered before one is bought.</summary>
    public bool IsShowRecommend { get; private set; }

    /// <inheritdoc cref="PassTypes.ForAllLevels"/>
    public List<PassportTypeData> PassportTypeDatas => _types.ForAllLevels;

    /// <inheritdoc cref="PassTypes.ForSomeLevels"/>
    public OrderedDictionary<uint, List<PassportTypeData>> PassportTypeSegmentDic => _types.ForSomeLevels;

    /// <inheritdoc cref="PassTypes.Rows"/>
    public IReadOnlyList<PassportData> AllPassportDatas => _types.Rows;

    /// <inheritdoc cref="PassTypes.Best"/>
    public PASSPORTTYPE PassportType => _types.Best;

    /// <inheritdoc cref="PassTypes.HasAll"/>
    public bool IsCharge => _types.HasAll;

    public bool IsBoughtHighPassport => _types.Owned.Count > 0;

    /// <inheritdoc cref="PassReminder.IsDue"/>
    public bool IsCanShowPassportEnd => _reminder.IsDue;

    /// <inheritdoc cref="PassReminder.Recommended"/>
    public BattlePassportType PassportEndRecommond => _reminder.Recommended;

    public static void SetPassportEndShowed() => PassReminder.NoteShown();

    /// <inheritdoc cref="PassAwards.Locked"/>
    public List<GoodsData> UpdatePassportEndAwards() => Awards.Locked();

    /// <param name="typeId">A part of the pass.</param>
    public bool GetIsBuyByTypeId(uint typeId) => _types.Owned.Contains(typeId);

    /// <inheritdoc cref="PassTypes.Of"/>
    public PassportData? GetBattlePassportDataByTypeID(uint typeId) => _types.Of(typeId);

    /// <inheritdoc cref="PassTypes.IsUnlocked"/>
    public bool GetAwardIsUnlock(uint lv) => _types.IsUnlocked(lv);

    /// <inheritdoc cref="PassTypes.Next"/>
    public List<PassportTypeData> GetNextSegmentViewList() => _types.Next();

    /// <inheritdoc cref="PassTypes.Beside"/>
    public (PassportTypeData? Left, PassportTypeData? Right) GetLeftOrRightTypeIdByTypeId(uint typeId) => _types.Beside(typeId);

    /// <inheritdoc cref="PassTypes.CanBuy"/>
    public bool GetIsUnlockBuy(uint typeId, out List<uint> unlockTypeIds) => _types.CanBuy(typeId, out unlockTypeIds);

    /// <inheritdoc cref="PassTypes.AwardsOf"/>
    public List<GoodsData> GetUnlckLvAwards(uint typeId, out bool isImmediately) => _types.AwardsOf(typeId, out isImmediately);

    /// <inheritdoc cref="PassTypes.Add"/>
    public void NotifiBuyChargeSucceed(uint buyTypeId) => _types.Add(buyTypeId);

    /// <inheritdoc cref="PassAdvice.FirstType"/>
    public uint GetShowBuyPassportDefaultView() => _advice.FirstType;

    /// <summary>The player's coupon that makes a pass cheaper.</summary>
    public GoodsDataDeduction? GetGoodsDataDeduction(PassportData pass) =>
        BagDataMgr.Instance.GetDeductionGoodsDatas(DEDUCTIONTYPE.Passport, true)
        .Find(coupon => coupon.PropData?.DeductionId == pass.Consumes.FirstOrDefault()?.Id
            && coupon.CanDeductionTypeIds.Contains(pass.TypeId));

    /// <summary>What a pass costs now.</summary>
    public PassPrice PriceOf(PassportData pass) => new(pass, GetGoodsDataDeduction(pass));

    /// <inheritdoc cref="PassPurchase.Start"/>
    public void CheckIsShowRecommend(PassportData? pass, bool bAutoBuy = false)
    {
        if (pass != null)
            new PassPurchase(this, pass).Start(bAutoBuy);
    }

    /// <inheritdoc cref="PassPurchase.Pay"/>
    public void OnPayPassport(PassportData pass, bool bAutoBuy = false, Action? succeedCallback = null) =>
        new PassPurchase(this, pass, succeedCallback).Pay(bAutoBuy);
}
