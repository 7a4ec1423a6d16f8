namespace Mirevo.Client.App;

/// <summary>Installs downloaded files.</summary>
public partial class ResManager
{
    /// <summary>Set if another merge is needed after unpacking.</summary>
    public bool PostExtractNeedCombine { get; set; }

    /// <summary>Merges files downloaded by an earlier run.</summary>
    /// <param name="callback">Called with total files, finished files and whether it is done.</param>
    /// <returns>False if there is nothing to do. The callback isn't called then.</returns>
    public bool ProcessResCombine(Action<int, int, bool>? callback)
    {
        var handler = ResUpdateMgr.Instance.RoutineCombineHandler;
        if (!IsResWaitCombine || handler.HasFailed)
        {
            Log.Info("There is no download to merge.");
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

    /// <summary>Prepares a new installation, or one from another version of the program.</summary>
    /// <returns>Always false, because it finishes immediately.</returns>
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

    /// <summary>Stores the downloaded version number and reloads everything.</summary>
    /// <param name="bCombine">Merges the download now instead of at the next login.</param>
    /// <returns>False if merging failed. The download is kept and the version doesn't change.</returns>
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

    /// <summary>Enables the installed files if they match each other.</summary>
    static void BundleRemap()
    {
        ResUtility.LocalizeDataReadEnable = !ResUpdateMgr.Instance.RoutineCombineHandler.HasFailed;
        FindBundles();
    }

    /// <summary>Uses only packaged files, because installed ones don't match each other while they are being replaced.</summary>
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
