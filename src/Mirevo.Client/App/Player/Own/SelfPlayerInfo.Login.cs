using System.Globalization;

namespace Mirevo.Client.App;

public partial class SelfPlayerInfo
{
    /// <summary>Time of the daily refresh if the server sends none, in seconds after midnight UTC.</summary>
    const int DefaultRefreshTime = 57601;

    /// <summary>How often the account has bought each top-up.</summary>
    public static IDictionary<uint, uint> PayHistoryDic { get; private set; } = new Dictionary<uint, uint>();

    /// <summary>Replaces everything known about the player: each login answer is complete.</summary>
    public static void Login(CSRspLogin? rspLogin)
    {
        if (rspLogin == null)
            return;
        CreateInstance();
        PlayerData.BeginLogin(rspLogin);
        var isOther = rspLogin.Id != UserId;
        Offline = false;
        TakeAccount(rspLogin);
        FillPlayerInfo(rspLogin);
        TakeRules(rspLogin);
        TakeRating(rspLogin);
        AccountProfile.Accout = rspLogin.Id;
        InitLoadingAds(rspLogin.Ads);
        DiamondCoefficient = rspLogin.DiamondCoefficient;
        TakeSettings(rspLogin);
        TakeSwitches(rspLogin);
        TellHost(rspLogin);
        RecordMgr.Instance.SetAccount(UserId);
        BindOldUerdCount = rspLogin.Extra.BindOldPlayerCount;
        TagPCMobileInterflow = rspLogin.BattleIncompatibleSwitch;
        if (isOther)
            AccountChangeCallback.Invoke();
        _isGetReviewAward = rspLogin.GetPelnoCommentAward;
        PlayerData.Login(rspLogin);
        LoginCallback.Invoke(rspLogin);
        PlayerData.EndLogin(rspLogin);
    }

    static void TakeAccount(CSRspLogin rsp)
    {
        (UserId, UniqueId) = (rsp.Id, rsp.UniqueId);
        _playerInfo = PlayerInfoManager.Instance.NewPlayerInfo(rsp.Id);
        CfgDataMgr.CfgCountryCode = rsp.Base.NativeCountry;
        (ChangeCountryNum, ChangeProvinceNum) = (rsp.Base.ChangeCountryNumber, rsp.Base.ChangeProvinceTimes);
        ResetHeadPicTime = rsp.Base.ResetHeadPicTime;
        Util.SetSvrUtcTime(rsp.ServerTime);
        (SvServiceAppId, SvServiceAppKey) = (rsp.ServiceAppId, rsp.ServiceKey);

        playerProperty.ClearProperty();
        playerProperty.SetProperty(PropertyType.PROPERTY_WEEKCANDYCOUNT, rsp.Extra.EvalWeekMoney);
        playerProperty.SetProperty(PropertyType.PROPERTY_MAXWEEKCANDYCOUNT, rsp.Extra.EvalWeekMoneyLimit);
        playerProperty.SetProperty(PropertyType.PROPERTY_WEEKEXPCOUNT, rsp.Extra.WeekExp);
        playerProperty.SetProperty(PropertyType.PROPERTY_MAXWEEKEXPCOUNT, CfgDataMgr.Instance.CommonCfgInfo?.WeekExpLimit ?? 0);
        playerProperty.SetProperty(PropertyType.PROPERTY_MAXPVPCOMBAT, rsp.Extra.HistoryPvpShowLimit);

        PayHistoryDic = rsp.PayRecord;
        ReportCallbackUrl = rsp.ExtraPara.TryGetValue("ReportCallbackUrl", out var url) ? url : null;
        if (UserId != "")
        {
            Prefs.SetText(Usage.LastUserKey, UserId);
            Prefs.Save();
            PlatformBridge.Instance.RefreshUserId(UserId);
        }
        VoiceMark = rsp.VoiceMark;
        if (OrskParam.IsOrskChannel)
            ApmAgent.SetOpenId(UserId);
        FirstLogin = rsp.UsrName == "";
    }

    static void FillPlayerInfo(CSRspLogin rsp)
    {
        var (player, known) = (PlayerInfo, rsp.Base);
        player.UserName = rsp.UsrName;
        PlayerReportPublicKey = rsp.CliReportPublishKey;
        player.curShowItems = known.CurShowItems;
        player.SetShowItem(ITEMTYPE.ChatBubble, known.ChatBubble);
        player.SetShowItem(ITEMTYPE.HeadPic, known.HeadPic);
        player.SetShowItem(ITEMTYPE.Scene, known.Scene);
        player.SetShowItem(ITEMTYPE.ChessPlayerModel, known.ChessPlayer);
        player.IsDailyFirstWin = rsp.Extra.DailyFirstWin;
        player.ResetHeadPicTime = known.ResetHeadPicTime;
        player.ServerRefreshTime = SecondsOf(rsp.RefreshTimeDaily);
        player.ServerRefreshLocalTime = Util.GetTimeDateFormat(ServerDays.Take(rsp.ServerTime), "HH:mm");
        player.RefreshTimeWeekly = (int)rsp.RefreshTimeWeekly;
        (player.expBonus, player.candyBonus, player.historyPvp) = (rsp.Extra.ExpBonus, rsp.Extra.CandyBonus, rsp.Extra.HistoryPvp);
        player.loginLevel = known.Level;
        (player.Level, player.CurExp) = (known.Level, known.Exp);
        player.season = rsp.Season;
        (player.Country, player.Province) = (known.Country, known.Province);
        (player.refreshCountryTime, player.RefreshProvinceTime) = (known.RefreshCountryTime, known.NextSetProvinceTime);
        player.permission = rsp.Permission;
        player.FillStat(rsp.Stat);
        player.LastLoginDeviceType = (PLATFORMTYPE)Utility.CurDeviceType;
    }

    static void TakeRules(CSRspLogin rsp)
    {
        DiamondCovertMoney = rsp.DiamondCovertMoney;
        WeekIdx = (int)rsp.Extra.WeekIndex;
        TakeMeleeTimes(rsp.Melee);
        (_meleeProgress, MeleeIsAlreadyGet) = ((int)rsp.Melee.Progress, rsp.Melee.GetAward);
        voravuduInviteCode = rsp.Extra.VoravuduInviteCode;
        resetInviteCodeCD = rsp.ExtraPara.TryGetValue("InviteCodeReset", out var next) && long.TryParse(next, out var time) ? time : 0;
        OrskParam.Area = rsp.KerropAreaID;
        EnableNewPlayerMode = rsp.Extra.EnableNewPlayerMode;
        FriendInvisible = rsp.Extra.FriendInvisible == FRIENDINVISIBLE.True;
        _utcBirthday = rsp.Base.Birthday;
        DailyBattleCnt = rsp.Stat.CompetitionCntDaily;
        TagInfoReported = rsp.Extra.CompleteInfoInput;
        BindPhoneNumberTime = rsp.Extra.BindPhoneNumberTime;
    }

    /// <summary>When a new rating period starts, the player can be asked to rate the game again.</summary>
    static void TakeRating(CSRspLogin rsp)
    {
        const string beginKey = "CommentBeginTime", endKey = "CommentEndTime";
        (PlayerInfo.CommentBeginTime, PlayerInfo.CommentEndTime) = (rsp.CommentBeginTime, rsp.CommentEndTime);
        if (IsStored(beginKey, rsp.CommentBeginTime) && IsStored(endKey, rsp.CommentEndTime))
            return;
        Prefs.SetInt("Rating", 0);
        Prefs.SetText(beginKey, rsp.CommentBeginTime.ToString(CultureInfo.InvariantCulture));
        Prefs.SetText(endKey, rsp.CommentEndTime.ToString(CultureInfo.InvariantCulture));
        Prefs.Save();

        static bool IsStored(string key, long time) =>
            Prefs.GetText(key) is { Length: > 0 } text
            && (long.TryParse(text, CultureInfo.InvariantCulture, out var stored) ? stored : 0) == time;
    }

    static void TakeSettings(CSRspLogin rsp)
    {
        var settings = GameSettings.Instance;
        settings.ShieldPrivate = rsp.Extra.ChatShielding;
        settings.BattleSettings = rsp.Settings;
        if (settings.IsInstallLogin)
            settings.RecommendClickOn = true;
        var config = GlobalConfig.Instance;
        config.IsRecommendDefaultPopWnd = PlayerInfo.Level <= config.RecommendDefaultOpenLevel && settings.RecommendClickOn;
    }

    /// <param name="time">"hours:minutes:seconds".</param>
    static int SecondsOf(string time) =>
        time.Split(':') is [var hours, var minutes, var seconds, ..] && int.TryParse(hours, out var h) && int.TryParse(minutes, out var m)
        && int.TryParse(seconds, out var s)
            ? h * 3600 + m * 60 + s
            : DefaultRefreshTime;
}
