/*
 * Names the calls that HostApi passes to IHost.Call, together with a JSON array of arguments. A
 * constant holds neither the arguments nor the type of the answer: the calling method fixes both
 * by the order of its arguments and by its choice of Text, Flag, Number, Numbers or Do. Most
 * values come from nameof, so renaming such a constant also changes the text that the host
 * receives, and both sides must change together. Names with a dot are written out, because a C#
 * identifier can't contain one.
 */
namespace Mirevo.Client.Framework;

/// <summary>Every call that the client makes to its host.</summary>
public static class HostCalls
{
    // Start, exit, errors, permissions
    public const string doInit = nameof(doInit);
    public const string doExit = nameof(doExit);
    /// <summary>
    /// Sent without arguments by AppUtil.ForceExit; a failure reaches the caller.
    /// </summary>
    public const string forceExit = nameof(forceExit);
    public const string readyDoSplash = nameof(readyDoSplash);
    public const string checkSplashState = nameof(checkSplashState);
    /// <summary>
    /// Takes the message first, then the stack trace.
    /// </summary>
    public const string reportError = nameof(reportError);
    public const string havePermission = nameof(havePermission);
    public const string RequestPermissions = nameof(RequestPermissions);
    public const string setPermission = nameof(setPermission);
    /// <summary>
    /// Takes the Android name of the permission, not the number: RECORD_AUDIO is 0 and is sent as
    /// "android.permission.RECORD_AUDIO". AppUtil turns a failed call into false, so a refusal and
    /// a failure look the same to its callers.
    /// </summary>
    public const string checkHasPermission = nameof(checkHasPermission);
    public const string checkAndRequestPermission = nameof(checkAndRequestPermission);
    public const string hasContactsPermission = nameof(hasContactsPermission);
    public const string getPhoneNumber = nameof(getPhoneNumber);

    // Settings of the edition
    public const string GetBuildChannelId = nameof(GetBuildChannelId);
    /// <summary>
    /// HostFacts asks by this name and not by the next one. It keeps the first result, including
    /// the "orsk" that stands in after a HostCallException; an answer of null becomes an empty
    /// text.
    /// </summary>
    public const string doGetDownloadChannelId = nameof(doGetDownloadChannelId);
    public const string GetDownloadChannelId = nameof(GetDownloadChannelId);
    public const string getBaseConfig = nameof(getBaseConfig);
    public const string getLoginTypes = nameof(getLoginTypes);
    public const string getSupportLanguages = nameof(getSupportLanguages);
    public const string getRegionsFileName = nameof(getRegionsFileName);
    /// <summary>
    /// Answers one text with ';' between the servers: "a;b" becomes two entries. AppUtil keeps the
    /// result until its Reset, even the empty array after a failed call.
    /// </summary>
    public const string GetCdnUrls = nameof(GetCdnUrls);
    public const string getSplashList = nameof(getSplashList);
    public const string getHalvexParam = nameof(getHalvexParam);
    /// <summary>
    /// For this call and the next, AppUtil turns a failure into an empty text but passes on an
    /// answer of null, so callers must handle both.
    /// </summary>
    public const string getStatisticsAppId = nameof(getStatisticsAppId);
    public const string getCustomerGameId = nameof(getCustomerGameId);
    /// <summary>
    /// For the three share settings a failure becomes null, the same as an answer of nothing.
    /// </summary>
    public const string getCrShareConfig = nameof(getCrShareConfig);
    public const string getParloShareConfig = nameof(getParloShareConfig);
    public const string getSinaShareConfig = nameof(getSinaShareConfig);
    /// <summary>
    /// The one setting whose failure AppUtil logs as an error; callers then get an empty text, as
    /// they do for an answer of null.
    /// </summary>
    public const string getNVoiceAppID_AppKey = nameof(getNVoiceAppID_AppKey);
    public const string getAllTypeNoticeData = nameof(getAllTypeNoticeData);

    // Accounts, login, play time
    public const string doLogin = nameof(doLogin);
    public const string doSwitchAccount = nameof(doSwitchAccount);
    public const string doLogout = nameof(doLogout);
    public const string setToken = nameof(setToken);
    public const string refreshUserId = nameof(refreshUserId);
    public const string setUserInfo = nameof(setUserInfo);
    public const string doGetSupportChannelTypes = nameof(doGetSupportChannelTypes);
    public const string showOrHideSuspendBall = nameof(showOrHideSuspendBall);
    public const string hasUserCenter = nameof(hasUserCenter);
    public const string showUserCenter = nameof(showUserCenter);
    public const string playBegin = nameof(playBegin);
    public const string playEnd = nameof(playEnd);
    public const string getPlayInfo = nameof(getPlayInfo);
    public const string ReportOblin = nameof(ReportOblin);

    // Payment
    public const string doGetPayChannelId = nameof(doGetPayChannelId);
    public const string doGetPayUnitId = nameof(doGetPayUnitId);
    public const string doRegistpay = nameof(doRegistpay);
    public const string doGetPaySignData = nameof(doGetPaySignData);
    public const string doPay = nameof(doPay);
    public const string doQuerySkus = nameof(doQuerySkus);
    public const string doCheckPaymentState = nameof(doCheckPaymentState);
    /// <summary>
    /// The spelling is part of the call, since nameof sends it letter for letter.
    /// </summary>
    public const string doConsumePurechase = nameof(doConsumePurechase);

    // Sharing
    public const string getSharePlatforms = nameof(getSharePlatforms);
    public const string doShare = nameof(doShare);
    public const string callZQSendToAppWithPhoto = nameof(callZQSendToAppWithPhoto);
    public const string callZQSendToApp = nameof(callZQSendToApp);
    public const string callZQSendToParloWithVorn = nameof(callZQSendToParloWithVorn);
    public const string SendToCRWithMiniApp = nameof(SendToCRWithMiniApp);
    public const string SendToParloGameFriend = nameof(SendToParloGameFriend);
    public const string AddGameFriendToParlo = nameof(AddGameFriendToParlo);
    public const string scanFile = nameof(scanFile);
    public const string callZQIsPlatformInstalled = nameof(callZQIsPlatformInstalled);
    /// <summary>
    /// Takes a package name and answers true or false. AppUtil has no fallback here, so a failure
    /// reaches the caller.
    /// </summary>
    public const string checkAppInstalled = nameof(checkAppInstalled);
    public const string SkipAppByScheme = nameof(SkipAppByScheme);
    /// <summary>
    /// Utility.CopyStringToClipboard skips null and empty texts, so it can't be used to clear the
    /// clipboard.
    /// </summary>
    public const string CopyTextToClipboard = nameof(CopyTextToClipboard);

    // Web pages
    public const string callZQOpenURL = nameof(callZQOpenURL);
    /// <summary>
    /// Takes only the address. Unlike callZQOpenURL in AppUtil.OpenUrl, no system browser steps in,
    /// because the answer is not looked at.
    /// </summary>
    public const string openSlugWeb = nameof(openSlugWeb);
    public const string callZQOpenFullScreenWebViewWithJson = nameof(callZQOpenFullScreenWebViewWithJson);
    public const string callZQOpenChirraDeeplink = nameof(callZQOpenChirraDeeplink);

    // Facts about the device
    public const string getImei = nameof(getImei);
    public const string getPackageId = nameof(getPackageId);
    public const string getResolution = nameof(getResolution);
    /// <summary>
    /// HostFacts asks for this and for the province anew at each access, turns null into an empty
    /// text and lets failures through.
    /// </summary>
    public const string getCountryCode = nameof(getCountryCode);
    public const string getProvince = nameof(getProvince);
    public const string getLocationIp = nameof(getLocationIp);
    public const string getSMDeviceID = nameof(getSMDeviceID);
    public const string getMNC = nameof(getMNC);
    /// <summary>
    /// Asked only if the screen is more than twice as wide as high: 2400 x 1080 asks, since 2160
    /// &lt; 2400, while 1920 x 1080 gives 0 without a call. AppUtil keeps the result until Reset,
    /// also the 0 after a failure.
    /// </summary>
    public const string getNotchHeight = nameof(getNotchHeight);
    /// <summary>
    /// Read as a float and cut to an int. As long as it is 0, AppUtil.CanUseWebView is false,
    /// because that needs more than 20.
    /// </summary>
    public const string getOSSdkCode = nameof(getOSSdkCode);
    /// <summary>
    /// An empty path gives false without a call, and so does a failed call.
    /// </summary>
    public const string checkHasFileInApkFile = nameof(checkHasFileInApkFile);
    public const string ReportTraceroute = nameof(ReportTraceroute);

    // Usage record
    public const string addCustomEvent = nameof(addCustomEvent);
    public const string addTrackEvent = nameof(addTrackEvent);
    public const string addTrackFirebaseEvent = nameof(addTrackFirebaseEvent);
    public const string usageEvent = "usage.event";

    // Push
    public const string registerPushSubscribe = nameof(registerPushSubscribe);
    public const string unregisterPushSubscribe = nameof(unregisterPushSubscribe);

    // Customer service and review
    public const string ShowFeedBack = nameof(ShowFeedBack);
    public const string doFeedBack = nameof(doFeedBack);
    public const string ReviewsSdkOpen = nameof(ReviewsSdkOpen);
    public const string helpOpen = "help.open";

    // Voice chat. Rooms are of a kind: team, match or side
    public const string voiceOpen = "voice.open";
    public const string voiceClose = "voice.close";
    public const string voiceJoin = "voice.join";
    public const string voiceQuit = "voice.quit";
    public const string voiceTalk = "voice.talk";
    public const string voiceHear = "voice.hear";
    public const string voiceMute = "voice.mute";
    public const string voiceVolume = "voice.volume";

    // Program updates
    public const string useLeBianHotUpdate = nameof(useLeBianHotUpdate);
    public const string InstallAPK = nameof(InstallAPK);
    /// <summary>
    /// Takes the path of the package first, then the channel id; both are texts, so swapped
    /// arguments would go unnoticed here.
    /// </summary>
    public const string WriteApkChannelId = nameof(WriteApkChannelId);
}
