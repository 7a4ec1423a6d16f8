namespace Mirevo.Client.Lobby;

public partial class UICityStartChess
{
    /// <summary>Starts the selected mode. For team members, reports that they are ready.</summary>
    public static void StartGame()
    {
        var modes = ModeMgr.Instance;
        var team = TeamManager.Instance;
        if (modes.CurrentPvpType == ePvpType.Tournament)
            TournamentMgr.Instance.ReqTournamentPVP(TournamentMgr.Instance.CurTournamentIdInMode);
        else if (!modes.CheckModeIsOpen(modes.CurrentMode) && modes.CloseModeTypes.Contains(modes.CurrentMode))
            Tell("Mode_Tips_5");
        else if (!IsCaptainOrAlone)
            team.ReqTeamReady(!team.IsReady(SelfPlayerInfo.UserId));
        else if (!team.HasTeam || team.IsAllReady)
            OnClickStartChessBtn(modes.CurrentMode);
        else if (!CPunishment.IsPunishmentByMemberIds("Punishment_12"))
            UIPopupTips.Show(TeamTexts.WhoIsNotReady("Team_7"));
    }

    public static void OnClickStartChessBtn(PVPMODE mode)
    {
        var modes = ModeMgr.Instance;
        if (modes.CurrentPvpType == ePvpType.Workshop)
            WorkshopMgr.Instance.StartWorkshopMatch(WorkshopMgr.Instance.CurMapId, WorkshopMgr.Instance.CurSubMapId);
        else if (modes.CheckModeChangeMMR(mode) && !SelfPlayerInfo.PlayerInfo.InSeason)
        {
            UIPopupTips.Show(Localization.GetText("Mode_Tips_3", Localization.GetText($"Mode_Type_{(int)mode}")));
            modes.UpdateCurrentMode();
        }
        else if (!modes.CheckModeIsOpen(mode))
            Tell("Mode_Tips_5");
        else
            CMatch.ReqPvpMatchMessage(mode);
    }

    public static void ShowCreateRoom()
    {
        if (PlatformBridge.Instance.MustRest() || !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.MakeRoom))
            return;
        if (CMatch.ExpectSec > 0)
            Tell("Mode_Tips_7");
        else if (ModeMgr.Instance.CheckModeLvUnlock(PVPMODE.Custom, out var level))
            UIHallWorkshopRoomList.OpenUI();
        else
            UIPopupTips.Show(Localization.GetText("Mode_Tips_6_short", level));
    }

    static void Tell(string key) => UIPopupTips.Show(Localization.GetText(key));
}
