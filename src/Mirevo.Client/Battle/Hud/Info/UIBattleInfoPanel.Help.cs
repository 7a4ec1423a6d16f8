namespace Mirevo.Client.Battle;

public partial class UIBattleInfoPanel
{
    const string Wait = "Recommend_Onekey_WindowContent_4", NothingToDo = "Recommend_Onekey_WindowContent_3",
        ItemsDone = "Recommend_Onekey_WindowContent_2", PlacesDone = "Recommend_Onekey_WindowContent_1";

    /// <summary>The computer plays for the player, until it is told to stop.</summary>
    public Button Button_OpenTrust, Button_CancelTrust;
    public UIImageSwitch ImageSwitch_OpenTrust;

    /// <summary>The computer arranges the pieces, or the items.</summary>
    public Button Button_AutoPosition, Button_AutoEquip;
    public UIButtonCD BtnCD_AutoPosition, BtnCD_AutoEquip;

    /// <summary>Which proposal comes next, from 1.</summary>
    int _positionSolution = 1;

    /// <summary>The server knows how: a match without one has nobody to ask.</summary>
    static bool IsArrangeable => BattleLogicHelper.CreateInfo is { Workshop: null, IsOfflineModel: false,
        PvpMode: PVPMODE.Mirevo or PVPMODE.MirevoRank or PVPMODE.Custom or PVPMODE.TeamBattle or PVPMODE.TeamBattleRank };

    public void SetTrustActive(bool isActive)
    {
        if (BattleLogicHelper.MayAct)
            BattleLogicHelper.LockController.req_TrustShip(isActive);
    }

    public void RefreshPlayerTrustChange(bool isActive, bool showTips)
    {
        if (BattleLogicHelper.CreateInfo is not { IsWatch: false, TeamGroup: not TEAMGROUP.TypeObserver })
            return;
        if (showTips)
            UIBattleHelper.ShowErrorPopTips(isActive ? "Battle_Error_16" : "Battle_Error_17");
        var isAllowed = BattleLogicHelper.MayPlay;
        Button_OpenTrust.Node.SetActive(isAllowed);
        Button_CancelTrust.Node.SetActive(isAllowed && isActive && Player == BattleLogicHelper.HostPlayer); // elsewhere one leads home
        ImageSwitch_OpenTrust.SetImage(isActive ? 1 : 0);
    }

    /// <summary>Only between fights, and only if the player wants them.</summary>
    public void UpdateAutoBattleBtnsInfo()
    {
        var isAllowed = BattleLogicHelper.MayPlay && IsArrangeable
            && BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BUILD_FORMATION;
        Button_AutoPosition.Node.SetActive(isAllowed && GameSettings.Instance.AutoBattlePosition);
        Button_AutoEquip.Node.SetActive(isAllowed && GameSettings.Instance.AutoBattleEquip);
    }

    void RegisterHelp()
    {
        Button_OpenTrust.OnClick.Add(() => OnClickTrust(!Player!.IsTrust));
        Button_CancelTrust.OnClick.Add(() => OnClickTrust(false));
        Button_AutoPosition.OnClick.Add(() => OnClickArrange(AutoBattleType.position, BtnCD_AutoPosition));
        Button_AutoEquip.OnClick.Add(() => OnClickArrange(AutoBattleType.equip, BtnCD_AutoEquip));
        When(GameSettings.Instance.AutoBattleEquipChangeCallback, UpdateAutoBattleBtnsInfo);
        When(GameSettings.Instance.AutoBattlePositionChangeCallback, UpdateAutoBattleBtnsInfo);
    }

    void FreshHelp()
    {
        RefreshPlayerTrustChange(Player!.IsTrust, false);
        UpdateAutoBattleBtnsInfo();
    }

    void OnClickTrust(bool isActive)
    {
        SetTrustActive(isActive);
        AudioManager.PlayEffect("Sound/UI/commontab");
        if (BattleState2.IsInstanceActive)
            BattleState2.Instance.SendBattleQuorrInfo(QUORRTYPE.AutoBattle, [isActive ? 1 : 0]);
    }

    void OnClickArrange(AutoBattleType type, UIButtonCD pace)
    {
        if (!Util.OperateCD.IsOperate($"{nameof(UIBattleInfoPanel)}{type}", pace.IntervalTime * 1000))
        {
            UIPopupTips.ShowLocalized(Wait);
            return;
        }
        pace.Enter();
        if (_positionSolution > CfgDataMgr.Instance.CommonCfgInfo?.RecommendedPlanOfLineup)
            _positionSolution = 1;
        var question = Player!.GetAutoBattleCrossData(type, _positionSolution, Player.playerCPPCore.current_level);
        if (type == AutoBattleType.position
            ? question.play_chess_list.Count + question.hand_chess_list.Count == 0 : question.equip_list.Count == 0)
        {
            UIPopupTips.ShowLocalized(NothingToDo);
            return;
        }
        BattleConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqAutoBattleOp, new CSReqAutoBattleOP { CrossData = RecordJson.Write(question) }),
            reply => OnArranged(type, reply));
    }

    /// <summary>What comes after the fight has begun, or for another board, is too late.</summary>
    void OnArranged(AutoBattleType type, CSTcpMsg? reply)
    {
        if (IsDestroyed || Player is not { } player
            || BattleLogicHelper.Context is not { swigCPtr: not 0, currentPhase: ERoundPhase.RP_BUILD_FORMATION })
            return;
        var advice = RecordJson.Read(reply?.Rsp?.AutoBattleOP?.CrossData, typeof(AutoBattleRspCrossData)) as AutoBattleRspCrossData;
        if (advice is not { err_code: 0 })
        {
            Log.Error(
                $"The server has no advice for the player's {type}: {advice?.err_msg ?? reply?.Rsp?.ErrCode.ToString() ?? "no answer"}");
            return;
        }
        if (advice.request_id != player.ID)
            return;
        if (type == AutoBattleType.equip)
        {
            UIPopupTips.ShowLocalized(ArrangedPieces.Equip(BattleLogicHelper.LockController, advice) > 0 ? ItemsDone : NothingToDo);
            return;
        }
        UIBattleMirevoPresenter.Instance.ForceHiddenOverLimitEffect = true;
        ArrangedPieces.Place(BattleLogicHelper.LockController, advice);
        UIPopupTips.Show(Localization.GetText(PlacesDone, [_positionSolution++]));
    }
}
