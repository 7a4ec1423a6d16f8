namespace Mirevo.Client.Economy;

/// <summary>What the player has, kind by kind: looked at, worn, used, opened and sold.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIHallBag")]
[Until(Stay.Screen, order: 4)]
public class UIHallBag : MallPage<UIHallBag, HallBagState>, IScreen<UIHallBag>
{
    const float MenuGap = 50;

    public UICommonMenu UICommonMenu;
    public Node Cells, goEmpty, btnUse, btnSell, btnLook, btnCopies, InUse;
    public UIBagCell Cell;
    public ScrollView ScrollView;
    public GoodsShow Show;
    public UIMallGoodsItemDes Des;
    public Text btnUseTxt;

    readonly List<UIBagCell> _cells = [];
    BagPage _page = BagPage.All[0];
    List<GoodsData> _goods = [];
    GoodsData? _shown;
    uint _chosen;

    /// <summary><see cref="ITEMQUALITY.Null"/> for all.</summary>
    ITEMQUALITY _quality;

    /// <param name="arg">A page, from <see cref="AttachTab"/>; or goods, which are chosen there.</param>
    public static void OpenUI(object? arg = null)
    {
        if (arg != null && HallBagState.IsInstanceActive)
            ShowUI(arg);
        else
            HallState.Instance.Fsm.EnterState(HallBagState.Name, arg);
    }

    public static void ShowUI(object? arg)
    {
        IsVisable = true;
        if (HasInstance && arg is GoodsData goods)
            Instance.InitUI(BagPage.Of(goods.Type).Tab, goods.ID);
        else if (HasInstance)
            Instance.InitUI(arg is uint tab ? tab : Instance._page.Tab);
    }

    /// <param name="chosen">Goods; 0 for what is in use.</param>
    public void InitUI(uint tab, uint chosen = 0)
    {
        if (chosen != 0)
            _quality = ITEMQUALITY.Null; // it might hide them
        UICommonMenu.CreateMenu([.. BagPage.All.Select(page => Contex.Creat(page.Tab, Localization.GetText(page.Title, true), page.NewCount > 0))], BagPage.Of(tab).Tab,
            entry => Turn(BagPage.Of(entry.id)), null, MenuGap);
        Turn(BagPage.Of(tab), chosen);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Cell.Node.SetActive(false);
        UICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
    }

    public void Use()
    {
        if (_shown != null)
            BagUse.Use(_shown);
    }

    public void Look() => UIHallAwardShow.OpenUI(_shown, canShare: true);

    public void Sell() => UIPopupBagSellSelect.Show(_goods.Where(goods => goods == _shown));

    public void SellCopies() => UIPopupBagSellSelect.Show(Sellable);

    public void ChooseQuality() => UIBagItemQuality.OpenUI(_quality, quality =>
    {
        _quality = quality;
        UpdateUI();
    });

    protected override void OnVisable()
    {
        base.OnVisable();
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateUI);
        When(BagDataMgr.Instance.GoodsUsingDlg, _ => UpdateUI());
        When(BagDataMgr.Instance.GoodsUpdateDlg, _ => UpdateUI());
        UIPopupExperienceCardTips.OpenUI(BagDataMgr.Instance.GetExpTimeoutNeedShowDatas());
    }

    protected override void OnInvisable()
    {
        base.OnInvisable();
        ForgetNews();
    }

    /// <summary>On all pages.</summary>
    static IEnumerable<GoodsData> Sellable => BagDataMgr.Instance.GetCurSellGoodsData(ITEMTYPE.Null, ITEMQUALITY.MaxNum).Where(goods => SellItemData.SpareOf(goods) > 0);

    void Turn(BagPage page, uint chosen = 0)
    {
        if (_page != page)
            ForgetNews();
        (_page, _chosen) = (page, chosen);
        ScrollView.NormalizedPosition = Vector2.UnitY;
        UpdateUI();
    }

    /// <summary>What the player has seen is no longer new.</summary>
    void ForgetNews()
    {
        foreach (var kind in _page.Kinds)
            BagDataMgr.Instance.RemoveNewGetGoods(kind);
    }

    void UpdateUI()
    {
        _goods = _page.Goods().FindAll(goods => _quality == ITEMQUALITY.Null || goods.Quality == _quality);
        btnCopies.SetActive(Sellable.Any());
        if (!_goods.Exists(goods => goods.ID == _chosen))
            _chosen = (_goods.Find(BagUse.IsUsed) ?? _goods.FirstOrDefault())?.ID ?? 0;
        while (_cells.Count < _goods.Count)
            _cells.Add(Cell.Node.Copy(Cells).Get<UIBagCell>()!);
        for (var i = 0; i < _cells.Count; i++)
        {
            _cells[i].Node.SetActive(i < _goods.Count);
            if (i < _goods.Count)
                _cells[i].Show(_goods[i], _goods[i].ID == _chosen, BagUse.IsUsed(_goods[i]), Choose);
        }
        goEmpty.SetActive(_goods.Count == 0);
        ShowChosen(_goods.Find(goods => goods.ID == _chosen));
    }

    void Choose(GoodsData goods)
    {
        _chosen = goods.ID;
        BagDataMgr.Instance.RemoveNewGetGoods(goods.ID);
        UpdateUI();
    }

    /// <summary>The preview starts anew only for other goods.</summary>
    void ShowChosen(GoodsData? goods)
    {
        var isOther = goods?.ID != _shown?.ID;
        _shown = goods;
        Des.Node.SetActive(goods != null);
        btnLook.SetActive(goods?.Type is ITEMTYPE.Scene or ITEMTYPE.ChessPlayerModel or ITEMTYPE.RandChest);
        btnSell.SetActive(goods != null && SellItemData.SpareOf(goods) > 0);
        btnUse.SetActive(goods != null && BagUse.ButtonOf(goods) != null);
        InUse.SetActive(goods != null && BagUse.IsUsed(goods) && !btnUse.ActiveSelf);
        if (goods == null)
        {
            Show.Release();
            return;
        }
        btnUseTxt.Content = BagUse.ButtonOf(goods) ?? "";
        Des.InitUI(goods, null);
        if (isOther)
            Show.Show(goods is GoodsDataExperienceCard { TargetExpGoods: { } lent } ? lent : goods);
    }
}
