namespace Mirevo.Client.Battle;

/// <summary>The computer arranges the pieces, or the items.</summary>
sealed class ArrangeButtons(UIBattleInfoPanel hud)
{
    const string TooSoon = "Recommend_Onekey_WindowContent_4", NothingToDo = "Recommend_Onekey_WindowContent_3",
        ItemsDone = "Recommend_Onekey_WindowContent_2", PlacesDone = "Recommend_Onekey_WindowContent_1";

    /// <summary>From 1.</summary>
    int _nextProposal = 1;

    /// <summary>The server knows how: a match without one has nobody to ask.</summary>
    static bool IsArrangeable => BattleLogicHelper.CreateInfo is { Workshop: null, IsOfflineModel: false,
        PvpMode: PVPMODE.Mirevo or PVPMODE.MirevoRank or PVPMODE.Custom or PVPMODE.TeamBattle or PVPMODE.TeamBattleRank };

    public void Register()
    {
        hud.Button_AutoPosition.OnClick.Add(() => OnClick(AutoBattleType.position, hud.BtnCD_AutoPosition));
        hud.Button_AutoEquip.OnClick.Add(() => OnClick(AutoBattleType.equip, hud.BtnCD_AutoEquip));
    }

    /// <summary>Only between fights, and only if the player wants them.</summary>
    public void Show()
    {
        var isAllowed = BattleLogicHelper.MayPlay && IsArrangeable
            && BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BUILD_FORMATION;
        hud.Button_AutoPosition.Node.SetActive(isAllowed && GameSettings.Instance.AutoBattlePosition);
        hud.Button_AutoEquip.Node.SetActive(isAllowed && GameSettings.Instance.AutoBattleEquip);
    }

    void OnClick(AutoBattleType type, UIButtonCD pace)
    {
        if (!UIBattleHelper.CheckMayAct())
            return;
        if (!Util.OperateCD.IsOperate($"{nameof(UIBattleInfoPanel)}{type}", pace.IntervalTime * 1000))
        {
            UIPopupTips.ShowLocalized(TooSoon);
            return;
        }
        pace.Enter();
        if (_nextProposal > CfgDataMgr.Instance.CommonCfgInfo?.RecommendedPlanOfLineup)
            _nextProposal = 1;
        var player = BattleLogicHelper.LockPlayer!;
        var question = player.GetAutoBattleCrossData(type, _nextProposal, player.playerCPPCore.current_level);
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
        if (hud.IsDestroyed || BattleLogicHelper.LockPlayer is not { } player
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
        UIPopupTips.Show(Localization.GetText(PlacesDone, [_nextProposal++]));
    }
}
