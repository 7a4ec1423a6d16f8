using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>Shows the popups on entering the lobby one after another, in a fixed order, each only if it is due.</summary>
public class PopupManager : ComponentSingleton<PopupManager>, IPlayerData
{
    Routine? _running;

    /// <summary>Something has become due while the sequence was running.</summary>
    bool _isDue;

    /// <summary>
    /// Something has happened during a match that the player has yet to hear of. What a login brings can wait until he comes by anyway.
    /// </summary>
    public static bool HasNews => UIPopupAward.HasInstance || ModeMgr.Instance.UnlockMode.Count > 0
        || SeasonMgr.Instance.CheckRankSeasonByIOAndData || BattlePassportMgr.Instance.passportLevelAwards.Count > 0
        || ActivityManager.Instance.CheckActByTypeByShow2(ActivityType.Punishment) || CupFarewell.FindDue() != null;

    static bool IsInLobbyButNotInPass => HallState.IsInstanceActive && !HallBattlePassportState.IsInstanceActive;

    /// <summary>The next player is asked again.</summary>
    void IPlayerData.Logout() => UIPopupPhoneNumBind.TagLoginShowed = false;

    /// <summary>Call when a popup has become due while the player is in the lobby. Nothing opens over an open popup.</summary>
    /// <returns>False if the player isn't in the lobby, or has just entered it and will see all popups anyway.</returns>
    public bool OpenPopup()
    {
        if (!HallMainState.IsInstanceActive)
            return false;
        _isDue = true;
        if (HallMainState.havePopupShow)
            return false;
        if (_running is not { IsOver: false })
            Scheduler.Instance.StartRoutine(ShowWhileDue(), ref _running);
        return true;
    }

    /// <summary>The player leaves the lobby's main screen. What hasn't been shown comes with the next visit.</summary>
    public void Stop() => Scheduler.Instance.StopRoutine(ref _running);

    /// <summary>Stops the sequence and closes the open popup.</summary>
    public void ClosePopup()
    {
        Stop();
        UIPopupManager.Instance.ClearAllPopups();
    }

    public IEnumerator ShowPopupTips()
    {
        ChatMgr.Instance.IsShowMarquee = true;
        yield return Settling();
        UIPopupActPage.OpenUI();
        yield return UIPopupActPage.Closing();
        yield return Settling();
        UIPopupFaceVideo.OpenUI();
        yield return UIPopupFaceVideo.Closing();
        yield return Settling();
        UIPopupFaceTexture.OpenUI();
        yield return UIPopupFaceTexture.Closing();
        yield return Settling();
        UIPopupFaceLocalTexture.OpenUI();
        yield return UIPopupFaceLocalTexture.Closing();
        yield return Settling();
        yield return ShowSeasons();

        if (!UITournamentAdsPopup.HasInstance && NoticeManager._CheckActByUserTime)
            UITournamentAdsPopup.ShowOnce();
        yield return UITournamentAdsPopup.Closing();
        yield return Settling();
        ShowPassAwards();
        yield return UIPopupAward.Closing();
        UIPopupUserInfo.OpenUI();
        yield return UIPopupUserInfo.Closing();
        UIHallLuckyBag.OpenUI();
        yield return UIHallLuckyBag.Closing();
        if (IsInLobbyButNotInPass && BattlePassportMgr.Instance.IsFirst)
        {
            yield return UIPopupAward.Closing();
            if (NoticeManager._CheckActByUserTime)
                UIPopupPassportOpen.CreateInstance();
        }
        yield return UIPopupPassportOpen.Closing();
        UIPopupPunishment.OpenUI2();
        yield return UIPopupPunishment.Closing();

        yield return ShowSeasons(); // another season may have ended in the meantime
        UIHallSignIn.OpenUI2();
        yield return UIHallSignIn.Closing();
        UIHallActNotice.OpenUI2();
        yield return Settling();
        yield return UIHallActNotice.Closing();
        if (HallMainState.IsInstanceActive && BattlePassportMgr.Instance.IsCanShowPassportEnd)
        {
            BattlePassportMgr.Instance.SendPassportQuorrEvent(PassportEventViewType.UIPopupPassportEnd, PassportEventViewType.HallMain);
            UIPopupPassportEnd.ShowPassportEnd();
        }
        yield return UIPopupPassportEnd.Closing();
        yield return Settling();
        if (!UITournamentTipsPopup.HasInstance)
            UITournamentTipsPopup.ShowIfDue();
        yield return UITournamentTipsPopup.Closing();
        CupFarewell.ShowIfDue();
        yield return UIPopupDialog.Closing();
        MemoryControlSystem.Instance.TryUnloadIfNeeded();
    }

    /// <summary>Again and again while something becomes due meanwhile.</summary>
    public IEnumerator ShowWhileDue()
    {
        do
        {
            _isDue = false;
            yield return ShowPopupTips();
        }
        while (_isDue);
    }

    /// <summary>
    /// Waits for a screen change, which would cover the next popup, or be undone by it, and until the player has read what the server says.
    /// </summary>
    static IEnumerator Settling()
    {
        do
            yield return null; // it begins at the end of the frame in which the player has asked for it
        while (HallState.Instance.Fsm.IsTransition || UIPopupRules.HasInstance);
    }

    static IEnumerator ShowSeasons()
    {
        var seasons = SeasonMgr.Instance;
        if (!seasons.CheckRankSeasonByIOAndData || seasons.cloneRankSeason?.rankSeasonEval is not { } change)
            yield break;
        if (change.OldIndex != 0)
        {
            UIHallSeasonEnd.OpenUI();
            yield return UIHallSeasonEnd.Closing();
        }
        if (change.NewIndex != 0)
        {
            UIHallSeasonStart.OpenUI();
            yield return UIHallSeasonStart.Closing();
        }
        seasons.SetSeasonNull();
        seasons.OnReqRankSeasonEval(seasons.seasonIndex);
    }

    static void ShowPassAwards()
    {
        var waiting = BattlePassportMgr.Instance.passportLevelAwards;
        if (!IsInLobbyButNotInPass || waiting.Count == 0)
            return;
        var awards = Util.AwardMerge([.. waiting]);
        waiting.Clear();
        UIPopupAward.OnlyShow(awards, Localization.GetText("BattlePassport_Tips_15"));
    }
}
