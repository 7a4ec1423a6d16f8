namespace Mirevo.Client.Assets;

/// <summary>The record of what is installed: the program's version and build and the version of the resources, with ':' between them.</summary>
public partial class ResManager
{
    static string RecordPath => ResUtility.LocalizedDataPath + ResUtility.ResVerName;

    /// <summary>A record of these resources.</summary>
    internal static string RecordOf(string resources) => $"{AppUtil.GetAppVersion()}:{AppUtil.GetVersionCode()}:{resources}";

    public static bool IsExsitResVer() => File.Exists(RecordPath);

    /// <summary>There is no record, or another version or build of the program wrote it.</summary>
    public static bool IsResVerOutOfDate() => ReadRecord() == null;

    /// <summary>"0.0" when the record is out of date.</summary>
    public static string ReadResVer() => ReadRecord() ?? EmptyResVer;

    public static void WriteResVer(string ver) => Utility.SafeWriteAllText(RecordPath, RecordOf(ver));

    /// <summary>Before anything is read: only what fits this program and has been merged counts.</summary>
    public static void CheckAtStart()
    {
        RemoveResouceIfEngineOutofDate();
        RemoveResourceIfOutOfDate();
        var isCurrent = !IsResVerOutOfDate();
        if (!isCurrent)
            Utility.DeleteFolder(ResUtility.ResDownloadTmpDataPath);
        ResUtility.LocalizeDataReadEnable = isCurrent && !Directory.Exists(ResUtility.ResDownloadTmpDataPath);
    }

    /// <summary>What belongs to another version of the program goes.</summary>
    public static void RemoveResourceIfOutOfDate()
    {
        if (IsResVerOutOfDate())
            DeleteResources();
    }

    /// <summary>A list in an older form says nothing about what lies here.</summary>
    public static void RemoveResouceIfEngineOutofDate()
    {
        var list = ResUtility.LocalizedDataPath + ResUtility.FilesName;
        if (File.Exists(list) && File.ReadLines(list).FirstOrDefault()?.Split('|').Length != ResUpdateMgr.FileListSplitLength)
            DeleteResources();
    }

    /// <summary>The record goes first: if the program ends half-way, what is left never counts as installed.</summary>
    internal static void DeleteResources()
    {
        Utility.SafeDeleteFile(RecordPath);
        Utility.DeleteFolder(ResUtility.LocalizedDataPath);
    }

    static string? ReadRecord() =>
        Utility.SafeReadAllText(RecordPath)?.Split(':') is [var app, var code, var resources, ..]
        && app == AppUtil.GetAppVersion() && code == $"{AppUtil.GetVersionCode()}"
            ? resources
            : null;
}
