namespace Mirevo.Client.Battle;

/// <summary>New cards for an item instead of gold.</summary>
public partial class UIHeroSelectPanel
{
    /// <summary>Takes the place of the button for gold as long as there is such an item.</summary>
    public Button BtnFresh_Low;

    /// <summary>Deals with the odds of a higher level.</summary>
    public Button BtnFresh_Advanced;
    public Text TxtFresh_Low, TxtFresh_Advanced;
    public UIButtonCD BtnCD_Low, BtnCD_Advanced;

    void InitItemButtons()
    {
        BtnFresh_Low.OnClick.Add(() => UseItem(LowRefreshHeroConsumablesID, BtnCD_Low));
        BtnFresh_Advanced.OnClick.Add(() => UseItem(AdvanceRefreshHeroConsumablesID, BtnCD_Advanced));
    }

    void FreshItemButtons()
    {
        var mayDeal = BattleLogicHelper.MayPlay && !IsForbiddenFreshButton;
        var (low, advanced) =
            (UIBattleHelper.CalcEquipCount(LowRefreshHeroConsumablesID), UIBattleHelper.CalcEquipCount(AdvanceRefreshHeroConsumablesID));
        BtnFresh_Low.Node.SetActive(mayDeal && low > 0);
        BtnFresh_Advanced.Node.SetActive(mayDeal && IsOpen && advanced > 0);
        TxtFresh_Low.Content = Utility.ToCachedString(low);
        TxtFresh_Advanced.Content = Utility.ToCachedString(advanced);
    }

    void UseItem(uint item, UIButtonCD pause)
    {
        if (!UIBattleHelper.CheckMayAct())
            return;
        if (!Util.OperateCD.IsOperate(RefreshPace, pause.IntervalTime * 1000)
            || BattleLogicHelper.LockController is not { swigCPtr: not 0 } controller)
            return;
        pause.Enter();
        if (UIBattleHelper.GetFirstEquip(item) is not 0 and var handle)
        {
            controller.req_ConsumeItem((int)handle);
            AudioManager.PlayEffect("Sound/UI:refresh");
        }
        else
            FreshItemButtons();
    }
}
