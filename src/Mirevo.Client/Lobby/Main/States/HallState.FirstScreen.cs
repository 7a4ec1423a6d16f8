using System.Collections;

namespace Mirevo.Client.Lobby;

public partial class HallState
{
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

    void BeginLessonOrMainScreen()
    {
        switch (GuideManager.GetGuideProgress())
        {
            case GuideManager.GuideProgressState.Guiding:
                UIScreenLock.Add(PVPMODE.NewPlayerGuide, 0, bShow: true); // until the battle has loaded
                ModeMgr.Instance.SetCurrentMode(PVPMODE.NewPlayerGuide);
                CMatch.ReqPvpMatchMessage(PVPMODE.NewPlayerGuide);
                break;
            case GuideManager.GuideProgressState.First:
                Fsm.EnterState(HallFirstGuideCheckState.Name);
                break;
            default:
                if (GuideMgr.Instance.IsExitGuideCache)
                    GuideMgr.Instance.StartUpdateRoutine(true);
                UIHallMain.OpenUI(null);
                break;
        }
    }
}
