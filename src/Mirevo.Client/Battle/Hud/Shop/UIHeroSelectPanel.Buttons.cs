namespace Mirevo.Client.Battle;

public partial class UIHeroSelectPanel
{
    /// <summary>Items that deal new cards.</summary>
    public const int LowRefreshHeroConsumablesID = 6063, AdvanceRefreshHeroConsumablesID = 6064;

    /// <summary>All ways to new cards share one pace.</summary>
    const string RefreshPace = "UIBattleHeroSelectRefreshCD";

    public UIGuideTipConfig GuideButton_Fresh, GuideButton_Lock;
    public Text Text_FreshGold;
    public UIButtonCD ButtonCD_Fresh;
    public UIImageSwitch ImageSwitch_Lock;

    bool _isLock;

    /// <summary>Called with the player who has asked for it. Letting the cards go again doesn't count.</summary>
    public readonly Signal<ChessPlayerBridge> LockStoreCallback = new(), RefreshStoreCallback = new();

    void RegisterButtons()
    {
        UIBubbleTips.RegisterButton(GuideButton_Fresh.Node, OnClickFresh, static () => Help("Battle_Title_Refresh", "Battle_Tips_13"));
        UIBubbleTips.RegisterButton(GuideButton_Lock.Node, OnClickLock, static () => Help("Battle_Title_Lock", "Battle_Tips_14"));

        static TextBubbleTipData Help(string title, string text) => new(Localization.GetText(title), "", Localization.GetText(text));
    }

    public void FreshButtons()
    {
        FreshItemButtons();
        GuideButton_Fresh.Node.SetActive(BattleLogicHelper.MayPlay && !IsForbiddenFreshButton && !BtnFresh_Low.Node.ActiveSelf);
        GuideButton_Lock.Node.SetActive(BattleLogicHelper.MayPlay && !IsForbiddenLockButton);
        Text_FreshGold.Content = Utility.ToCachedString(RefreshCost);
        FreshFobbles();
    }

    void OnClickFresh()
    {
        if (!UIBattleHelper.CheckMayAct())
            return;
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        if (Player!.playerCPPCore.current_gold < RefreshCost)
        {
            UIBattleHelper.ShowErrorPopTips(BattleError.NoGold);
            return;
        }
        GuideButton_Fresh.GuideData.ConfirmCallback = () => Refresh(ButtonCD_Fresh);
        UISecondaryPopupView.OpenView(GuideButton_Fresh.GuideData);
    }

    void Refresh(UIButtonCD pause)
    {
        if (!Util.OperateCD.IsOperate(RefreshPace, pause.IntervalTime * 1000)
            || BattleLogicHelper.LockController is not { swigCPtr: not 0 } controller)
            return;
        pause.Enter();
        if (FobblesHelper.FobblesModeEnable)
            controller.req_RefeshShopWithMoney();
        else
            controller.req_RefeshShop();
        AudioManager.PlayEffect("Sound/UI:refresh");
        Open();
        RefreshStoreCallback.Invoke(Player!);
    }

    void OnClickLock()
    {
        if (!UIBattleHelper.CheckMayAct())
            return;
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        if (_isLock)
        {
            Lock(false);
            return;
        }
        GuideButton_Lock.GuideData.ConfirmCallback = () => Lock(true);
        UISecondaryPopupView.OpenView(GuideButton_Lock.GuideData);
    }

    void Lock(bool isLocked)
    {
        if (BattleLogicHelper.LockController is not { swigCPtr: not 0 } controller)
            return;
        controller.req_SetShopRefreshLock(isLocked);
        if (isLocked)
            LockStoreCallback.Invoke(Player!);
    }

    /// <summary>The sign follows the shop, not the click.</summary>
    void FreshLock(bool isLocked)
    {
        if (isLocked == _isLock)
            return;
        _isLock = isLocked;
        UIBattleInfoPanel.Instance.SetStoreTipsLockTipActive(isLocked);
        ImageSwitch_Lock.SetImage(isLocked ? 1 : 0);
    }
}
