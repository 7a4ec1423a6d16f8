using System.Collections;

namespace Mirevo.Desktop;

/// <summary>Shares through a folder, mail or the clipboard, which every system has.</summary>
sealed class Sharing
{
    readonly DesktopHost _host;
    readonly Edition _edition;
    readonly SystemOpener _opener;

    public Sharing(DesktopHost host, Edition edition, SystemOpener opener)
    {
        (_host, _edition, _opener) = (host, edition, opener);

        host.On(HostCalls.getSharePlatforms, () => "folder,mail,copy");
        host.On(HostCalls.doShare,
            (string platform, string content, string url, string imagePath) => Share(platform, content, url, imagePath));
        host.On(HostCalls.callZQSendToAppWithPhoto,
            (int type, string imgPath, string mediaTagName, string messageExt, string mediaAction, string extraScene) =>
            {
                Share(NameOf(type), "", "", imgPath);
                return "Succeed";
            });
        host.On(HostCalls.callZQSendToApp,
            (int type, string title, string desc, string url, string imgUrl, string messageExt, string mediaTagName, string openId) =>
            {
                Copy(NameOf(type), title, url);
                return "Succeed";
            });
        host.On(HostCalls.callZQSendToParloWithVorn,
            (string title, string desc, string url, string imgUrl, string json) => Copy("Parlo", title, url));
        host.On(HostCalls.SendToCRWithMiniApp,
            (string title, string desc, string thumbImgData, string webpageUrl, string userName, string path, string messageExt,
                string mediaTagName, int type, string userOpenId) => Copy("Chirra", title, webpageUrl));
        host.On(HostCalls.SendToParloGameFriend,
            (int act, string openId, string title, string summary, string targetUrl, string imgUrl, string previewText, string gameTag) =>
                Copy("Parlo", title, targetUrl));
        host.On(HostCalls.AddGameFriendToParlo, (string openId, string desc, string message) => { });

        host.On(HostCalls.scanFile, (string path) => { SavePhoto(path); });
        host.On(HostCalls.callZQIsPlatformInstalled, (int app) => edition.HasMessengers);
        host.On(HostCalls.checkAppInstalled, (string package) => false);
        host.On(HostCalls.SkipAppByScheme, (string link) => { Jump(link); });
        host.On(HostCalls.CopyTextToClipboard, (string text) => { Clipboard.Text = text; });
    }

    static string NameOf(int type) => $"{(PlatformType)type}";

    /// <param name="platform">One of the three offered by this host. Any other is treated like the folder.</param>
    bool Share(string platform, string content, string url, string imagePath)
    {
        var text = string.Join('\n', ((string[])[content, url]).Where(part => part != ""));
        try
        {
            if (platform == nameof(PlatformType.Copy) && imagePath != "")
            {
                Scheduler.Instance.StartRoutine(CopyPicture(imagePath));
                return true;
            }
            var picture = imagePath == "" ? "" : Pictures.Keep(imagePath);
            switch (platform)
            {
                case nameof(PlatformType.Copy):
                    Clipboard.Text = text;
                    break;
                case nameof(PlatformType.Mail):
                    // Mail links can't attach files, so open the folder for the player to add the picture.
                    _opener.Open($"mailto:?subject=Mirevo&body={Uri.EscapeDataString(text)}");
                    ShowFolder(picture);
                    break;
                default:
                    ShowFolder(picture);
                    break;
            }
            _host.Post("onShareResult", $"{platform};0");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The picture could not be saved: {fault.Message}");
            _host.Post("onShareResult", $"{platform};2");
        }
        return true;
    }

    /// <summary>The picture itself, to be pasted into a conversation.</summary>
    IEnumerator CopyPicture(string path)
    {
        var encoding = Task.Run(() => Clipboard.FileOf(Picture.Decode(File.ReadAllBytes(path))));
        while (!encoding.IsCompleted)
            yield return null;
        if (encoding.Exception is { } fault)
            Log.Error($"The picture could not be copied: {fault.InnerException!.Message}");
        var isDone = encoding.IsCompletedSuccessfully && Clipboard.SetPicture(encoding.Result);
        _host.Post("onShareResult", $"{nameof(PlatformType.Copy)};{(isDone ? 0 : 2)}");
    }

    bool Copy(string platform, string title, string url)
    {
        Clipboard.Text = $"{title}\n{url}";
        _host.Post("onShareResult", $"{platform};0");
        return true;
    }

    void ShowFolder(string picture)
    {
        if (picture != "")
            _opener.Open(Path.GetDirectoryName(picture)!);
    }

    void SavePhoto(string path)
    {
        try
        {
            Pictures.Keep(path);
            _host.Post("SavePhoto", "true");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The picture could not be saved: {fault.Message}");
            _host.Post("SavePhoto", "false---1");
        }
    }

    /// <summary>
    /// Returns to the program that started the game. Only known schemes are allowed, because any program could have sent the address.
    /// </summary>
    void Jump(string link)
    {
        var isKnown = Uri.TryCreate(link, UriKind.Absolute, out var uri) && _edition.KnownSchemes.Contains(uri.Scheme);
        if (isKnown)
            _opener.Open(uri!.AbsoluteUri);
        _host.Post("SkipResult", isKnown ? "0" : "1");
    }
}
