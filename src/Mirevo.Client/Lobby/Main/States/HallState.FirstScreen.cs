using System.Collections;

namespace Mirevo.Client.Lobby;

public partial class HallState
{
    /// <summary>Seconds.</summary>
    const float LessonPatience = 15;

    /// <summary>
    /// Opens the first screen: announcements, required questions or the tutorial if there are any, and otherwise the main
    /// screen. Each of these calls this again when done.
    /// </summary>
    public void EnterDefaultState()
    {
        if (!IsInstanceActive)
            return;
        ChatMgr.Instance.LastViewBattleChatType = EChatType.ALL;
        if (HallConnector.Instance.kerropMsgList is [var news, ..])
            ShowNews(news);
        else if (SelfPlayerInfo.CheckFuncState(eFunctionSwitchType.AgeLimit) && !SelfPlayerInfo.CheckAgeOk() && !SelfPlayerInfo.Offline)
            Fsm.EnterState(HallBirthdayState.Name);
        else if (string.IsNullOrEmpty(SelfPlayerInfo.PlayerInfo.UserName) && !SelfPlayerInfo.Offline)
            AskForName();
        else
            BeginLessonOrMainScreen();
    }

    void ShowNews(string news)
    {
        UIPopupRules.Show(Localization.GetText("Hall_Msg_Tips"), tips: Localization.GetTextOrKey(news));
        Scheduler.Instance.StartRoutine(GoOnOnceRead(news));
    }

    /// <summary>The back key closes the news, too, but without a word to whoever has shown it.</summary>
    IEnumerator GoOnOnceRead(string news)
    {
        yield return UIPopupRules.Closing();
        if (!IsInstanceActive)
            yield break;
        HallConnector.Instance.kerropMsgList.Remove(news);
        EnterDefaultState();
    }

    static void AskForName()
    {
        if (ActivityManager.Instance.GetFromAT(ActivityType.LoginBindHXPlayer) is CLoginBindHXPlayer)
            UILoginBindCreat.OpenUI(null);
        else
            UIHallSetUserName.OpenUI(null);
    }

    /// <summary>The screen is locked until the match has loaded. If none comes, the player is asked again.</summary>
    IEnumerator BeginLesson()
    {
        UIScreenLock.Add(PVPMODE.NewPlayerGuide, LessonPatience, bShow: true);
        ModeMgr.Instance.SetCurrentMode(PVPMODE.NewPlayerGuide);
        var (answers, isRefused, end) = (CMatch.OnMatchCallback, false, Time.UnscaledNow + LessonPatience);
        answers.Add(Hear);
        CMatch.ReqPvpMatchMessage(PVPMODE.NewPlayerGuide);
        while (!isRefused && Time.UnscaledNow < end)
            yield return null;
        answers.Remove(Hear);
        UIScreenLock.Remove(PVPMODE.NewPlayerGuide);
        if (!IsInstanceActive || BattleConnector.Instance.State != BattleConnector.ConnectionState.Offline
            || GuideManager.GetGuideProgress() != GuideManager.GuideProgressState.Guiding)
            yield break;
        GuideManager.SetGuideProgress(GuideManager.GuideProgressState.First);
        EnterDefaultState();

        void Hear(bool isFound) => isRefused |= !isFound;
    }

    void BeginLessonOrMainScreen()
    {
        switch (GuideManager.GetGuideProgress())
        {
            case GuideManager.GuideProgressState.Guiding:
                Scheduler.Instance.StartRoutine(BeginLesson());
                break;
            case GuideManager.GuideProgressState.First:
                Fsm.EnterState(HallFirstGuideCheckState.Name);
                break;
            default:
                if (GuideMgr.IsExitGuideCache)
                    GuideMgr.Instance.StartUpdateRoutine(true);
                UIHallMain.OpenUI(null);
                break;
        }
    }
}
