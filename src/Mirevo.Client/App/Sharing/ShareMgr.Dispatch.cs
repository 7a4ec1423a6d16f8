namespace Mirevo.Client.App;

/// <summary>
/// Sends shares to the host, or else to the maker's community app. All methods return 1 if the
/// host accepted the share, -1 if it failed or went to that app.
/// </summary>
public partial class ShareMgr
{
    const int Taken = 1, NotHere = -1;
    const string Community_CN = "isarvikplatform", Community_EN = "isarvikplatformen";

    public int ShareImage(PlatformType pt, string imgPath) => ShareContentWithImage(pt, "", "", imgPath) == Taken
        ? Taken
        : pt switch
        {
            PlatformType.Vantor_EN =>
                ShareToCommunity(Community_EN, PlatformBridge.Instance.IsChannelID("vietnam") ? "mirevovietnam" : "mirevoglobal", imgPath),
            PlatformType.Vantor_CN => ShareToCommunity(Community_CN, "mirevocn", imgPath),
            _ => NotHere,
        };

    /// <summary>Places that don't support a text or link ignore it.</summary>
    public int ShareContentWithImage(PlatformType pt, string content, string url, string imgPath)
    {
        ShareGameInfo();
        var host = PlatformBridge.Instance;
        var isTaken = OrskParam.IsOrskChannel
            ? host.DoShareImage(pt, content, url, imgPath, "", "", "", "") : host.DoShare($"{pt}", content, url, imgPath);
        return isTaken ? Taken : NotHere;
    }

    public int ShareContent(PlatformType pt, string title, string content, string imgPath) =>
        ShareContentWithImage(pt, content, "", imgPath);

    public void FailResult() => UIPopupTips.ShowLocalized("Share_No_Vantor");

    /// <summary>Uploads the picture and opens the app with its address. The app returns to the game afterwards.</summary>
    int ShareToCommunity(string app, string game, string imgPath)
    {
        var address = AliyunOss.Instance.OssAb(imgPath, OrskImgFilePath);
        if (address != "")
            PlatformBridge.Instance.SkipAppByScheme($"{app}://commonplatform?imageURL={address}&gameScheme={game}://commonplatform?",
                ReturnedDlg.Invoke, FailResult);
        return NotHere;
    }
}
