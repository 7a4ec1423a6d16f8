namespace Mirevo.Client.Battle;

public partial class UIBattleInfoPanel
{
    const float GreyTime = .8f;

    /// <summary>Leaves the match when the player is out.</summary>
    public Button Button_OverStage;

    /// <summary>Back to the own board.</summary>
    public Button Button_BackHost;
    public Button Button_Set, Button_Record, Button_BaiKe;

    /// <summary>What belongs to the game and not to the match.</summary>
    public Node Rect_SetPanel;

    /// <summary>Only in pairs.</summary>
    public UIGiveUpTips GiveUpTip;

    bool _isHostOut, _isShownOut, _isNeedCheckUnmannedControl, _isOver;

    /// <summary>Somebody has lost the connection.</summary>
    public void OnPlayerOffline() => _isNeedCheckUnmannedControl = true;

    void RegisterViews()
    {
        Button_OverStage.OnClick.Add(OnClickLeaveBattleButton);
        Button_BackHost.OnClick.Add(OnClickBackHostButton);
        Button_Set.OnClick.Add(OnOpenSetView);
        Button_BaiKe.OnClick.Add(OnOpenPicBook);
        Button_Record.OnClick.Add(OnClickRecord);
        foreach (var hidden in (ReadOnlySpan<Button>)[Button_OverStage, Button_BackHost, Button_OpenTrust, Button_CancelTrust])
            hidden.Node.SetActive(false);
    }

    /// <summary>Who is out may leave; who looks at another board may return.</summary>
    void FreshFinishView()
    {
        var (host, isWatch) = (BattleLogicHelper.HostPlayer, BattleLogicHelper.CreateInfo is { IsWatch: true });
        if (BattleLogicHelper.IsHostOut != _isHostOut)
        {
            _isHostOut = !_isHostOut;
            Button_OverStage.Node.SetActive(_isHostOut);
            ShowExp(isPlaying: !Player!.playerCPPCore.is_dead);
        }
        Button_BackHost.Node.SetActive(host is not null && !isWatch && !_isHostOut && Player != host);
        if (Player!.playerCPPCore.is_dead != _isShownOut)
            ShowOut(_isShownOut = !_isShownOut);
    }

    /// <summary>Nothing can be done on the board of a player who is out.</summary>
    void ShowOut(bool isOut)
    {
        var views = UISwitchViewControl.Instance;
        if (isOut)
            views.CloseAllActiveView();
        UIBattleEquipPanel.Instance.SetEquipButonActive(!isOut);
        Button_Store.Node.SetActive(!isOut);
        ShowExp(isPlaying: !isOut);
        UIHeroSelectPanel.Instance.FreshButtons();
        FreshHelp();
        foreach (var panel in (ReadOnlySpan<Node>)[UIBattleGroupBuffPanel.Instance.Node, UIBattleDPSPanel.Instance.Node])
            if (isOut)
                views.CloseView(panel, false);
            else
                views.OpenView(panel);
        if (!isOut)
        {
            ScreenEffectManager.Instance.RemovePostTreatmentEffect(EPostTreatmentType.BlackAndWhite, EScreenCameraType.Scene, GreyTime);
            return;
        }
        views.CloseView(UIHeroSelectPanel.Instance.Node, false);
        if (Player == BattleLogicHelper.HostPlayer)
            ScreenEffectManager.Instance.AddPostTreatmentEffect(EPostTreatmentType.BlackAndWhite, EScreenCameraType.Scene, GreyTime);
    }

    /// <summary>Nobody is left whom one could watch.</summary>
    void FreshBattleUnmannedControl()
    {
        if (!_isNeedCheckUnmannedControl)
            return;
        _isNeedCheckUnmannedControl = false;
        if (BattleLogicHelper.CreateInfo is not { IsWatch: true }
            || BattleLogicHelper.PlayerList.Exists(static player => player.playerCPPCore.online_status))
            return;
        AudioManager.PlayEffect("Sound/UI/leavecheeseboard");
        UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("Battle_Error_18"),
            Localization.GetText("Common_Ok"), static _ =>
            {
                if (BattleState2.IsInstanceActive)
                    BattleState2.Instance.WatchPlayerLeaveBattle();
            });
    }

    /// <summary>Otherwise a server says that the match is over.</summary>
    void EndOfflineMatch()
    {
        if (_isOver || BattleLogicHelper.CreateInfo is not { IsOfflineModel: true }
            || BattleLogicHelper.Context.currentPhase != ERoundPhase.RP_GAME_OVER
            || BattleLogicHelper.HostPlayer is not { } host
            || BattleLogicHelper.PlayerList.Exists(static player => player is { playerCPPCore.is_dead: false, IsFighting: true }))
            return;
        _isOver = true;
        UIBattlePlayerFinish.ShowAllFinish((uint)host.playerCPPCore.rank + 1);
    }

    static void OnClickLeaveBattleButton()
    {
        AudioManager.PlayEffect("Sound/UI/leavecheeseboard");
        UIPopupDialog.Confirm(Localization.GetText("Battle_Finish_1"), static () =>
        {
            if (GuideManager.IsGuide)
            {
                GuideManager.Instance.LeaveGuide();
                return;
            }
            PvpStatusManager.Instance.ReqBattleCampResuit();
            BattleState2.Instance.ProcessLeaveBattle();
        }, yes: "Battle_Finish_2", no: "Battle_Finish_3");
    }

    static void OnClickBackHostButton()
    {
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(BattleLogicHelper.HostPlayer!);
    }

    static void OnOpenSetView()
    {
        AudioManager.PlayEffect("Sound/UI/General_Button_2");
        UIBattleMenu.Show();
    }

    static void OnOpenPicBook()
    {
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        UIBattlePicBook.OpenUI(AttachTab.UIPicBookBattleHero);
    }

    static void OnClickRecord()
    {
        var record = UIMatchRecordPanel.Instance;
        if (record.IsOpen)
            UISwitchViewControl.Instance.CloseView(record.Node, true);
        else
            UISwitchViewControl.Instance.OpenView(record.Node);
    }
}
