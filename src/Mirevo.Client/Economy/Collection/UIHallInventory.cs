namespace Mirevo.Client.Economy;

/// <summary>The player's collection at a glance. Each part leads to its page.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIHallInventory")]
[Until(Stay.Page), Bar(ToolBarShowType.All, ToolBarShowType2.Friend)]
public class UIHallInventory : UIMenu<UIHallInventory>, IScreen<UIHallInventory>
{
    public UIInventoryDropButton Player, Board, Chess, Avatar, Chat, Items, Recycle;

    public static void OpenUI(object? arg = null) => HallInventoryState.Enter(arg);

    public static void ShowUI(object? arg) => IsVisable = true;

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClose);
        Follow(UpdateUI, BagDataMgr.Instance.DataChangeDlg, BagDataMgr.Instance.NewGetGoodsDlg,
            ChessCardResManager.Instance.NewStarsChanged);
        UIPopupExperienceCardTips.OpenUI(BagDataMgr.Instance.GetExpTimeoutNeedShowDatas());
    }

    static void OnClose() => HallInventoryState.GoBack();

    void UpdateUI()
    {
        var bag = BagDataMgr.Instance;
        Show(Player, AttachTab.UIHallBagChessPlayer, bag.GetUsingChessPlayer()?.CurrentSkinData);
        var board = SelfPlayerInfo.PlayerInfo.SceneId;
        Show(Board, AttachTab.UIHallBagChessBoard, bag.GetGoodsData(board) ?? GoodsData.Create(board, 0));
        Show(Avatar, AttachTab.UIHallBagAvatar, GoodsData.Create(SelfPlayerInfo.PlayerInfo.headIconId, 0));
        Show(Chat, AttachTab.UIHallBagChat);
        Show(Items, AttachTab.UIHallBagProps);
        Recycle.Node.SetActive(SellItemData.Copies.Any());
        Recycle.InitUI(InventoryDropData.Creat("", nameof(UIHallBag), "", bag.GetAllCanSellNewGoodsCnt(), 0, AttachTab.UIHallBagSell),
            Enter);
        Chess.InitUI(InventoryDropData.Creat("", "UIHallPicBook2", "", ChessCardResManager.Instance.NewsCount, 0, 0), Enter);
    }

    static void Show(UIInventoryDropButton door, uint page, GoodsData? inUse = null) => door.InitUI(
        InventoryDropData.Creat(inUse?.GetSpriteName(eSpriteSizeType.Big) ?? "", nameof(UIHallBag), inUse?.Name ?? "",
            BagPage.Of(page).NewCount, (int?)inUse?.Quality ?? 0, page), Enter);

    static void Enter(InventoryDropData door) => FunctionSkip.OpenUI(door.tagName, door.tabName);
}
