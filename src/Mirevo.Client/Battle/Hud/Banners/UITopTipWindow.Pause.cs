namespace Mirevo.Client.Battle;

public partial class UITopTipWindow
{
    /// <summary>Behind all panels, which can be used meanwhile, or among the banners.</summary>
    const int PausedOrder = -1000, UsualOrder = 900;

    public Node PauseRoot;
    public Button Button_Resume;
    public Text Text_AutoResumeTime, Text_PauseInvoker;
    public Canvas rootCanvas;

    enum Pauser { Player, Referee, System }

    /// <param name="identify">Who has paused: 0 a player, 1 a referee, 2 nobody.</param>
    /// <param name="idx">Number of the player or referee.</param>
    public void SetGamePauseStatus(bool isPause, char identify, int idx)
    {
        BattleLogicHelper.IsPause = isPause;
        var who = (Pauser)identify;
        var pauser = who switch
        {
            Pauser.Referee => BattleLogicHelper.CreateInfo!.RefereePlayerList.ElementAtOrDefault(idx),
            Pauser.Player => BattleLogicHelper.GetPlayer((uint)idx)?.Data,
            _ => null,
        };
        var name = pauser is null ? "" : BattleNews.NameOf(pauser);
        rootCanvas.SortOrder = isPause ? PausedOrder : UsualOrder;
        ShowPause(isPause);
        if (isPause)
        {
            Text_PauseInvoker.Content = Localization.GetText("Battle_Tips_PauseGame", [name]);
            SuspendLeftTimeUpdate(MatchRules.Game.suspend_time_left);
        }
        else
            UIPopupTips.Show(who == Pauser.System
                ? Localization.GetText("Battle_Tips_AutoResumeGame") : Localization.GetText("Battle_Tips_ResumeGame", [name]));
    }

    /// <param name="suspendRemainCD">Seconds until the match goes on by itself.</param>
    public void SuspendLeftTimeUpdate(float suspendRemainCD)
    {
        if (suspendRemainCD <= 0)
            return;
        Text_AutoResumeTime.Content = Utility.GetCountDownHourStr((int)suspendRemainCD);
        Button_Resume.Node.SetActive(BattleLogicHelper.CreateInfo!.IsGamePauseAndResumeable);
    }

    public void OnClickResumeGame()
    {
        if (BattleLogicHelper.HostPlayer is not null)
            BattleLogicHelper.HostController.req_Continue();
        else if (BattleLogicHelper.CreateInfo!.TeamGroup == TEAMGROUP.TypeReferee
            && BattleLogicHelper.RefereenerController is { swigCPtr: not 0 } referee)
            referee.req_Continue();
    }

    /// <summary>The signs over the pieces would lie on it.</summary>
    void ShowPause(bool isShown)
    {
        PauseRoot.SetActive(isShown);
        if (UIBattleInfoPanel.HasInstance)
            UIBattleInfoPanel.Instance.ChessmanContent.SetActive(!isShown);
    }
}
