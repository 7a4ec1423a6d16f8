namespace Mirevo.Client.Economy;

/// <summary>A task of the pass: what to do, how far it is, and what it gives.</summary>
public class UIBattlePassportWeakTaskItem : UILink, IScrollViewFillItem
{
    const float PaleAlpha = .5f;

    /// <summary>Of the text and the bar: open, finished.</summary>
    public Color[] ColDes = [];
    public Sprite[] SprSliFill = [];

    public Text txtDes, txtProcess, txtTitle;
    public Image sliProcess;

    /// <summary>How many of the tasks that follow each other are behind the player.</summary>
    public Text txtStage;

    /// <summary>Place of the award, which is pale unless it can be collected.</summary>
    public CanvasGroup goGoodsTran;

    /// <summary>Around an award that can be collected.</summary>
    public Node goEffect;

    /// <summary>In the place of the button: collect, collected, or comes with a paid pass.</summary>
    public Node goBtnGet, goFinish, goLock;

    /// <summary>The ground of a challenge, and the mark of a task that comes with a paid pass.</summary>
    public Node goChallenge, goChargeEffect;
    public Node goBtnUseCard, goRedPoint;

    /// <summary>Tells friends of a finished task. The marks say that this brings something today, more for hard tasks.</summary>
    public Node goBtnShare, goTips, goHardTips;

    UIGoodsItem? _goodsItem;
    BPTaskData? _taskData;

    public void SetFillParam(object? p, int idx)
    {
        if (p is not BPTaskData task)
            return;
        Get<RowEntrance>()?.Fill(idx);
        if (_taskData != task)
            ShowContent(_taskData = task);
        ShowProgress(task);
        ShowButtons(task);
        ShowShareReward();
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
            BattlePassportMgr.Instance.HideNotChargeRedPoint([task]);
            goRedPoint.SetActive(task.IsShowRedPoint);
            UIBuyPassport.OpenFrom(PassportEventViewType.UIHallBattlePassport);
        }
    }

    protected override void HookEnable() => When(SelfPlayerInfo.UpdateShareRewardTip, _ => ShowShareReward());

    void ShowContent(BPTaskData task)
    {
        txtDes.Content = task.Des;
        goChallenge.SetActive(task.IsWeekChallenge);
        goChargeEffect.SetActive(task.BaseData.IsCharge);
        var award = task.BaseData.Awards.FirstOrDefault();
        goGoodsTran.Node.SetActive(award != null);
        if (award != null)
            UIGoodsItem.ShowAt(ref _goodsItem, goGoodsTran.Node, GoodsData.Create(award.Id, award.Count))?.SetCanClick(false);
    }

    void ShowProgress(BPTaskData task)
    {
        var look = task.IsFinish ? 1 : 0;
        (txtTitle.Content, txtProcess.Content, txtStage.Content) = (task.Name, task.ProcessText, task.CurStageStr);
        (txtDes.Color, sliProcess.Sprite, sliProcess.FillAmount) = (ColDes[look], SprSliFill[look], task.CurProgRatio);
        txtStage.Node.SetActive(task is { IsFinish: false, IsUnlock: true });
        goGoodsTran.Alpha = task.CanGot ? 1 : PaleAlpha;
        _goodsItem?.SetShowCountOutlineEx(task.CanGot);
        goEffect.SetActive(task.CanGot);
        goRedPoint.SetActive(task.IsShowRedPoint);
    }

    void ShowButtons(BPTaskData task)
    {
        goBtnGet.SetActive(task.CanGot);
        goFinish.SetActive(task.IsGot);
        goLock.SetActive(!task.IsUnlock);
        goBtnUseCard.SetActive(task is { IsFinish: false, IsUnlock: true, BaseData.TaskCardConsumes: [var card, ..] }
            && BagDataMgr.Instance.GetGoodsCount(card.Id, "") > 0);
        goBtnShare.SetActive(task is { IsUnlock: true, IsFinish: true, BaseData.QuestShareType: not PassportShareType.Unknown }
            && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_PassTask));
    }

    void ShowShareReward()
    {
        var picture = _taskData == null ? null : ShareGifts.KindOf(_taskData.BaseData);
        var isNew = picture is { } kind && SelfPlayerInfo.ShareRewardIsGet((int)kind);
        goTips.SetActive(isNew && picture == DailyShareType.PassTaskCommon);
        goHardTips.SetActive(isNew && picture != DailyShareType.PassTaskCommon);
    }
}
