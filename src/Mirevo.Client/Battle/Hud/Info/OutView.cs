namespace Mirevo.Client.Battle;

/// <summary>Who is out may leave; who looks at another board may return.</summary>
sealed class OutView(UIBattleInfoPanel hud, ExperienceBar experience)
{
    const float GreyTime = .8f;

    bool _isHostOut, _isShownOut;

    public void Register()
    {
        hud.Button_OverStage.OnClick.Add(OnClickLeave);
        hud.Button_BackHost.OnClick.Add(OnClickBack);
        foreach (var hidden in (ReadOnlySpan<Button>)[hud.Button_OverStage, hud.Button_BackHost, hud.Button_OpenTrust,
            hud.Button_CancelTrust])
            hidden.Node.SetActive(false);
    }

    public void Update()
    {
        var (host, isWatch) = (BattleLogicHelper.HostPlayer, BattleLogicHelper.CreateInfo is { IsWatch: true });
        var shown = BattleLogicHelper.LockPlayer!;
        if (BattleLogicHelper.IsHostOut != _isHostOut)
        {
            _isHostOut = !_isHostOut;
            hud.Button_OverStage.Node.SetActive(_isHostOut);
            experience.Show(isPlaying: !shown.playerCPPCore.is_dead);
        }
        hud.Button_BackHost.Node.SetActive(host is not null && !isWatch && !_isHostOut && shown != host);
        if (shown.playerCPPCore.is_dead != _isShownOut)
            Show(_isShownOut = !_isShownOut);
    }

    /// <summary>Nothing can be done on the board of a player who is out.</summary>
    void Show(bool isOut)
    {
        var views = UISwitchViewControl.Instance;
        if (isOut)
            views.CloseAllActiveView();
        UIBattleEquipPanel.Instance.SetEquipButonActive(!isOut);
        hud.Button_Store.Node.SetActive(!isOut);
        experience.Show(isPlaying: !isOut);
        UIHeroSelectPanel.Instance.FreshButtons();
        hud.FreshHelp();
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
        if (BattleLogicHelper.LockPlayer == BattleLogicHelper.HostPlayer)
            ScreenEffectManager.Instance.AddPostTreatmentEffect(EPostTreatmentType.BlackAndWhite, EScreenCameraType.Scene, GreyTime);
    }

    /// <summary>There are no results to see if the player was out already, and has come back after the game had ended.</summary>
    static void OnClickLeave()
    {
        AudioManager.PlayEffect("Sound/UI/leavecheeseboard");
        var question = PvpStatusManager.Instance.pvpCombatSettlement != null ? "Battle_Finish_1" : "UIBattle_Info_22";
        UIPopupDialog.Confirm(Localization.GetText(question), static () =>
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

    static void OnClickBack()
    {
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(BattleLogicHelper.HostPlayer!);
    }
}
