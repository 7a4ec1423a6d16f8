namespace Mirevo.Client.App;

/// <summary>Stores which version is installed, as "program version:build:resource version".</summary>
public partial class ResManager
{
    static string RecordPath => ResUtility.LocalizedDataPath + ResUtility.ResVerName;

    /// <summary>The entry for a resource version.</summary>
    internal static string RecordOf(string resources) => $"{AppUtil.GetAppVersion()}:{AppUtil.GetVersionCode()}:{resources}";

    /// <summary>A downloaded file was damaged, of which the player hasn't heard yet.</summary>
    static bool HasDamage { get; set; }

    public static bool IsExsitResVer() => File.Exists(RecordPath);

    /// <summary>The entry is missing or was written by another version or build of the program.</summary>
    public static bool IsResVerOutOfDate() => ReadRecord() == null;

    /// <summary>The installed resource version; "0.0" if it is out of date.</summary>
    public static string ReadResVer() => ReadRecord() ?? EmptyResVer;

    public static void WriteResVer(string ver) => Utility.SafeWriteAllText(RecordPath, RecordOf(ver));

    /// <summary>Runs before anything is loaded, and deletes resources that don't match this program.</summary>
    public static void CheckAtStart()
    {
        ResUtility.CopyDamaged = FetchAgain;
        RemoveResouceIfEngineOutofDate();
        RemoveResourceIfOutOfDate();
        var isCurrent = !IsResVerOutOfDate();
        if (!isCurrent)
            Utility.DeleteFolder(ResUtility.ResDownloadTmpDataPath);
        ResUtility.LocalizeDataReadEnable = isCurrent && !Directory.Exists(ResUtility.ResDownloadTmpDataPath);
        if (ResUtility.LocalizeDataReadEnable)
            ResUtility.CheckCopies();
    }

    /// <summary>Deletes resources of another version of the program.</summary>
    public static void RemoveResourceIfOutOfDate()
    {
        if (IsResVerOutOfDate())
            DeleteResources();
    }

    /// <summary>Deletes resources whose list has an outdated format.</summary>
    public static void RemoveResouceIfEngineOutofDate()
    {
        var list = ResUtility.LocalizedDataPath + ResUtility.FilesName;
        if (File.Exists(list) && File.ReadLines(list).FirstOrDefault()?.Split('|').Length != ResUpdateMgr.FileListSplitLength)
            DeleteResources();
    }

    /// <summary>Deletes the version entry first, so that leftovers don't count as installed if the program is closed halfway.</summary>
    internal static void DeleteResources()
    {
        Utility.SafeDeleteFile(RecordPath);
        Utility.DeleteFolder(ResUtility.LocalizedDataPath);
    }

    /// <summary>The next check finds another version, in which only this file differs.</summary>
    static void FetchAgain(string name)
    {
        Log.Error($"The downloaded file {name} was damaged. It will be fetched again; until then the installed one is used.");
        Utility.SafeDeleteFile(ResUtility.LocalizedDataPath + name);
        ResUtility.Unlist(name);
        WriteResVer(EmptyResVer);
        HasDamage = true;
    }

    static string? ReadRecord() =>
        Utility.SafeReadAllText(RecordPath)?.Split(':') is [var app, var code, var resources, ..]
        && app == AppUtil.GetAppVersion() && code == $"{AppUtil.GetVersionCode()}"
            ? resources
            : null;
}
