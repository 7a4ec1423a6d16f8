namespace Mirevo.Client.Economy;

/// <summary>Looks into a chest: what it can hold and how likely that is. Opens or sells it.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIHallRandomBox")]
[Until(Stay.Page)]
public class UIHallRandomBox : MallPage<UIHallRandomBox, HallRandomBoxState>, IScreen<UIHallRandomBox>
{
    public Image AwardBoxImage;
    public Text textTitleBox, textDes, textComment;
    public UIChestOpenButton UIChestOpenButton;
    public Node Prices, Contents;
    public UIRandomBoxItem Item;
    public GoodsShow Show;
    public UIMallGoodsItemDes Des;

    readonly List<UIRandomBoxItem> _items = [];
    MallPrices _prices;
    GoodsDataBox _box;

    /// <summary>Null if it is looked at in the bag.</summary>
    MallGoods? _offer;

    int _chosen;

    /// <summary>Chests without contents have nothing to show.</summary>
    public static void OpenUI(GoodsData? data)
    {
        if (data is GoodsDataBox { IsOfSkins: true })
            UIHallChessSkinAwardShow.OpenUI(data);
        else if (data is GoodsDataBox { GetAllRandChestAward.Count: > 0 })
            HallState.Instance.Fsm.EnterState(HallRandomBoxState.Name, data);
    }

    public static void OpenUI(MallGoods offer)
    {
        if (offer.GoodsData is GoodsDataBox { IsOfSkins: true })
            UIHallMallChessSkinAwardShow.OpenUI(offer);
        else if (offer.GoodsData is GoodsDataBox { GetAllRandChestAward.Count: > 0 })
            HallState.Instance.Fsm.EnterState(HallRandomBoxState.Name, offer);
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
        _prices = new MallPrices(Prices);
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateUI);
    }

    void InitUI(GoodsDataBox box, MallGoods? offer)
    {
        (_box, _offer, _chosen) = (box, offer, 0);
        AwardBoxImage.SetSpriteDynamic(box.GetSpriteName(eSpriteSizeType.Null));
        (textTitleBox.Content, textDes.Content) = (box.Name, box.Des);
        UpdateUI();
        Choose(0);
    }

    /// <summary>The rarest come first: they are why one looks.</summary>
    void UpdateUI()
    {
        if (_box == null)
            return;
        var held = BagDataMgr.Instance.GetGoodsCount(_box.ID, "");
        textComment.Content = Localization.GetText("Bag_44", held);
        UIChestOpenButton.Node.SetActive(_offer == null && held > 0);
        UIChestOpenButton.SetData(_box, null);
        _prices.Show(_offer, hasReductions: true);
        var rows = _box.GetAllRandChestAward!;
        var all = rows.Sum(row => (float)row.Weight);
        while (_items.Count < rows.Count)
            _items.Add(Item.Node.Copy(Contents).Get<UIRandomBoxItem>()!);
        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].Node.SetActive(i < rows.Count);
            if (i < rows.Count)
                _items[i].Show(rows[i], rows[i].Weight / all, i == _chosen, i, Choose);
        }
    }

    void Choose(int place)
    {
        _chosen = place;
        UpdateUI();
        if (_items[place].Goods is not { } goods)
            return;
        Des.InitUI(goods, null);
        Show.Show(goods is GoodsDataExperienceCard { TargetExpGoods: { } lent } ? lent : goods);
    }
}

public class HallRandomBoxState : BriefScreenState<HallRandomBoxState, UIHallRandomBox>;
