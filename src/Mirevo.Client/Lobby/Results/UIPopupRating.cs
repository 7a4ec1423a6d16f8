namespace Mirevo.Client.Lobby;

/// <summary>Asks for a rating in the store after a good result.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupRating"), AutoCreateSingleton]
public class UIPopupRating : UIMenu<UIPopupRating>
{
    const string DoneKey = "Rating";

    /// <summary>Opens the store page if edition, game mode and rank allow it. The window itself stays closed.</summary>
    public static void OpenUI(PvpCombatSettlement? settlement)
    {
        if (settlement?.MainPlayCampData is not { HideHistory: true } camp || !SelfPlayerInfo.IsShowReviewBanner)
            return;
        if (CfgDataMgr.Instance.GetModeDataCfgInfo(camp.Mode) is not { CommentSwitch: true } mode || camp.Rank + 1 > mode.CommentRank)
            return;
        SelfPlayerInfo.ReqGetReviewAward();
        PlatformBridge.Instance.GoRatingGame(OrskParam.IsOrskChannel ? null : GlobalConfig.Instance.GetChannelConfig());
    }

    public void CloseRating()
    {
        Close();
        Prefs.SetInt(DoneKey, 1);
        Prefs.Save();
    }

    protected override void OnVisable() => When(BackKey.Pressed, CloseRating);
}
