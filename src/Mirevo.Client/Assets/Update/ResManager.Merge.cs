namespace Mirevo.Client.Assets;

/// <summary>Puts downloaded files in place.</summary>
public partial class ResManager
{
    /// <summary>An extraction asks for another merge.</summary>
    public bool PostExtractNeedCombine { get; set; }

    /// <summary>Merges files downloaded by an earlier run.</summary>
    /// <param name="callback">Files in all, files done, whether it has ended.</param>
    /// <returns>False when there is nothing to do; the callback is not called then.</returns>
    public bool ProcessResCombine(Action<int, int, bool>? callback)
    {
        var handler = ResUpdateMgr.Instance.RoutineCombineHandler;
        if (!IsResWaitCombine || handler.HasFailed)
        {
            Log.Info("No download waits to be merged.");
            return false;
        }
        if (!File.Exists(ResUtility.ResDownloadTmpDataPath + ResUtility.FilesName))
        {
            Utility.DeleteFolder(ResUtility.ResDownloadTmpDataPath);
            BundleRemap();
            return false;
        }
        UsePackage();
        handler.CombineFiles(CombineType.Cach, (total, current, finished) =>
        {
            if (finished)
                BundleRemap();
            if (finished && handler.HasFailed)
                UIPopupTips.Show(Localization.GetText("Update_OldFiles"), 4);
            callback?.Invoke(total, current, finished);
        });
        return true;
    }

    /// <summary>Sets up a fresh installation, or one of another version of the program.</summary>
    /// <returns>False: it is done at once.</returns>
    public bool ProcessResExtract(Action<long, long, bool>? callback)
    {
        _extractCallback = callback;
        if (!IsResVerOutOfDate())
            return false;
        var list = ResUtility.LocalizedDataPath + ResUtility.FilesName;
        if (File.Exists(list))
            ResUpdateMgr.Instance.CombineHandler.CombineFiles(CombineType.Streaming, bClearSource: true);
        else
            Utility.SafeWriteAllText(list, Utility.ReadStreamingAssetsText(ResUtility.FilesName));
        WriteResVer(StartResVer);
        BundleRemap();
        return false;
    }

    /// <summary>Records the version that has been downloaded and reads everything anew.</summary>
    /// <param name="bCombine">Merges the download first; otherwise the next login does.</param>
    /// <returns>False when the merge failed; the download stays and nothing is recorded.</returns>
    public bool MoveTempResAndMap(bool bCombine)
    {
        if (bCombine && !CombineCach("完成登录更新合并"))
            return false;
        if (SvrResVer != EmptyResVer)
            WriteResVer(SvrResVer);
        BundleRemap();
        ReloadConfig(loadAtlas: bCombine);
        return true;
    }

    static bool CombineCach(string message)
    {
        Log.Info(message);
        try
        {
            ResUpdateMgr.Instance.CombineHandler.CombineFiles(CombineType.Cach, bClearSource: true);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            LogHandler.Instance.AddException(exception);
            return false;
        }
    }

    /// <summary>The installed files are used from now on, if they fit together.</summary>
    static void BundleRemap()
    {
        ResUtility.LocalizeDataReadEnable = !ResUpdateMgr.Instance.RoutineCombineHandler.HasFailed;
        FindBundles();
    }

    /// <summary>While files are exchanged, only those of the package fit together.</summary>
    static void UsePackage()
    {
        ResUtility.LocalizeDataReadEnable = false;
        FindBundles();
    }

    static void FindBundles()
    {
        if (!ABLoaderVersion.HasInstance)
            return;
        var version = ABLoaderVersion.Instance;
        if (version.loaderCallbackMap == null)
            version.loaderCallbackMap = new ABPathSwichMap();
        else
            version.loaderCallbackMap.ResetMap();
        foreach (var entry in version.Entries.Values.ToList())
            version.UpdateEntry(entry.ABName, entry.ABDependNames);
    }

    static void ReloadConfig(bool loadAtlas)
    {
        if (!Localization.SetCfgLanguages(GlobalConfig.Instance.GetChannelConfig().SupportLanguages))
            Localization.ReloadLanguage();
        ResUtility.NotifyResUpdate();
        if (CfgDataMgr.HasInstance)
            CfgDataMgr.Instance.Reload();
        if (loadAtlas)
            UIAtlasManager.Instance.Load();
        GlobalConfig.Instance.UpdateRoleVoiceNameAppend();
        GC.Collect();
    }
}
