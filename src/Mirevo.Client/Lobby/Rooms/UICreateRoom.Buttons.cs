using System.Collections;

namespace Mirevo.Client.Lobby;

public partial class UICreateRoom
{
    const float LongTip = 3, FoldTime = .2f;

    /// <summary>How long the room waits for a computer player.</summary>
    const float FillTime = 5;

    public void SwapSeats() => _swapper.IsChangeSlotState = !_swapper.IsChangeSlotState;

    public void AddComputer() => Do(() => Team.ReqAddRoomAI(isAuto: false, -1, null));

    public void Shuffle() => Do(Team.ReqRefreshSlot);

    public void OpenSettings() => Do(() => UIHallBaseCreateRoomSet.OpenUI(_customInfo.SettingData));

    public void Chat() => Do(() => UIChat.OpenUI(EChatType.TEAM_CHAT));

    public void Invite() => Do(() => UIHallSocialPanel.OpenUI(Node));

    public void Begin() => Do(OnClickStartChessBtn);

    public void ShowInvitations() => Do(UIPopupTeamInvites.OpenUI);

    public void PutReward() => Do(UIWorkshopRoomPutRewardPopup.OpenUI);

    /// <summary>Shows the rules over the seats, or hides them again.</summary>
    public void Unfold()
    {
        var isOpen = RulesText.Node.ActiveSelf;
        RulesText.Node.SetActive(!isOpen);
        Tween.SizeDelta(TopArea, TopArea.SizeDelta with { Y = isOpen ? _foldedHeight : TopAreaH }, FoldTime);
        Arrow.LocalAngles = new Vector3(0, 0, isOpen ? -90 : 90);
    }

    /// <summary>Everything else ends the swapping of seats.</summary>
    void Do(Action action)
    {
        _swapper.IsChangeSlotState = false;
        action();
    }

    public void OnClose() => RoomSeatMenu.AskToLeave();

    void OnClickStartChessBtn()
    {
        if (!Team.HasTeam)
            HallState.GoBack();
        else if (Team.IsCaptain(SelfPlayerInfo.UserId))
        {
            if (CanStart())
                CMatch.ReqCustomPVPMessage(PVPMODE.Custom, _customInfo.CustomSubModeUint);
        }
        else
            Team.ReqTeamReady(!Team.IsReady(SelfPlayerInfo.UserId ?? ""));
    }

    /// <summary>Tells the captain what is missing.</summary>
    bool CanStart()
    {
        if (_customInfo.WorkshopIsValid && !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchOpenplat)
            || !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.MakeRoom))
            return false;
        if (!ModeMgr.Instance.CheckModeIsOpen(_customInfo.CustomSubMode))
            return Refuse(Localization.GetText("Mode_Tips_5"));
        var campSize = CfgDataMgr.Instance.GetModeSupportCampPlayerCount(_customInfo.CustomSubModeUint);
        var least = campSize < 2 ? 2 : _customInfo.GetValidCampCount(campSize) >= 2 ? 0 : campSize * 2;
        if (Team.MemberIds.Count < least)
            return Refuse(Localization.GetText("Create_Room_Tips_6", least));
        var most = CfgDataMgr.Instance.GetModeSupportMaxPlayerCount(_customInfo.CustomSubMode);
        if (Team.MemberIds.Count > most)
            return Refuse(Localization.GetText("Create_Room_Tips_Content_28", most));
        if (!Team.IsAllReady)
            return Refuse(TeamTexts.WhoIsNotReady("Create_Room_Tips_0"));
        if (campSize < 2 || LonelySeats().Count == 0)
            return true;
        UIPopupDialog.Confirm(Localization.GetText("Create_Room_Tips_Content_10"), () =>
        {
            if (!IsDestroyed)
                StartRoutine(SupplementarySlotAi());
        }, title: "Create_Room_Tips_Content_9", yes: "Common_Ok");
        return false;
    }

    static bool Refuse(string reason)
    {
        UIPopupTips.Show(reason, LongTip);
        return false;
    }

    /// <summary>Free seats beside somebody who has no partner.</summary>
    List<int> LonelySeats()
    {
        var seats = new List<int>();
        for (var slot = 0; slot + 1 < _customInfo.RoomPlayerDict.Count; slot += 2)
        {
            var (isFree, isPartnerFree) = (_customInfo.RoomPlayerDict[slot].IsNullSlot, _customInfo.RoomPlayerDict[slot + 1].IsNullSlot);
            if (isFree != isPartnerFree)
                seats.Add(isFree ? slot : slot + 1);
        }
        return seats;
    }

    IEnumerator SupplementarySlotAi()
    {
        foreach (var slot in LonelySeats())
        {
            var (isAnswered, end) = (false, Time.Real + FillTime);
            Team.ReqAddRoomAI(isAuto: true, slot, _ => isAnswered = true);
            while (!isAnswered && Time.Real < end)
                yield return null;
        }
        if (LonelySeats().Count > 0)
            Refuse(Localization.GetText("Create_Room_Tips_Content_15"));
        else
            OnClickStartChessBtn();
    }
}
