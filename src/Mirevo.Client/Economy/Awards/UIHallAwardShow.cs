namespace Mirevo.Client.Economy;

/// <summary>Presents goods on the stage. What the player has can be put on right here.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIHallAwardShow")]
[Until(Stay.Page)]
public class UIHallAwardShow : MallPage<UIHallAwardShow, HallAwardShowState>, IScreen<UIHallAwardShow>
{
    public GoodsShow Show;
    public UIMallGoodsItemDes Des;
    public Node btnUse, InUse;
    public Text btnUseTxt;

    GoodsData? _goods;

    /// <param name="canShare">Ignored: there is nobody to share it with.</param>
    public static void OpenUI(GoodsData? goodsData, bool canShare)
    {
        if (goodsData != null)
            HallState.Instance.Fsm.EnterState(HallAwardShowState.Name, goodsData);
    }

    public static void ShowUI(object? arg)
    {
        IsVisable = true;
        if (HasInstance && arg is GoodsData goods)
            Instance.InitUI(goods);
    }

    public void InitUI(GoodsData goods)
    {
        _goods = goods;
        Show.Show(goods);
        UpdateButton();
    }

    public void Use() => BagDataMgr.Instance.UsePopupwards(_goods);

    protected override void OnVisable()
    {
        base.OnVisable();
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateButton);
        When(BagDataMgr.Instance.GoodsUsingDlg, _ => UpdateButton());
    }

    void UpdateButton()
    {
        if (_goods is not { } goods)
            return;
        Des.InitUI(goods, null);
        InUse.SetActive(BagUse.IsUsed(goods));
        btnUse.SetActive(!InUse.ActiveSelf && BagDataMgr.Instance.GetGoodsCount(goods.ID, "") > 0 && BagDataMgr.Instance.NeedPopupwardsShow(goods, debug: false));
        btnUseTxt.Content = BagDataMgr.Instance.GetPopupwardsBtnWords(goods);
    }
}
