namespace Mirevo.Client.Economy;

/// <summary>Buying, selling, opening and using up.</summary>
public partial class BagDataMgr
{
    /// <summary>A purchase is on its way to the server.</summary>
    public readonly Signal BuyingDlg = new();

    /// <summary>An offer was bought. Shops outside the mall keep lists of their own.</summary>
    public readonly Signal<(uint MallId, CSRspBuyMallGoods Answer)> BoughtDlg = new();

    /// <summary>The player has sold something, for these awards.</summary>
    public readonly Signal<List<AwardConsumeHandler.AppendAward>> SoldDlg = new();

    /// <summary>Chests were opened: what was in them, and what they and their keys were.</summary>
    public readonly Signal<List<AwardConsumeHandler.AppendAward>, IList<Consume>> ChestsOpenedDlg = new();

    /// <summary>A trial card has lent a thing; null if it was a series of skins.</summary>
    public readonly Signal<CSRspUseExperienceCard, GoodsData?> LentDlg = new();

    /// <summary>The button that closed the last award window.</summary>
    public UIPopupAward.ClickBtnType lastClickAwardBtn = UIPopupAward.ClickBtnType.Ok;

    public int CandyShowBias { get => _counters[ITEMTYPE.Money]; set => _counters[ITEMTYPE.Money] = value; }

    public int DonutsShowBias { get => _counters[ITEMTYPE.Diamond]; set => _counters[ITEMTYPE.Diamond] = value; }

    public int GingerbreadShowBias { get => _counters[ITEMTYPE.GingerbreadMan]; set => _counters[ITEMTYPE.GingerbreadMan] = value; }

    public int CandyShowValue => _counters.Shown(ITEMTYPE.Money);

    public int DonutsShowValue => _counters.Shown(ITEMTYPE.Diamond);

    public int GingerbreadShowValue => _counters.Shown(ITEMTYPE.GingerbreadMan);

    public List<MallTabData> ListMallData => Offers.Tabs;

    /// <inheritdoc cref="MallOffers.ByTab"/>
    public Dictionary<uint, List<MallGoods>> DicMallGoods => Offers.ByTab;

    /// <inheritdoc cref="MallOffers.OnFirstPage"/>
    public Dictionary<uint, List<MallGoods>> Dic1RecommendGoods => Offers.OnFirstPage;

    /// <inheritdoc cref="MallOffers.Recommended"/>
    public Dictionary<uint, List<MallGoods>> Dic2RecommendGoods => Offers.Recommended;

    /// <inheritdoc cref="MallOffers.Groups"/>
    public Dictionary<uint, List<MallGoods>> DicMallGoodTeam => Offers.Groups;

    /// <inheritdoc cref="MallOffers.LoadedFirst"/>
    public eFuncBoxType[] ReqMallType { get => Offers.LoadedFirst; set => Offers.LoadedFirst = value; }

    public void InitMallByLogin(CSRspLogin rsp)
    {
        if (rsp.MallTabs.Count > 0)
            Offers.Load(rsp.MallTabs);
    }

    /// <inheritdoc cref="MallOffers.Load"/>
    public void InitMallByMallTab(IReadOnlyList<MallTabData>? tabs)
    {
        if (tabs != null)
            Offers.Load(tabs);
    }

    /// <inheritdoc cref="MallOffers.Get"/>
    public void ReqGetMallGoods(uint mallTabId, bool bForce, Action<List<MallGoods>>? callBack) => Offers.Get(mallTabId, bForce, callBack);

    public MallTabData? GetMallTab(uint id) => Offers.TabOf(id);

    public List<MallGoods> GetTeamMallGoodsByGroup(uint group) => Offers.Groups.ListOf(group);

    /// <inheritdoc cref="MallOffers.RecommendedIn"/>
    public List<MallGoods> GetDic2RecommendGoods(uint tab) => Offers.RecommendedIn(tab);

    /// <param name="mallGoodId">The id is that of the offer, not of the goods.</param>
    public MallGoods? GetMallGoodsDataById(uint id, bool mallGoodId) => Offers.Find(id, mallGoodId);

    public void OnBuyMallGoods(MallConsume mallConsume, int count) => _orders.Buy(mallConsume, count);

    /// <inheritdoc cref="MallOrders.HasCandy"/>
    public bool CheckBuyEggConsume(int needMoenyCount, out int diamondCount, out int moenyCount)
    {
        diamondCount = 0;
        return _orders.HasCandy(needMoenyCount, out moenyCount);
    }

    /// <inheritdoc cref="MallOrders.CanPay"/>
    public bool CheckConsumeEnough(ITEMTYPE tp, int count, out int moenyCount, out int diamondCount) =>
        _orders.CanPay(tp, count, out moenyCount, out diamondCount);

    /// <inheritdoc cref="MallOrders.CanPay"/>
    public bool CheckConsumeEnough(Consume? consume, out int moenyCount, out int diamondCount)
    {
        (moenyCount, diamondCount) = (0, 0);
        return consume != null && GoodsData.GetGoodsData(consume.Id, ITEMTYPE.Null) is { } goods
            && _orders.CanPay(goods.Type, (int)consume.Count, out moenyCount, out diamondCount);
    }

    public void ReqSellGoods(IList<CSDTItem> items, CSTcpMsg.Callback? callback) => _orders.Sell(items, callback);

    /// <inheritdoc cref="MallOrders.SellSkins"/>
    public void RspSellChessSkin(uint chessId, IList<Consume> consumes) => _orders.SellSkins(chessId, consumes);

    public void OnOpenRandBox(GoodsDataBox? box, int count) => Chests.Open(box, count);

    /// <summary>Without looking for keys.</summary>
    public void OnOpenRandBox(uint id, int count) => Chests.Open(id, count);

    /// <summary>How many chests of a kind the player has opened.</summary>
    public int GetChestChout(uint id) => Chests.OpenedOf(id);

    public void ReqUseGoodsExp(uint id, uint cnt) => _cards.UseTrial(id, cnt);

    public void ReqUseGoodsBonus(uint id, uint count) => _cards.UseBonus(id, count);

    /// <param name="time">When the bonus ends, in server time.</param>
    public void UpdatePropsUseBuff(ITEMTYPE type, uint id, long time) => CardRequests.BeginBonus(type, id, time);

    public bool GetHasCandyBuffStart(out long candyEndTime) =>
        CardRequests.IsRunning(SelfPlayerInfo.PlayerInfo.candyBonus, out candyEndTime);

    public bool GetHasEXPBuffStart(out long expEndTime) => CardRequests.IsRunning(SelfPlayerInfo.PlayerInfo.expBonus, out expEndTime);

    /// <inheritdoc cref="BagNotices.Apply"/>
    public void HandleAutoExchange(CSNtfBagUpdate update) => _notices.Apply(update);

    public string GetPopupwardsBtnWords(GoodsData? data) => AwardUse.ButtonText(data);

    /// <inheritdoc cref="AwardUse.IsOffered"/>
    public bool NeedPopupwardsShow(GoodsData data, bool debug) => AwardUse.IsOffered(this, data, debug);

    public void UsePopupwards(GoodsData? data) => AwardUse.Use(this, data);
}
