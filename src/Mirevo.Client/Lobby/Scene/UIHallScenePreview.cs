namespace Mirevo.Client.Lobby;

/// <summary>Presents a board as it is in a match.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIHallScenePreview")]
[Until(Stay.Page)]
public class UIHallScenePreview : BoardPage<UIHallScenePreview, HallScenePreviewState>, IScreen<UIHallScenePreview>
{
    public UIMallGoodsItemDes Des;
    public Node btnUse, InUse;

    GoodsData? _goods;

    protected override GoodsData? Board => _goods;

    public static void OpenUI(GoodsData? goodsData)
    {
        if (goodsData != null)
            HallState.Instance.Fsm.EnterState(HallScenePreviewState.Name, goodsData);
    }

    public static void ShowUI(object? arg)
    {
        IsVisable = true;
        if (!HasInstance || arg is not GoodsData goods)
            return;
        Instance._goods = goods;
        Instance.ShowBoard();
        Instance.UpdateButton();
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
        btnUse.SetActive(!InUse.ActiveSelf && BagDataMgr.Instance.GetGoodsCount(goods.ID, "") > 0);
    }
}

public class HallScenePreviewState : BriefScreenState<HallScenePreviewState, UIHallScenePreview>;
