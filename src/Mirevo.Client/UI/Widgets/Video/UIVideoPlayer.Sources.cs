using System.Collections;

namespace Mirevo.Client.UI;

/// <summary>Finds the video on the device, in the package or on the download server.</summary>
public partial class UIVideoPlayer
{
    /// <summary>Index of the address to download from. Starts with the last one.</summary>
    int _retryCnt;

    /// <summary>Where a downloaded video is stored.</summary>
    string? _localUrl;

    Routine? _search;

    static string[] Cdns => CdnConfig.DefaultCdns;

    /// <summary>Plays the current video as soon as it is available.</summary>
    public void TryPlay()
    {
        if (!_inited || string.IsNullOrEmpty(Url) && Clip == null)
            return;
        StopRoutine(_search);
        if (string.IsNullOrEmpty(Url))
        {
            Prepare("", Clip);
            return;
        }
        _loaded = true;
        var path = FindFile();
        if (path != "")
            Prepare(path, null);
        else if (PlayMode != EnumPlayMode.PlayAfterLoaded && Cdns.Length > 0)
            _search = StartRoutine(Stream());
    }

    void Prepare(string path, Storyboard? clip)
    {
        (_videoPlayer.Address, _videoPlayer.Story) = (path, clip);
        _videoPlayer.Prepare();
    }

    /// <summary>Empty if the video still has to be downloaded.</summary>
    string FindFile()
    {
        switch (UrlType)
        {
            case EnumUrlType.Full:
                return Url;
            case EnumUrlType.StreamingAssets:
                return $"{Utility.StreamingAssetsPath}/{Url}";
            case EnumUrlType.GameData:
                var own = ResUtility.DataPath + Url;
                return File.Exists(own) ? own : ResUtility.AppContentPath() + Url;
            case EnumUrlType.CDN:
                if (!SafePath.TryJoin(FileDownloadMgr.Instance.BaseSavePath + FileDownloadMgr.NotVerFolder, Url, out _localUrl))
                {
                    Log.Warning($"The film '{Url}' was not downloaded, because its path leads out of the game's folder.");
                    return "";
                }
                if (File.Exists(_localUrl))
                    return _localUrl;
                _loaded = false;
                _LoadCurrentFileFromCDN(loadWhenFail: false);
                return "";
            default:
                return "";
        }
    }

    /// <summary>Plays the video from the first server that has it. The search doesn't block the game.</summary>
    IEnumerator Stream()
    {
        var addresses = Array.ConvertAll(Cdns, cdn => AddressOf(cdn, Url));
        var found = Task.Run(() => Array.Find(addresses, UrlIsExist) ?? addresses[0]);
        yield return Wait.Until(() => found.IsCompleted);
        Prepare(found.Result, null);
    }

    void _LoadCurrentFileFromCDN(bool loadWhenFail)
    {
        _retryCnt = loadWhenFail ? _retryCnt - 1 : Cdns.Length - 1;
        if (_retryCnt < 0 || _retryCnt >= Cdns.Length)
            return;
        FileDownloadMgr.Instance.AddEvent(ThreadEvent.Download(AddressOf(Cdns[_retryCnt], Url), _localUrl!, _OnFileDownload));
    }

    void _OnFileDownload(NotiData data)
    {
        if (IsDestroyed || data.SavePath != _localUrl)
            return;
        if (!data.IsFinished)
            _LoadCurrentFileFromCDN(loadWhenFail: true);
        else if (Node.ActiveInTree && PlayMode == EnumPlayMode.PlayAfterLoaded)
            TryPlay();
    }
}
