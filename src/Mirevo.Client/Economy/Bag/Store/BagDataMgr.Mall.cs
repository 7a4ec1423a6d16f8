using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>What the mall offers, by tab. Loaded after the login and kept for two minutes.</summary>
public partial class BagDataMgr
{
    const float TabLifetime = 120_000, PauseBetweenTabs = .2f;

    public readonly List<MallTabData> ListMallData = [];

    /// <summary>Offers by tab. Of those that are sold together, only one is listed.</summary>
    public readonly Dictionary<uint, List<MallGoods>> DicMallGoods = [];

    /// <summary>Recommended offers by their place on the first page.</summary>
    public readonly Dictionary<uint, List<MallGoods>> Dic1RecommendGoods = [];

    /// <summary>Recommended offers by tab.</summary>
    public readonly Dictionary<uint, List<MallGoods>> Dic2RecommendGoods = [];

    /// <summary>Offers that are sold together, by group.</summary>
    public readonly Dictionary<uint, List<MallGoods>> DicMallGoodTeam = [];

    /// <summary>Tabs that are loaded after the login.</summary>
    public eFuncBoxType[] ReqMallType =
    [
        eFuncBoxType.ChessPlayer, eFuncBoxType.ChessPieces, eFuncBoxType.Prop, eFuncBoxType.Chessboard, eFuncBoxType.Avatar, eFuncBoxType.Chat,
        eFuncBoxType.Effect,
    ];

    Routine? _loadingMall;

    public void InitMallByLogin(CSRspLogin rsp)
    {
        if (rsp.MallTabs.Count > 0)
            InitMallByMallTab(rsp.MallTabs);
    }

    /// <summary>Forgets all offers and loads them again.</summary>
    public void InitMallByMallTab(IReadOnlyList<MallTabData>? tabs)
    {
        if (tabs == null)
            return;
        ListMallData.Clear();
        foreach (var offers in (ReadOnlySpan<Dictionary<uint, List<MallGoods>>>)[DicMallGoods, DicMallGoodTeam, Dic1RecommendGoods, Dic2RecommendGoods])
            offers.Clear();
        ListMallData.AddRange(tabs.Where(tab => tab.Type is not (MALLTABTYPE.TabActivity or MALLTABTYPE.TabReturn)));
        Scheduler.Instance.StartRoutine(UpdateReqMallType(), ref _loadingMall);
    }

    /// <param name="bForce">Asks the server even if the offers are still fresh.</param>
    /// <param name="callBack">Gets the bag's own list, which changes with it.</param>
    public void ReqGetMallGoods(uint mallTabId, bool bForce, Action<List<MallGoods>>? callBack)
    {
        var known = DicMallGoods.ListOf(mallTabId);
        if (!Util.OperateCD.IsOperate($"MallTabId{mallTabId}", TabLifetime) && !bForce && known.Count > 0)
        {
            callBack?.Invoke(known);
            return;
        }
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqGetMallGoods, new CSReqGetMallGoods { MallTabId = (int)mallTabId }),
            msg => TakeOffers(msg, mallTabId, callBack), canRepeat: true);
    }

    public MallTabData? GetMallTab(uint id) => ListMallData.Find(tab => tab.Id == id);

    public List<MallGoods> GetTeamMallGoodsByGroup(uint group) => DicMallGoodTeam.ListOf(group);

    /// <summary>What a tab recommends; without recommendations its first offer.</summary>
    public List<MallGoods> GetDic2RecommendGoods(uint tab)
    {
        var recommended = Dic2RecommendGoods.ListOf(tab).FindAll(goods => goods.IsShow);
        if (recommended.Count == 0 && DicMallGoods.TryGetValue(tab, out var all) && all.Find(goods => goods.IsShow) is { } first)
            recommended.Add(first);
        return recommended;
    }

    /// <param name="mallGoodId">The id is that of the offer, not of the goods.</param>
    public MallGoods? GetMallGoodsDataById(uint id, bool mallGoodId)
    {
        if (id == 0)
            return null;
        foreach (var offers in DicMallGoods.Values.Concat(DicMallGoodTeam.Values))
            if (offers.Find(goods => goods.IsShow && (mallGoodId ? goods.MallId : goods.GoodsData.ID) == id) is { } found)
                return found;
        return null;
    }

    IEnumerator UpdateReqMallType()
    {
        foreach (var tab in (uint[])[0, .. ReqMallType.Select(type => (uint)type)])
        {
            ReqGetMallGoods(tab, bForce: true, null);
            yield return Wait.Seconds(PauseBetweenTabs);
        }
    }

    void TakeOffers(CSTcpMsg? msg, uint wanted, Action<List<MallGoods>>? callBack)
    {
        if (msg?.Rsp is not { ErrCode: RESULT.Success, GetMallGoods.MallTabs: { } tabs })
        {
            if (msg != null) // a lost answer is told by the link
                Log.Error($"The server sent no offers for the department {wanted}: {msg.Rsp?.ErrCode}");
            callBack?.Invoke(DicMallGoods.ListOf(wanted));
            return;
        }
        foreach (var (tab, offers) in tabs)
        {
            new MallTabFiller(this, tab).Fill(offers.MallGoods);
            if (wanted != 0 && tab == wanted)
                callBack?.Invoke(DicMallGoods[tab]);
        }
    }
}
