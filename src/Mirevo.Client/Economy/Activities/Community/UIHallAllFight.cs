/*
 * Shows a counter of everybody's matches, the gift that they work for and the player's own tasks.
 * Begin reads the pace of the counter and asks the server for numbers, which arrive in
 * SelfPlayerInfo.WeMatchInfo, where Show reads them. Meanwhile HookUpdate raises
 * _currentServerRound by itself, so this field is an estimate that can be ahead of the server.
 */
namespace Mirevo.Client.Economy;

/// <summary>The matches of all players on a counter, and what they bring.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallAllFight")]
public class UIHallAllFight : EventPage<CAllFight>
{
    const float RollTime = .5f;

    public Text TxtUltimateRound, txtSelfRound, txtBtnGet, txtReward;
    public Scoreboard ServerRoundboard;
    public GoodsStrip Gift;
    public GrayGraphics btnGet;
    public Node GoShare;
    public Image Bar;
    public ScrollViewFiller PnlExtra;
    public TaskRow Row;

    long _currentServerRound;

    /// <summary>Between two answers of the server the counter goes on by itself.</summary>
    float _addRoundDelta;
    int _addRoundNum;

    public override Action? ShowRuleClick =>
        static () => UIPopupRules.ShowLocalized(Localization.GetText("Activity_WeMatch_Info_Title"), "Activity_WeMatch_Info");

    public void GetServerGift()
    {
        if (Activity is not { AllServerTask: { } task } activity)
            return;
        // A gift for all also needs a finished task of the player's own. The texts below go from
        // unfinished to already collected, which leaves the last one for a gift that is finished
        // but not collected.
        if (task.CanGot && activity.HasHelped)
            task.ReqGetTaskAward();
        else
            UIPopupTips.ShowLocalized(!task.IsFinish
                ? "BattlePassport_Tips_1" : task.IsGot ? "BattlePassport_Tips_8" : "Activity_WeMatch_tips_1");
    }

    public void Share() => UIShareCommon.OpenUI(new object[] { AttachTab.UIShareActivity, (int)_currentServerRound });

    protected override void Begin(CAllFight activity)
    {
        var pace = GlobalConfig.Instance.WeMatchActivityConfig;
        (_addRoundDelta, _addRoundNum) = (pace.GetDeltaTime(), pace.GetAddRound());
        activity.ReqAllFightInfo();
    }

    protected override void Show(CAllFight activity)
    {
        GoShare.SetActive(OrskParam.IsParloOrCRChannel);
        txtReward.Content = $"X{CfgDataMgr.Instance.CommonCfgInfo?.ShareRewardPVPCountCount}";
        var known = SelfPlayerInfo.WeMatchInfo;
        // It never runs backwards while somebody looks at it.
        _currentServerRound = Math.Max(_currentServerRound, known.GlobalServerRound);
        ServerRoundboard.SetNumber(_currentServerRound, 0);
        txtSelfRound.Content = Localization.GetText("Activity_WeMatch_Own", known.PersonalRound);
        if (activity.AllServerTask is { } task)
            ShowGift(activity, task);
        PnlExtra.Template = Row.Node;
        PnlExtra.ItemsParams = activity.OwnTasks.ToList();
        PnlExtra.RefreshItems();
    }

    protected override void HookUpdate()
    {
        // An _addRoundNum of 0 stops the counting. The interval is checked last, so it isn't asked
        // while the client is offline; a delta of 2.5 is passed as 2500.
        if (_addRoundNum == 0 || HallConnector.Instance.State != HallConnector.ConnectionState.Online
            || !Util.OperateCD.IsOperate("AllFight", _addRoundDelta * 1000))
            return;
        _currentServerRound += _addRoundNum;
        ServerRoundboard.SetNumber(_currentServerRound, RollTime);
    }

    void ShowGift(CAllFight activity, TaskInfo task)
    {
        TxtUltimateRound.Content = Localization.GetText("Activity_WeMatch_Des", ((long)task.TargetProg).ToGroupedString());
        // The cast keeps the fraction: 750 of 1000 fills 0.75, where whole numbers would give 0. A
        // target of 0 counts as full and avoids the division. HookUpdate moves the counter but not
        // this bar.
        Bar.FillAmount = task.TargetProg <= 0 ? 1 : Math.Min(1, (float)_currentServerRound / task.TargetProg);
        Gift.Show(task.BaseData.Awards);
        var isReady = task.CanGot && activity.HasHelped;
        btnGet.SetGray(!isReady);
        txtBtnGet.Content = Localization.GetText(task.IsGot ? "Common_AlreadyGet" : isReady ? "Common_Get" : "Activity_WeMatch_tips_2");
    }
}
