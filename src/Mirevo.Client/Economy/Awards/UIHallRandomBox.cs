namespace Mirevo.Client.Economy;

/// <summary>Looks into a chest: what it can hold and how likely that is. Opens or sells it.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIHallRandomBox")]
[Until(Stay.Page)]
public class UIHallRandomBox : MallPage<UIHallRandomBox, HallRandomBoxState>, IScreen<UIHallRandomBox>
{
    const float Every = 1;

    /// <summary>Chosen as soon as a chest is shown that can hold it.</summary>
    public static GoodsData? clickData;

    public Image AwardBoxImage;
    public Text textTitleBox, textDes, textComment, textTime;
    public Node picTime;
    public UIChestOpenButton UIChestOpenButton;
    public Node Prices, Contents;
    public UIRandomBoxItem Item;
    public UIRandAwardShow UIRandAwardShow;

    /// <summary>What comes on top after a number of chests.</summary>
    public Node Extras;
    public UIRandomAwardItem RandomAwardItem;
    public Text txtOpened;

    readonly List<UIRandomBoxItem> _items = [];
    List<RandChestAward> _contents = [];
    readonly List<UIRandomAwardItem> _extras = [];
    MallPrices _prices;
    GoodsDataBox _box;

    /// <summary>Null if it is looked at in the bag.</summary>
    MallGoods? _offer;

    OfferClock _clock;
    int _chosen;

    /// <summary>Chests without contents have nothing to show.</summary>
    public static void OpenUI(GoodsData? data)
    {
        if (data is GoodsDataBox { IsOfSkins: true })
            UIHallChessSkinAwardShow.OpenUI(data);
        else if (data is GoodsDataBox { GetAllRandChestAward.Count: > 0 })
            HallRandomBoxState.Enter(data);
    }

    public static void OpenUI(MallGoods offer)
    {
        if (offer.GoodsData is GoodsDataBox { IsOfSkins: true })
            UIHallMallChessSkinAwardShow.OpenUI(offer);
        else if (offer.GoodsData is GoodsDataBox { GetAllRandChestAward.Count: > 0 })
            HallRandomBoxState.Enter(offer);
    }

    public static void ShowUI(object? arg)
    {
        IsVisable = true;
        if (HasInstance && (arg as MallGoods)?.GoodsData is GoodsDataBox sold)
            Instance.InitUI(sold, (MallGoods)arg);
        else if (HasInstance && arg is GoodsDataBox box)
            Instance.InitUI(box, null);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Item.Node.SetActive(false);
        RandomAwardItem.Node.SetActive(false);
        _prices = new MallPrices(Prices);
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateUI);
        Repeat(RefreshTime, Every, Every);
    }

    /// <summary>What the player has already comes last.</summary>
    void InitUI(GoodsDataBox box, MallGoods? offer)
    {
        (_box, _offer) = (box, offer);
        _contents = [.. box.GetAllRandChestAward!.OrderBy(row => UIRandomBoxItem.IsOwned(row.AwardItem.Id))];
        AwardBoxImage.SetSpriteDynamic(box.GetSpriteName(eSpriteSizeType.Null));
        (textTitleBox.Content, textDes.Content) = (box.Name, box.Des);
        var wanted = clickData == null ? 0 : Math.Max(0, _contents.FindIndex(row => row.AwardItem.Id == clickData.ID));
        clickData = null;
        Choose(wanted);
    }

    void UpdateUI()
    {
        if (_box == null)
            return;
        var held = BagDataMgr.Instance.GetGoodsCount(_box.ID);
        textComment.Content = _offer?.LimitText ?? Localization.GetText("Bag_44", held);
        UIChestOpenButton.Node.SetActive(_offer == null && held > 0);
        UIChestOpenButton.SetData(_box, null);
        _prices.Show(_offer is { State: OfferState.ForSale } ? _offer : null, hasReductions: true);
        UpdateExtras();
        RefreshTime();
        // What the player has for good comes again only once nothing new is left.
        var hasNew = _contents.Exists(row => row.Weight > 0 && IsNew(row));
        float WeightOf(RandChestAward row) => hasNew && !IsNew(row) ? 0 : row.Weight;
        var all = _contents.Sum(WeightOf);
        var givesAll = _contents.Count(row => WeightOf(row) > 0) <= _box.PropData?.RandCount;
        float ChanceOf(RandChestAward row) => givesAll ? Math.Min(1, WeightOf(row)) : WeightOf(row) / all;
        _items.ShowFor(_contents, Item, Contents, (item, row) => item.InitUI(row, ChanceOf(row), row == _contents[_chosen],
            () => Choose(_contents.IndexOf(row))));
    }

    static bool IsNew(RandChestAward row) =>
        row.Isrepeat || !UIRandomBoxItem.IsOwned(row.AwardItem.Id) || !BagDataMgr.Instance.IsOwnedForGood(row.AwardItem.Id);

    /// <summary>Until the end of a sale.</summary>
    public void RefreshTime() => _clock.Show(_offer is { IsSale: true } ? _offer.NextChange : 0, textTime, picTime);

    public void ShowRules()
    {
        var rates = (_box.PropData?.ShowDropRate ?? "").Split(',');
        var text = _box.PropData is { RandCount: < 2 } && rates.Length > 2
            ? $"{Localization.GetText("GachaDes_D_5", true)}\n{Localization.GetText("GachaDes_F_Rate", [.. rates])}"
            : _box.Des;
        if (text == "")
            UIPopupRules.ShowLocalized(_box.Name, "Bag_RandomBox");
        else
            UIPopupRules.Show(_box.Name, tips: text);
    }

    void UpdateExtras()
    {
        var (opened, steps) = (BagDataMgr.Instance.GetChestChout(_box.ID),
            CfgDataMgr.Instance.GetCumulativeDataById(_box.PropData?.CumulativeRewardId ?? 0)?.Cumulative ?? []);
        txtOpened.Node.SetActive(steps.Count > 0);
        txtOpened.Content = Localization.GetText("Chest_Opened", opened);
        _extras.ShowFor(steps, RandomAwardItem, Extras, (item, step) => item.InitUI(step, opened));
    }

    void Choose(int place)
    {
        _chosen = place;
        UpdateUI();
        if (_items[place].Goods is { } goods)
            UIRandAwardShow.InitUI(goods, OnClickShow);
    }

    /// <summary>Shows the chosen thing in a window of its own, and again here when the player comes back.</summary>
    void OnClickShow(GoodsData goods)
    {
        clickData = goods;
        if (goods.Type == ITEMTYPE.RandChest)
            UIRandomBoxInfo.OpenUI(goods, Math.Max(0, goods.Count - BagDataMgr.Instance.GetChestChout(_box.ID)));
        else
            UIHallAwardShow.OpenUI(goods, canShare: false);
    }
}

public class HallRandomBoxState : BriefScreenState<HallRandomBoxState, UIHallRandomBox>;
