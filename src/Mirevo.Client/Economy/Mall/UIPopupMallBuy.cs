namespace Mirevo.Client.Economy;

/// <summary>Asks how many to buy.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupMallBuy")]
[Until(Stay.Page)]
public class UIPopupMallBuy : UIClosableMenu<UIPopupMallBuy>
{
    const int MostAtOnce = 99;

    public Text txtTitle, txtName, textDes, textCount;
    public Slider sliCnt;
    public Node Cell;
    public UIMallBoxBtn BuyBtn;

    MallConsume _curMallConsume;
    UIGoodsItem? _cell;
    int _allCount = 1, _curCount;
    bool _isMoving;

    int CurCount
    {
        set
        {
            _curCount = Math.Clamp(value, 1, _allCount);
            _isMoving = true;
            sliCnt.Value = (float)_curCount / _allCount;
            _isMoving = false;
            textCount.Content = $"{_curCount}";
            BuyBtn.InitUI(_curMallConsume, _curCount, Buy);
        }
    }

    public static void OpenUI(MallConsume _mallConsume, int buyCount, string title)
    {
        if (_mallConsume.consumeData == null)
            return;
        if (Left(_mallConsume) < 1)
        {
            UIPopupTips.ShowLocalized("HallMall_9");
            return;
        }
        ShowPopup();
        if (HasInstance)
            Instance.Fill(_mallConsume, buyCount, title);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        var links = Get<UILink>()!;
        links.AddClickEvent("btnDec", () => CurCount = _curCount - 1);
        links.AddClickEvent("btnAdd", () => CurCount = _curCount + 1);
        sliCnt.OnChanged.Add(share =>
        {
            if (!_isMoving)
                CurCount = (int)MathF.Ceiling(share * _allCount);
        });
        BagDataMgr.Instance.LoginDlg.Add(Close);
    }

    protected override void OnUninitialize()
    {
        base.OnUninitialize();
        BagDataMgr.Instance.LoginDlg.Remove(Close);
    }

    /// <summary>How many the player may still buy.</summary>
    static long Left(MallConsume offer) => offer.MallGoodsData is { MallGoods: { SellCountLimit: not 0 and var limit }, BuyCount: var bought }
        && MallGoods.CanRepeatedBuy(offer.MallGoodsData, offer.goodsData) ? (long)limit - bought : MostAtOnce;

    void Fill(MallConsume offer, int count, string title)
    {
        var goods = offer.goodsData!;
        (_curMallConsume, _allCount) = (offer, (int)Math.Min(Left(offer), MostAtOnce));
        (txtTitle.Content, txtName.Content, textDes.Content) = (title, goods.Name, goods.Des);
        txtName.Color = GlobalConfig.Instance.GetQualityColor((int)goods.Quality);
        if ((_cell ??= UIBattleHelper.GetUIGoodsItem()) is { } cell)
        {
            cell.Node.ResetTransfrom(Cell);
            cell.InitUI(goods, null, bDefCB: false);
            cell.SetShowTypeMark(false);
        }
        CurCount = count;
    }

    /// <summary>The purchase goes on as long as this window is open, because otherwise it would ask again.</summary>
    void Buy(MallConsume? offer, int count)
    {
        FunctionSkip.OnMallGoodsBuyClick(offer, count);
        Close();
    }
}
