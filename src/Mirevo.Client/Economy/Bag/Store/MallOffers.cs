using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>What the mall offers, by tab. Loaded after the login and kept for two minutes.</summary>
sealed class MallOffers
{
    const float TabLifetime = 120_000, PauseBetweenTabs = .2f;

    /// <summary>Offers by tab. Of those that are sold together, only one is listed.</summary>
    public readonly Dictionary<uint, List<MallGoods>> ByTab = [];

    /// <summary>Recommended offers by their place on the first page.</summary>
    public readonly Dictionary<uint, List<MallGoods>> OnFirstPage = [];

    /// <summary>Recommended offers by tab.</summary>
    public readonly Dictionary<uint, List<MallGoods>> Recommended = [];

    /// <summary>Offers that are sold together, by group.</summary>
    public readonly Dictionary<uint, List<MallGoods>> Groups = [];

    Routine? _loading;

    public List<MallTabData> Tabs { get; } = [];

    /// <summary>Tabs that are loaded after the login.</summary>
    public eFuncBoxType[] LoadedFirst { get; set; } =
    [
        eFuncBoxType.ChessPlayer, eFuncBoxType.ChessPieces, eFuncBoxType.Prop, eFuncBoxType.Chessboard,
        eFuncBoxType.Avatar, eFuncBoxType.Chat, eFuncBoxType.Effect,
    ];

    /// <summary>Forgets all offers and loads them again.</summary>
    public void Load(IReadOnlyList<MallTabData> tabs)
    {
        Tabs.Clear();
        foreach (var offers in (ReadOnlySpan<Dictionary<uint, List<MallGoods>>>)[ByTab, Groups, OnFirstPage, Recommended])
            offers.Clear();
        Tabs.AddRange(tabs.Where(static tab => tab.Type is not (MALLTABTYPE.TabActivity or MALLTABTYPE.TabReturn)));
        Scheduler.Instance.StartRoutine(LoadTabs(), ref _loading);
    }

    /// <param name="force">Asks the server even if the offers are still fresh.</param>
    /// <param name="callback">
    /// Gets the bag's own list, which changes with it; not called for tab 0, which stands for the first page.
    /// </param>
    /// <param name="isOfMall">False for the tab of an event, which the mall doesn't show.</param>
    public void Get(uint tab, bool force, Action<List<MallGoods>>? callback, bool isOfMall = true)
    {
        var known = ByTab.ListOf(tab);
        if (!Util.OperateCD.IsOperate($"MallTabId{tab}", TabLifetime) && !force && known.Count > 0)
        {
            callback?.Invoke(known);
            return;
        }
        Ask(tab, isOfMall, () =>
        {
            if (tab != 0)
                callback?.Invoke(ByTab.ListOf(tab));
        });
    }

    /// <summary>Asks for everything again, as each week has other sales.</summary>
    public void Renew(Action ended) => Ask(0, isOfMall: true, ended);

    void Ask(uint tab, bool isOfMall, Action ended) =>
        Hall.Ask(new CSReqGetMallGoods { MallTabId = (int)tab }, (CSRspGetMallGoods answer) =>
        {
            foreach (var (id, offers) in answer.MallTabs)
                new MallTabFiller(this, id, isOfMall).Fill(offers.MallGoods);
        }, refused: reply => Log.Error($"The server sent no offers for the department {tab}: {reply.ErrCode}"), ended: _ => ended(),
            quiet: true);

    public MallTabData? TabOf(uint id) => Tabs.Find(tab => tab.Id == id);

    /// <summary>What a tab recommends; without recommendations its first offer.</summary>
    public List<MallGoods> RecommendedIn(uint tab)
    {
        var recommended = Recommended.ListOf(tab).FindAll(static goods => goods.IsShow);
        if (recommended.Count == 0 && ByTab.TryGetValue(tab, out var all) && all.Find(static goods => goods.IsShow) is { } first)
            recommended.Add(first);
        return recommended;
    }

    /// <summary>What an event sells only if the mall doesn't.</summary>
    /// <param name="isOffer">The id is that of the offer, not of the goods.</param>
    public MallGoods? Find(uint id, bool isOffer)
    {
        if (id == 0)
            return null;
        foreach (var offers in ByTab.OrderByDescending(tab => TabOf(tab.Key) != null).Select(tab => tab.Value).Concat(Groups.Values))
            if (offers.Find(goods => goods.IsShow && (isOffer ? goods.MallId : goods.GoodsData.ID) == id) is { } found)
                return found;
        return null;
    }

    /// <summary>All lists show at once how often the player has bought it.</summary>
    public void NoteBought(uint offer, CSRspBuyMallGoods bought)
    {
        foreach (var offers in (ReadOnlySpan<Dictionary<uint, List<MallGoods>>>)[Groups, ByTab, OnFirstPage, Recommended])
            foreach (var list in offers.Values)
                if (list.Find(goods => goods.MallId == offer)?.MallGoodsData is { } record)
                    (record.BuyCount, record.LastResetTime) = (bought.BuyCount, bought.LastResetTime);
    }

    IEnumerator LoadTabs()
    {
        foreach (var tab in (uint[])[0, .. LoadedFirst.Select(static type => (uint)type)])
        {
            Get(tab, force: true, null);
            yield return Wait.Seconds(PauseBetweenTabs);
        }
    }
}
