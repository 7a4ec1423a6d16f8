namespace Mirevo.Client.App;

/// <summary>
/// The way of a share. What the host does not take has nowhere else to go but to the maker's community app. All of them return 1 when the
/// host took it, -1 when it can't be shared or went to that app.
/// </summary>
public partial class ShareMgr
{
    const int Taken = 1, NotHere = -1;
    const string Community_CN = "isarvikplatform", Community_EN = "isarvikplatformen";

    public int ShareImage(PlatformType pt, string imgPath) => ShareContentWithImage(pt, "", "", imgPath) == Taken
        ? Taken
        : pt switch
        {
            PlatformType.Vantor_EN => ShareToCommunity(Community_EN, PlatformBridge.Instance.IsChannelID("vietnam") ? "mirevovietnam" : "mirevoglobal", imgPath),
            PlatformType.Vantor_CN => ShareToCommunity(Community_CN, "mirevocn", imgPath),
            _ => NotHere,
        };

    /// <summary>Text and link reach only places that take them.</summary>
    public int ShareContentWithImage(PlatformType pt, string content, string url, string imgPath)
    {
        ShareGameInfo();
        var host = PlatformBridge.Instance;
        var isTaken = OrskParam.IsOrskChannel ? host.DoShareImage(pt, content, url, imgPath, "", "", "", "") : host.DoShare($"{pt}", content, url, imgPath);
        return isTaken ? Taken : NotHere;
    }

    public int ShareContent(PlatformType pt, string title, string content, string imgPath) => ShareContentWithImage(pt, content, "", imgPath);

    public void FailResult() => UIPopupTips.ShowLocalized("Share_No_Vantor");

    /// <summary>The app takes the address of an uploaded picture, and leads back to the game.</summary>
    int ShareToCommunity(string app, string game, string imgPath)
    {
        var address = AliyunOss.Instance.OssAb(imgPath, OrskImgFilePath);
        if (address != "")
            PlatformBridge.Instance.SkipAppByScheme($"{app}://commonplatform?imageURL={address}&gameScheme={game}://commonplatform?", () =>
            {
                if (UIShare.HasInstance)
                    UIShare.Instance.OnClickSuccess();
            }, FailResult);
        return NotHere;
    }
}
