namespace Mirevo.Client.Economy;

/// <summary>A department of the mall: its offers by kind, recommended ones first.</summary>
public abstract class ShelfPage<TWindow, TState> : ContentPage<TWindow, TState, MallTabData>
    where TWindow : ShelfPage<TWindow, TState>
    where TState : THallState<TState>, new()
{
    const float MenuGap = 60;

    /// <summary>The offer that the player wants to see. Its kind is chosen when the page opens.</summary>
    public static MallGoods? MallGood;

    public Text Title;
    public Node goEmpty, btnset, transRecomm, tansMallGoods;
    public UICommonMenu UICommonMenu;
    public ScrollView ScrollView;
    public DefTweenTrigger ui_animation;

    readonly List<UIMallGoods> _cells = [];
    readonly List<UIMallRecommendGoods> _recommended = [];
    readonly List<UIMallGMRecommendGoods> _banners = [];

    List<MallGoods> _goods = [];
    MallTabData? _tab;
    ITEMTYPE _kind;
    uint _currency;
    int _ownFilter;

    /// <summary>Otherwise everything lies together.</summary>
    protected virtual bool HasKinds => true;

    public override void InitUI(MallTabData tab)
    {
        if (_tab?.Id == tab.Id)
            return;
        (_tab, _ownFilter) = (tab, 0);
        UpdateMallTab();
        OnTweenTrigger();
    }

    /// <summary>Another page begins at its top.</summary>
    public void OnTweenTrigger()
    {
        ScrollView.NormalizedPosition = Vector2.UnitY;
        ui_animation.OnTriggerAT(eDefTweenState.OnWake);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        UICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateMallTab);
    }

    protected override void OnInvisable()
    {
        base.OnInvisable();
        MallGood = null;
    }

    static ITEMTYPE KindOf(MallGoods goods) => goods is { IsCard: true, ResGoodData: { } lent } ? lent.Type : goods.GoodsData.Type;

    void UpdateMallTab()
    {
        if (_tab is not { } tab)
            return;
        Title.Content = Localization.GetCfgText(tab.Title);
        BagDataMgr.Instance.ReqGetMallGoods(tab.Id, bForce: false, offers =>
        {
            if (!IsVisable || _tab != tab)
                return;
            _goods = [.. offers.Where(goods => !goods.IsWillShowUp)
                .OrderByDescending(goods => goods.SortNum).ThenBy(goods => HasKinds ? default : goods.GoodsData.Type)
                .ThenByDescending(goods => goods.StateFlag).ThenByDescending(goods => goods.Sort).ThenByDescending(goods => goods.MallId)];
            if (!_goods.Exists(IsPaidWithChosen))
                _currency = 0; // of another department
            ShowMenu();
            MallGood = null;
        });
    }

    /// <summary>Things of all kinds lie together; everything else has a page for each kind.</summary>
    void ShowMenu()
    {
        var kinds = !HasKinds || _tab!.Id == (uint)eFuncBoxType.Prop
            ? [] : _goods.Select(KindOf).Distinct().OrderBy(GlobalConfig.Instance.GetSortByType).ToList();
        if (MallGood != null)
            _kind = KindOf(MallGood);
        if (!kinds.Contains(_kind))
            _kind = kinds.FirstOrDefault();
        UICommonMenu.Node.SetActive(kinds.Count > 1);
        if (kinds.Count > 1)
            UICommonMenu.CreateMenu([.. kinds.Select(kind => Contex.Creat((uint)kind, GoodsData.TypeName(kind)))], (uint)_kind,
                entry => ShowKind((ITEMTYPE)entry.id), null, MenuGap);
        UpdateMallData();
    }

    void ShowKind(ITEMTYPE kind)
    {
        if (kind == _kind)
            return;
        _kind = kind;
        UpdateMallData();
        OnTweenTrigger();
    }

    void UpdateMallData()
    {
        int cells = 0, cards = 0, banners = 0;
        foreach (var goods in _goods)
        {
            if (!IsWanted(goods))
                continue;
            var isRecommended = goods is { IsShowDown: false, MallGoodsData.MallGoods.Recommend3Rd: not 0 }
                && MallGoods.CanRepeatedBuy(goods.MallGoodsData, goods.GoodsData);
            if (isRecommended && NoticeManager.Instance.GetBannerDataByTypeById(BANNERTYPE.Mall, goods.MallId) is { PicUrl.Length: > 0 })
                Take(_banners, banners++, transRecomm)?.InitUI([goods], 0);
            else if (isRecommended)
                Take(_recommended, cards++, transRecomm)?.InitUI(goods);
            else
                Take(_cells, cells++, tansMallGoods)?.InitUI(goods);
        }
        Hide(_recommended, cards);
        Hide(_banners, banners);
        Hide(_cells, cells);
        transRecomm.SetActive(cards + banners > 0);
        tansMallGoods.SetActive(cells > 0);
        goEmpty.SetActive(cells + cards + banners == 0);
        btnset.SetActive(_goods.Count > 0);
    }

    bool IsWanted(MallGoods goods) =>
        (_kind == ITEMTYPE.Null || KindOf(goods) == _kind)
        && (_currency == 0 || IsPaidWithChosen(goods))
        && (_ownFilter == 0 || _ownFilter == 1 == BagDataMgr.Instance.GetGoodsCount(goods.GoodsData.ID, goods.GoodsData.InstanceId) > 0);

    bool IsPaidWithChosen(MallGoods goods) => goods.ListMallConsume.Exists(price => price.consumeData!.ID == _currency);

    static T? Take<T>(List<T> cells, int place, Node parent) where T : UIMallGoods
    {
        if (place == cells.Count)
        {
            if (SceneObjectPoolMgr.Alloc<T>(parent) is not { } made)
                return null;
            cells.Add(made);
        }
        cells[place].Node.SetActive(true);
        return cells[place];
    }

    static void Hide<T>(List<T> cells, int from) where T : UIMallGoods
    {
        for (var i = from; i < cells.Count; i++)
            cells[i].Node.SetActive(false);
    }

    public void OnClickFilter()
    {
        List<uint> currencies =
            [0, .. _goods.SelectMany(goods => goods.ListMallConsume).Select(price => price.consumeData!.ID).Distinct().Order()];
        UIPopupMallFilter.OpenUI(currencies, _currency, _ownFilter, (currency, own) =>
        {
            (_currency, _ownFilter) = (currencies[Math.Clamp(currency, 0, currencies.Count - 1)], Math.Clamp(own, 0, 2));
            UpdateMallData();
        });
    }
}
