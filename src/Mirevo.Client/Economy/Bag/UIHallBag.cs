namespace Mirevo.Client.Economy;

/// <summary>What the player has, kind by kind: looked at, worn, used, opened and sold.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIHallBag")]
[Until(Stay.Screen, order: 4)]
public class UIHallBag : MallPage<UIHallBag, HallBagState>, IScreen<UIHallBag>
{
    const int PerRow = 5;
    const float MenuGap = 50, KindGap = 20;

    public UICommonMenu UICommonMenu;

    /// <summary>On pages with several kinds.</summary>
    public UICommonMenu Kinds;
    public UIBagAwardShow UIBagAwardShow;
    public UIBagPropsInfo UIBagPropsInfo;
    public UIBagPicks UIBagPicks;
    public Node goEmpty, btnApply, btnSell, btnCopies, InUse;
    public Text btnApplyTxt;

    /// <summary>Reminds of the filter.</summary>
    public Image qualityType;

    /// <summary>The lists of looks and of things to use, and their rows.</summary>
    public ScrollViewFiller svfGoods, svfProps;
    public Node UIBagPropsRowItem;
    public UIBagSellRowItem rowItem, rowFigures;

    BagPage _page = BagPage.Props;

    /// <summary>The page that the player looks at; null while the bag is hidden.</summary>
    BagPage? _seen;

    /// <summary>The page that closing leads back to, if something in the bag has opened this one.</summary>
    BagPage? _before;

    List<GoodsData> _goods = [];
    GoodsData? _shown;

    /// <summary>0 for what is in use; of an outfit for nothing, which shows the avatar as it is.</summary>
    uint _chosen;

    /// <summary><see cref="ITEMTYPE.Null"/> on pages with one list.</summary>
    ITEMTYPE _kind;

    /// <summary>The avatar whose outfit was opened; 0 for the one in use.</summary>
    uint _dressed;

    /// <summary><see cref="ITEMQUALITY.Null"/> for all.</summary>
    ITEMQUALITY _quality;

    /// <summary>Whose outfit is shown; otherwise null. Every login makes new avatars.</summary>
    GoodsDataChessPlayer? Avatar =>
        _page == BagPage.Outfit ? BagDataMgr.Instance.GetChessPlayer(_dressed) ?? BagDataMgr.Instance.GetUsingChessPlayer() : null;

    /// <summary>Of an outfit, what the avatar wears there; otherwise 0.</summary>
    uint Worn => Avatar?.GetUsingGoods(_kind)?.Id ?? 0;

    /// <param name="arg">A page, from <see cref="AttachTab"/>; or goods, which are chosen there.</param>
    public static void OpenUI(object? arg = null)
    {
        if (arg != null && HallBagState.IsInstanceActive)
            ShowUI(arg);
        else
            HallBagState.Enter(arg);
    }

    public static void ShowUI(object? arg)
    {
        IsVisable = true;
        if (!HasInstance)
            return;
        var page =
            arg switch { GoodsData goods => BagPage.Of(goods.Type) ?? BagPage.Props, uint tab => BagPage.Of(tab), _ => Instance._page };
        if (page == BagPage.Outfit && arg is GoodsData { BelongChessPlayerIds: [var wearer, ..] })
            Instance._dressed = wearer;
        var before = Instance._seen;
        Instance.InitUI(page, (arg as GoodsData)?.ID ?? (page == Instance._page ? Instance._chosen : 0));
        Instance._before = before == page ? null : before;
    }

    public void Apply()
    {
        if (_shown == null)
            return;
        var (goods, avatar) = (_shown, Avatar);
        if (avatar != null && BagUse.IsUsed(goods, avatar))
            Choose(0); // it is taken off
        BagUse.Change(goods, avatar);
    }

    /// <summary>A click beside the clothes: nothing is tried on any more.</summary>
    public void LayDown()
    {
        if (Avatar != null && GoodsDataChessPlayer.IsDress(_kind) && _chosen != 0)
            Choose(0);
    }

    public void Sell() => UIPopupBagSellSelect.Show(_goods.Where(goods => goods == _shown));

    public void SellCopies()
    {
        _before = _page;
        Turn(BagPage.Copies);
    }

    public void ChooseQuality()
    {
        if (_page == BagPage.Copies)
            UIBagItemQualityAndType.OpenUI(_quality, _kind, Filter);
        else
            UIBagItemQuality.OpenUI(_quality, quality => Filter(quality, _kind));
    }

    /// <summary>From an outfit back to its avatar, then to the page from which this one was opened, then out of the bag.</summary>
    public override void OnClose()
    {
        if (_page == BagPage.Outfit)
            Turn(BagPage.Avatars, Avatar?.CurrentSkinId ?? 0);
        else if (_before is { } before)
        {
            _before = null;
            InitUI(before);
        }
        else
            base.OnClose();
    }

    /// <summary>Something to use was clicked.</summary>
    internal void UpdateContent(BagPropsData data) => Choose(data.goodsData.ID);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        svfProps.Template = UIBagPropsRowItem;
        rowFigures.IsRectangle = true;
        rowItem.Node.SetActive(false);
        rowFigures.Node.SetActive(false);
        UIBagPropsRowItem.SetActive(false);
        UICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
        Kinds.ConfigStretch(eCommonMenuStretch.autoSize);
        UIBagAwardShow.SetDecorateClickCallback(Dress);
        When(UIBagPicks.Changed, UpdateUI);
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        var bag = BagDataMgr.Instance;
        Follow(bag.DataChangeDlg, UpdateUI);
        Follow(bag.NewGetGoodsDlg, UICommonMenu.RefreshPointShow);
        Follow(bag.NewGetGoodsDlg, Kinds.RefreshPointShow);
        When(bag.GoodsUsingDlg, _ => UpdateUI());
        When(bag.GoodsUpdateDlg, _ => UpdateUI());
        When(bag.ChessPlayerDecorateDlg, _ =>
        {
            UpdateUI();
            UIBagAwardShow.ChangeClothes();
        });
        UIPopupExperienceCardTips.OpenUI(bag.GetExpTimeoutNeedShowDatas());
    }

    protected override void OnInvisable()
    {
        base.OnInvisable();
        See(null);
    }

    /// <param name="chosen">Goods; 0 for what is in use.</param>
    void InitUI(BagPage page, uint chosen = 0)
    {
        if (chosen != _chosen)
            _quality = ITEMQUALITY.Null; // it might hide them
        if (page != BagPage.Copies)
            ShowMenu(page);
        Turn(page, chosen);
    }

    void ShowMenu(BagPage page)
    {
        UICommonMenu.Node.SetActive(true); // a hidden one takes no entries
        UICommonMenu.CreateMenu(
            [.. BagPage.Menu.Select(entry => Contex.Creat(entry.Tab, Localization.GetText(entry.Title, true), () => entry.NewCount > 0))],
            (page == BagPage.Outfit ? BagPage.Avatars : page).Tab, entry =>
            {
                _before = null;
                Turn(BagPage.Of(entry.id));
            }, null, MenuGap);
    }

    void Turn(BagPage page, uint chosen = 0, ITEMTYPE kind = ITEMTYPE.Null)
    {
        See(page);
        _page = page;
        HallBagState.Remember(page.Tab);
        if (page != BagPage.Outfit)
            _dressed = 0;
        UICommonMenu.Node.SetActive(page != BagPage.Copies);
        UIBagPicks.Node.SetActive(page == BagPage.Copies);
        SetRows(page == BagPage.Avatars ? rowFigures : rowItem);
        svfProps.SkipToIndex(0);
        ShowKinds(page.Choices(Avatar), CfgDataMgr.Instance.GetItemBaseData(chosen)?.Type ?? kind);
        Choose(chosen == 0 ? Worn : chosen);
    }

    void ShowKinds(IReadOnlyList<ITEMTYPE> kinds, ITEMTYPE wanted)
    {
        _kind = kinds.Contains(wanted) ? wanted : kinds.FirstOrDefault();
        Kinds.Node.SetActive(kinds.Count > 0);
        if (kinds.Count > 0)
            Kinds.CreateMenu([.. kinds.Select(kind => Contex.Creat((uint)kind, GoodsData.TypeName(kind), () => IsNew(kind)))], (uint)_kind,
                entry => TurnTo((ITEMTYPE)entry.id), null, KindGap);
    }

    bool IsNew(ITEMTYPE kind) => Avatar?.GetDecorateRedPointState(kind) ?? BagDataMgr.Instance.GetNewGetGoodsCnt(kind) > 0;

    void TurnTo(ITEMTYPE kind)
    {
        if (kind == _kind)
            return;
        _kind = kind;
        svfGoods.SkipToIndex(0);
        Choose(Worn);
    }

    void SetRows(UIBagSellRowItem row)
    {
        svfGoods.SkipToIndex(0);
        if (svfGoods.Template == row.Node)
            return;
        svfGoods.ItemsParams = null;
        svfGoods.RefreshItems();
        svfGoods.ClearFreeItem();
        (svfGoods.Template, svfGoods.CellSize) = (row.Node, row.RectNode.Size.Y);
    }

    /// <summary>Opens the outfit of the shown avatar.</summary>
    void Dress(ITEMTYPE place)
    {
        if (_page != BagPage.Outfit)
            _dressed = _shown!.ParentId;
        Turn(BagPage.Outfit, kind: place);
    }

    /// <summary>What the player has seen before is no longer new. Clothes are until they are tried on.</summary>
    void See(BagPage? page)
    {
        if (_seen != page && _seen != BagPage.Outfit)
            foreach (var kind in _seen?.Kinds ?? [])
                BagDataMgr.Instance.RemoveNewGetGoods(kind);
        _seen = page;
    }

    void Filter(ITEMQUALITY quality, ITEMTYPE kind)
    {
        if (_page == BagPage.Copies)
            UIBagPicks.InitUI([]); // whoever filters picks anew
        (_quality, _kind) = (quality, kind);
        UpdateUI();
    }

    /// <summary>A second click wears it.</summary>
    void Click(GoodsData goods)
    {
        if (_page == BagPage.Copies)
        {
            UIBagPicks.Turn(goods);
            Choose(goods.ID);
        }
        else if (goods.ID != _chosen || goods is not { Count: > 0, Type: not ITEMTYPE.Emotion })
            Choose(goods.ID);
        else if (!BagUse.IsUsed(goods, Avatar))
            BagUse.Change(goods, Avatar);
        else if (goods.Type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene)
            UIPopupTips.ShowLocalized("Bag_51");
    }

    void Choose(uint goods)
    {
        _chosen = goods;
        UpdateUI();
    }

    void UpdateUI()
    {
        if (_seen == null)
            return; // the bag has just appeared, and turns to its page next
        var avatar = Avatar;
        _goods = _page.Goods(avatar).FindAll(goods => (_quality == ITEMQUALITY.Null || goods.Quality == _quality)
            && (_kind == ITEMTYPE.Null || goods.Type == _kind));
        _shown = _goods.Find(goods => goods.ID == _chosen);
        if (avatar == null)
            _shown ??= _goods.Find(goods => BagUse.IsUsed(goods)) ?? _goods.FirstOrDefault();
        _chosen = _shown?.ID ?? 0;
        var isSelling = _page == BagPage.Copies;
        if (isSelling)
            UIBagPicks.InitUI(_goods);
        btnCopies.SetActive(!isSelling && SellItemData.Copies.Any());
        goEmpty.SetActive(_goods.Count == 0);
        qualityType.Node.SetActive(_quality != ITEMQUALITY.Null);
        qualityType.SetSpriteDynamic($"ui_ty_pz_{(int)_quality}");
        var isProps = _page == BagPage.Props;
        Fill(svfProps, isProps, goods => BagPropsData.CreatItem(goods, goods == _shown, goods.IsNewGet, param: true));
        Fill(svfGoods, !isProps, goods => BagSellData.CreatItem(goods, goods == _shown, goods.BaseData is { SellLimit: > 0 },
            isSelling ? UIBagPicks.IsPicked(goods) : BagUse.IsUsed(goods, avatar), cell => Click(cell.Data)));
        ShowChosen(isProps, isSelling);
    }

    void Fill<TCell>(ScrollViewFiller list, bool isShown, Func<GoodsData, TCell> cell)
    {
        list.Node.SetActive(isShown);
        list.ItemsParams = isShown ? _goods.Select(cell).Chunk(PerRow).ToList() : null;
        list.RefreshItems();
    }

    void ShowChosen(bool isProps, bool isSelling)
    {
        var avatar = Avatar;
        var seen = _shown ?? BagDataMgr.Instance.GetGoodsData(avatar?.CurrentSkinId ?? 0);
        UIBagAwardShow.Node.SetActive(seen != null);
        UIBagPropsInfo.Node.SetActive(_shown != null && isProps);
        btnSell.SetActive(!isSelling && _shown != null && SellItemData.SpareOf(_shown) > 0);
        var word = isProps || isSelling || _shown == null ? null : BagUse.ButtonOf(_shown, avatar);
        btnApply.SetActive(word != null);
        btnApplyTxt.Content = word ?? "";
        InUse.SetActive(!isProps && !isSelling && word == null && _shown is { Count: > 0 });
        if (seen != null)
            UIBagAwardShow.InitUI(seen, bShowDes: true, _page.Tab, avatar);
        if (isProps && _shown != null)
            UIBagPropsInfo.InitUI(BagPropsData.CreatItem(_shown, isChoose: true, isNew: false, param: true));
    }
}
