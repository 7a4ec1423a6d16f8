namespace Mirevo.Client.Economy;

/// <summary>A task of the pass: what to do, how far it is, and what it gives.</summary>
public class UIBattlePassportWeakTaskItem : UILink, IScrollViewFillItem
{
    const float PaleAlpha = .5f;

    public Text txtDes, txtProcess, txtTitle;
    public Image sliProcess;

    /// <summary>Place of the award, which is pale unless it can be collected.</summary>
    public CanvasGroup goGoodsTran;

    /// <summary>In the place of the button: collect, collected, or comes with a paid pass.</summary>
    public Node goBtnGet, goFinish, goLock;

    /// <summary>The ground of a challenge.</summary>
    public Node goChallenge;
    public Node goBtnUseCard, goRedPoint;

    /// <summary>Tells friends of a finished task; the mark says that this brings something today.</summary>
    public Node goBtnShare, goTips;

    UIGoodsItem? _goodsItem;
    BPTaskData? _taskData;

    public void SetFillParam(object? p, int idx)
    {
        if (p is not BPTaskData task)
            return;
        Get<RowEntrance>()?.Fill(idx);
        if (_taskData != task)
            ShowContent(_taskData = task);
        (txtProcess.Content, sliProcess.FillAmount) = (task.ProcessText, task.CurProgRatio);
        goBtnGet.SetActive(task.CanGot);
        goGoodsTran.Alpha = task.CanGot ? 1 : PaleAlpha;
        goFinish.SetActive(task.IsGot);
        goLock.SetActive(!task.IsUnlock);
        goRedPoint.SetActive(task.IsShowRedPoint);
        goBtnUseCard.SetActive(task is { IsFinish: false, IsUnlock: true, BaseData.TaskCardConsumes: [var card, ..] }
            && BagDataMgr.Instance.GetGoodsCount(card.Id, "") > 0);
        var share = task.BaseData.QuestShareType;
        goBtnShare.SetActive(task is { IsUnlock: true, IsFinish: true } && share != PassportShareType.Unknown
            && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_PassTask));
        goTips.SetActive(
            SelfPlayerInfo.ShareRewardIsGet((int)DailyShareType.PassTaskCommon + (int)share - (int)PassportShareType.Commonaward));
    }

    public void UseCard() => UIPopupTaskCard.OpenUI(_taskData);

    public void Share()
    {
        if (_taskData is { } task)
            UIShareCommon.OpenUI(task.BaseData.QuestShareType switch
            {
                PassportShareType.PsharTaskMoney => AttachTab.UISharePassTaskGetGold,
                PassportShareType.PsharTaskScatter => AttachTab.UISharePassTaskChessLvUp,
                PassportShareType.PsharTaskRecruitArmy => AttachTab.UISharePassTaskChessBuy,
                PassportShareType.PsharTaskArmyTeeth => AttachTab.UISharePassTaskWeapon,
                _ => AttachTab.UISharePassTaskGeneral,
            }, task);
    }

    /// <summary>Collects the award, or says why it can't be had.</summary>
    public void OnClickTask()
    {
        if (_taskData is not { } task)
            return;
        if (task.CanGot)
            BattlePassportMgr.Instance.ReqGetBPTaskAward(task.Id);
        else if (task.IsUnlock)
            UIPopupTips.ShowLocalized(task.IsGot ? "BattlePassport_Tips_8" : "BattlePassport_Tips_1");
        else
        {
            task.SetTaskRedPoint(false);
            goRedPoint.SetActive(false);
            UIBuyPassport.OpenFrom(PassportEventViewType.UIHallBattlePassport);
        }
    }

    void ShowContent(BPTaskData task)
    {
        (txtTitle.Content, txtDes.Content) = (task.Title, task.Des);
        goChallenge.SetActive(task.IsWeekChallenge);
        var award = task.BaseData.Awards.FirstOrDefault();
        goGoodsTran.Node.SetActive(award != null);
        if (award != null)
            UIGoodsItem.ShowAt(ref _goodsItem, goGoodsTran.Node, GoodsData.Create(award.Id, award.Count))?.SetCanClick(false);
    }
}
