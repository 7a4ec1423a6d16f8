using System.Collections;
using System.Text;

namespace Mirevo.Client.App;

/// <summary>
/// Downloads the files of a resource version that this installation lacks. They are collected in a separate folder, which counts as
/// complete once it also contains the version's list. Files from an earlier run are reused.
/// </summary>
/// <param name="message">The server's description of the version.</param>
/// <param name="progress">Called with total and downloaded bytes.</param>
/// <param name="end">Called with Finish, Logout if bundles were downloaded, or the reason for a failure.</param>
sealed class ResDownload(string version, string message, Action<long, long> progress, Action<eResUpdateState> end)
{
    /// <summary>Downloads larger than this need the player's consent on mobile data.</summary>
    const long DownloadPromptThreshold = 1 << 20;
    /// <summary>Free disk space to leave, in bytes.</summary>
    const long Reserve = 32 << 20;
    /// <summary>In bytes, a hundred times the usual: who sends more sends something else.</summary>
    const int LongestList = 10 << 20;
    /// <summary>Seconds before the list is requested again.</summary>
    const float ListPause = 3;
    /// <summary>Attempts for one file. Then the player decides whether to go on.</summary>
    const int MostAttempts = 30;
    const string DownloadMark = "updatetag.bin";

    readonly string[] _addresses =
        [AddressOf(CdnConfig.MasterCdn(CdnConfig.ResCdns), version), AddressOf(CdnConfig.SlaveCdn(CdnConfig.ResCdns), version)];
    readonly ResDownloadRetryTask _downloads = new();
    readonly List<ResInfo> _missing = [];
    byte[]? _list;
    bool _hasFailed, _hasBundles;
    int _waiting;
    long _total, _done;

    static string Folder => ResUtility.ResDownloadTmpDataPath;

    /// <summary>Missing disk space in bytes. Until they are merged, all files exist twice.</summary>
    long MissingRoom => 2 * _total - _done + Reserve - FreeRoom();

    public IEnumerator Run()
    {
        _downloads.AddRetryDownloadRes(DownloadManager.Type.DOWNLOAD_ONLY, Candidates(ResUtility.FilesName), "", "", OnList,
            maxBufferSize: LongestList, maxRetryCount: ResDownloadRetryTask.MAX_RETRY_DOWNLOAD_COUNT);
        while (_list == null && !_hasFailed)
            yield return null;
        if (_list == null)
        {
            yield return TellFailure("Login_26");
            end(eResUpdateState.ListFileFailed);
            yield break;
        }

        // Computing the MD5 of many files takes a while.
        var search = Compare() is { } files ? Task.Run(() => FindMissing(files)) : null;
        while (search is { IsCompleted: false })
            yield return null;
        if (search is not { IsCompletedSuccessfully: true })
        {
            Log.Error(
                $"Resources {version} can't be fetched: {search?.Exception?.GetBaseException().Message ?? "the file list is damaged"}");
            end(eResUpdateState.CheckTimeOut);
            yield break;
        }

        if (_total > DownloadPromptThreshold && Retries.Device == Reachability.MobileData)
        {
            var answer = ButtonType.None;
            Ask(button => answer = button);
            while (answer != ButtonType.Button1)
                yield return null;
        }

        _waiting = _missing.Count;
        if (_waiting > 0)
            yield return WaitForRoom();
        foreach (var file in _missing)
            Fetch(file);
        while (_waiting > 0 && !_hasFailed)
        {
            progress(_total, _done);
            yield return null;
        }
        if (_hasFailed)
        {
            DownloadManager.Instance.ClearAllNodes(isClearPool: false);
            yield return TellFailure("Update_Failed");
            end(eResUpdateState.CheckTimeOut);
            yield break;
        }
        progress(_total, _done);
        DownloadManager.Instance.ClearPool();
        end(!Complete() ? eResUpdateState.CheckTimeOut : _hasBundles ? eResUpdateState.Logout : eResUpdateState.Finish);
    }

    static string AddressOf(string cdn, string version) =>
        $"{cdn}/{ResUtility.CdnResDir}/{AppUtil.GetAppVersion()}/{ResUtility.osStr}/{version}/";

    string[] Candidates(string name) => Array.ConvertAll(_addresses, address => address + name);

    void OnList(DownloadManager.NoticeData notice)
    {
        if (notice.noticeType == DownloadManager.NoticeType.UPDATE_OK)
            _list = notice.bytes;
        _hasFailed = notice.noticeType == DownloadManager.NoticeType.UPDATE_ERROR;
    }

    /// <returns>
    /// The differing files; null if the list is invalid, because some networks answer every request with their own web page.
    /// </returns>
    Dictionary<string, ResInfo>? Compare()
    {
        var lines = Encoding.UTF8.GetString(_list!).Split('\n');
        try
        {
            return lines.Any(ResMerge.IsEntry)
                ? new CompatibleResUpdate().DefaultUpdateFiles(ResManager.Instance.ClientResArray, lines) : null;
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            return null;
        }
    }

    void FindMissing(Dictionary<string, ResInfo> files)
    {
        Directory.CreateDirectory(Folder);
        // The list of an older download would make an unfinished one look complete.
        File.Delete(Folder + ResUtility.FilesName);
        foreach (var name in ResMerge.NamesIn(Folder).ToList())
            if (!files.ContainsKey(name))
                File.Delete(Folder + name);
        foreach (var file in files.Values)
        {
            if (!SafePath.TryJoin(Folder, file._Name, out var path) || ResMerge.IsList(file._Name))
            {
                Log.Error($"Resources {version} list a file '{file._Name}', which is refused.");
                continue;
            }
            _hasBundles |= file._Name.EndsWith(".ab", StringComparison.Ordinal);
            if (File.Exists(path) && ResUtility.md5file(path) == file._MD5)
                continue;
            _missing.Add(file);
            _total += file._Size;
        }
    }

    void Fetch(ResInfo file)
    {
        var bytes = 0;
        _downloads.AddRetryDownloadRes(DownloadManager.Type.DOWNLOAD_AND_WRITE, Candidates(file._Name),
            Folder + file._Name, file._Name, notice =>
            {
                _done += notice.currentBytes - bytes;
                bytes = notice.currentBytes;
                if (notice.noticeType == DownloadManager.NoticeType.UPDATE_OK)
                    _waiting--;
                _hasFailed |= notice.noticeType == DownloadManager.NoticeType.UPDATE_ERROR;
            }, file._MD5, (int)file._Size, maxRetryCount: MostAttempts);
    }

    /// <summary>Without a pause the login would restart immediately and ask the servers several times per second.</summary>
    static IEnumerator TellFailure(string text)
    {
        UIPopupTips.Show(Localization.GetText(text), ListPause);
        yield return Wait.Seconds(ListPause);
    }

    /// <summary>Asks the player to free disk space, because otherwise the download would keep failing.</summary>
    IEnumerator WaitForRoom()
    {
        while (MissingRoom is > 0 and var bytes)
        {
            if (!UIPopupDialog.IsWaitingCallback(OnFullDisk))
                UIPopupDialog.OpenYesNo(Localization.GetText("Login_0"), Localization.GetText("Update_Room", Megabytes(bytes)), OnFullDisk);
            yield return null;
        }
        if (UIPopupDialog.IsWaitingCallback(OnFullDisk))
            UIPopupDialog.Close(ButtonType.Yes);
    }

    static void OnFullDisk(ButtonType button)
    {
        if (button != ButtonType.Yes)
            AppUtil.ForceExit();
    }

    static long FreeRoom()
    {
        try
        {
            return new DriveInfo(Path.GetFullPath(Folder)).AvailableFreeSpace;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return long.MaxValue; // unknown for network folders
        }
    }

    static string Megabytes(long bytes) => $"{bytes / (float)(1 << 20):0.##}M";

    void Ask(Action<ButtonType> answer) =>
        UIPopupDialog.Open2(Localization.GetText("Login_0"), Localization.GetText("Login_6", Megabytes(_total)),
            Localization.GetText("Login_7"), Localization.GetText("Common_Cancel"), button =>
            {
                answer(button);
                if (button != ButtonType.Button1)
                    AppUtil.ForceExit();
            }, message);

    /// <returns>False if the list can't be written.</returns>
    bool Complete()
    {
        if (!Utility.SafeWriteAllBytes(Folder + ResUtility.FilesName, _list!))
            return false;
        var mark = ResUtility.LocalizedDataPath + DownloadMark;
        if (Utility.SafeReadAllText(mark) is { } text)
            Utility.SafeWriteAllText(mark, $"{text.Split('#')[0]}#{ResManager.RecordOf(version)}");
        return true;
    }
}
