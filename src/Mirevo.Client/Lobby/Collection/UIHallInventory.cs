namespace Mirevo.Client.Lobby;

/// <summary>The player's collection at a glance. Each part leads to its page.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIHallInventory")]
[Until(Stay.Page)]
public class UIHallInventory : UIMenu<UIHallInventory>, IScreen<UIHallInventory>
{
    public UIInventoryDropButton Player, Board, Chess, Avatar, Chat, Items;

    public static void OpenUI(object? arg = null) => HallState.Instance.Fsm.EnterState(HallInventoryState.Name, arg);

    public static void ShowUI(object? arg) => IsVisable = true;

    protected override void OnVisable()
    {
        UIToolBar.OpenUI(0, 2, showSwitchBtn: true);
        When(BackKey.Pressed, OnClose);
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateUI);
        UIPopupExperienceCardTips.OpenUI(BagDataMgr.Instance.GetExpTimeoutNeedShowDatas());
    }

    protected override void OnInvisable() => UIToolBar.IsVisable = false;

    static void OnClose()
    {
        if (HallState.IsInstanceActive)
            HallState.Instance.Fsm.GoBack();
    }

    void UpdateUI()
    {
        var bag = BagDataMgr.Instance;
        Lead(Player, AttachTab.UIHallBagChessPlayer, bag.GetUsingChessPlayer()?.CurrentSkinData);
        var board = SelfPlayerInfo.PlayerInfo.SceneId;
        Lead(Board, AttachTab.UIHallBagChessBoard, bag.GetGoodsData(board, "") ?? GoodsData.Create(board, 0));
        Lead(Avatar, AttachTab.UIHallBagAvatar);
        Lead(Chat, AttachTab.UIHallBagChat);
        Lead(Items, AttachTab.UIHallBagProps);
        Chess.InitUI(0, () => FunctionSkip.OpenUI(nameof(UIHallPicBook2), 0));
    }

    static void Lead(UIInventoryDropButton door, uint page, GoodsData? inUse = null) => door.InitUI(BagPage.Of(page).NewCount, () => UIHallBag.OpenUI(page), inUse);
}
