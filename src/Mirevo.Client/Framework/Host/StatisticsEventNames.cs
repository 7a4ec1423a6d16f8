/*
 * Names for statistics events, as Usage.Send takes them; it passes the name to the host as the
 * first argument of addCustomEvent, ahead of the key and value pairs. Where nameof is used,
 * renaming the constant renames the event in the statistics, and counts under the old name no
 * longer continue. Where the text is written out, the constant can be renamed freely as long as
 * the text stays.
 */
namespace Mirevo.Client.Framework;

public static class StatisticsEventNames
{
    /// <summary>
    /// The spelling is what gets sent, so changing it starts a new event.
    /// </summary>
    public const string ResExtrackFailed = nameof(ResExtrackFailed);
    public const string HallNetConnectFailed = nameof(HallNetConnectFailed);
    public const string HallNetConnectSuccess = nameof(HallNetConnectSuccess);
    public const string HallNetConnectBreak = nameof(HallNetConnectBreak);
    public const string BattleNetConnectFailed = nameof(BattleNetConnectFailed);
    public const string BattleNetConnectSuccess = nameof(BattleNetConnectSuccess);
    public const string SdkLogin = nameof(SdkLogin);
    public const string SdkLoginSuccess = nameof(SdkLoginSuccess);
    public const string SDKLoginFailed = nameof(SDKLoginFailed);
    /// <summary>
    /// Usage.DownloadFailed sends it with Url, Reason and Code, and the account is added at the
    /// end.
    /// </summary>
    public const string CDNFailed = nameof(CDNFailed);
    public const string HallNetStatus = nameof(HallNetStatus);
    public const string BattleNetStatus = nameof(BattleNetStatus);
    public const string FileWriteFailed = nameof(FileWriteFailed);
    public const string PingHall = nameof(PingHall);
    public const string PingBattle = nameof(PingBattle);
    public const string JsonFailed = nameof(JsonFailed);
    public const string PaiLianTu = nameof(PaiLianTu);
    public const string Share = nameof(Share);
    public const string Stronger = nameof(Stronger);
    public const string StrongerOption = nameof(StrongerOption);
    public const string PassportPath = nameof(PassportPath);
    /// <summary>
    /// Differs from the constant in its small first letter, so nameof would send another name.
    /// </summary>
    public const string BuyPassportUpgrade = "buyPassportUpgrade";
    public const string BannerTag = "banner";
    public const string FirstSetName = nameof(FirstSetName);
    public const string FirstSetNameEnd = nameof(FirstSetNameEnd);
    /// <summary>
    /// The sent names of these four have no "First", unlike FirstSetName above, which is sent
    /// whole.
    /// </summary>
    public const string FirstBattleGuideCreate = "BattleGuideCreate";
    public const string FirstBattleGuideCreateEnd = "BattleGuideCreateEnd";
    public const string FirstBattleGuideLoadStart = "BattleGuideLoadStart";
    public const string FirstBattleGuideLoadEnd = "BattleGuideLoadEnd";
    public const string BattleLoadingTime = nameof(BattleLoadingTime);
    public const string NoticePage = nameof(NoticePage);
    public const string AccessTag = nameof(AccessTag);
    public const string SvrCfgSyncUseTime = nameof(SvrCfgSyncUseTime);
    public const string TournamentSignup = nameof(TournamentSignup);
    /// <summary>
    /// This and the next begin with a small letter when sent, unlike their constants.
    /// </summary>
    public const string LineupFavourite = "lineupFavourite";
    public const string LineupBrowse = "lineupBrowse";
}
