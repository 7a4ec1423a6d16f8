namespace Mirevo.Client.App;

/// <summary>Shares pictures, texts and cards through the host.</summary>
public partial class PlatformBridge
{
    /// <summary>Code used when an answer has none. Anything but 0 and 1 is a failure.</summary>
    const int ShareFailed = 2;

    /// <summary>Called with the name of a <see cref="PlatformType"/> and 0 for shared, 1 for cancelled, anything else for failed.</summary>
    public readonly Signal<string, int> ShareCallback = new();

    /// <returns>Whether the host accepted it. The result comes through <see cref="ShareCallback"/>.</returns>
    public bool DoShare(string? plat, string? content, string? url, string? imgPath) =>
        HostApi.Flag(HostCalls.doShare, plat ?? "", content ?? "", url ?? "", imgPath ?? "");

    /// <inheritdoc cref="DoShare"/>
    public bool DoShareImage(PlatformType plat, string content, string url, string imgPath, string mediaTagName,
        string messageExt, string mediaAction, string extraScene) =>
        HostApi.Text(HostCalls.callZQSendToAppWithPhoto, _GetPlatformTypeNum(plat), imgPath, mediaTagName, messageExt, mediaAction,
            extraScene) == "Succeed";

    /// <summary>A card with a link.</summary>
    /// <inheritdoc cref="DoShare"/>
    public bool DoShareStructure(PlatformType plat, string title, string desc, string url, string imgUrl,
        string messageExt, string mediaTagName, string openId) =>
        HostApi.Text(HostCalls.callZQSendToApp, _GetPlatformTypeNum(plat), title, desc, url, imgUrl, messageExt, mediaTagName, openId)
            is "Succeed" or "success";

    /// <summary>A card of the first messenger that JSON describes.</summary>
    public void DoShareVORN(string title, string desc, string url, string imgUrl, string jsonStr) =>
        HostApi.Do(HostCalls.callZQSendToParloWithVorn, title, desc, url, imgUrl, jsonStr);

    /// <summary>A card of the second messenger that starts a small program in it.</summary>
    public bool DoShareMiniApp(string title, string desc, string thumbImgData, string webpageUrl, string userName,
        string path, string messageExt, string mediaTagName, int type, string userOpenId) =>
        HostApi.Flag(HostCalls.SendToCRWithMiniApp, title, desc, thumbImgData, webpageUrl, userName, path, messageExt,
            mediaTagName, type, userOpenId);

    /// <summary>A message to one friend of the first messenger.</summary>
    public bool DoShareParloGameFriend(int act, string openId, string title, string summary, string targetUrl,
        string imgUrl, string previewText, string gameTag) =>
        HostApi.Flag(HostCalls.SendToParloGameFriend, act, openId, title, summary, targetUrl, imgUrl, previewText, gameTag);

    public void AddGameFriendToParlo(string fopenid, string desc, string message) =>
        HostApi.Do(HostCalls.AddGameFriendToParlo, fopenid, desc, message);

    /// <summary>The publisher's service only knows these four; 0 for any other.</summary>
    internal static int _GetPlatformTypeNum(PlatformType plat) =>
        plat is PlatformType.Corzo or PlatformType.Chirra or PlatformType.ChirraMoments or PlatformType.Parlo ? (int)plat : 0;

    void onShareResult(string resultStr)
    {
        Log.Info($"Shared: {resultStr}");
        if (resultStr.Split(';', ',') is [var platform, var code])
            ShareCallback.Invoke(platform, int.TryParse(code, out var result) ? result : ShareFailed);
    }

    /// <param name="IsSave">"true", or "false---" and a reason. Reason 3 means that the player cancelled.</param>
    void SavePhoto(string IsSave)
    {
        switch (IsSave)
        {
            case "true":
                UIPopupTips.Show(Localization.GetText("Share_SavePic_Succeed"));
                if (UIShare.HasInstance)
                    UIShare.Instance.SavePicSucceed();
                break;
            case "false---3":
                break;
            default:
                UIPopupTips.Show(Localization.GetText("Share_SavePic_Faild"));
                break;
        }
    }

    void CheckPhotoLibraryAuth(string IsSave)
    {
        if (IsSave == "false")
            UIPopupTips.Show(Localization.GetText("PhotoLibraryAuth"));
    }

    /// <summary>The player has taken a screenshot.</summary>
    void OpenShareUI(string url)
    {
        if (url != "" && HallConnector.Instance.State == HallConnector.ConnectionState.Online
            && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareScreenShot))
            UIScreenShot.OpenUI(url);
    }
}
