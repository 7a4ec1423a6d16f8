/*
 * A debug panel whose buttons change what is installed, so that the next update has something to
 * do: they set back the version, clear the preferences or delete files. GetFiles and Delete work
 * on the list of installed files, in which each line has its fields split by Separator. Log lines
 * can come from other threads, so Keep only puts them into _news, and HookUpdate writes them to
 * the screen.
 */
using System.Collections.Concurrent;

namespace Mirevo.Client.Debug;

/// <summary>
/// Damages the installed resources, so that each road of an update can be tried, and shows what the update says about it.
/// </summary>
public class ResUpdateMonitorTest : DebugPanel
{
    const string Template = "UI/Templates/Debug/ResUpdateMonitorTest", High = "1", Few = "5";
    const char Separator = '|';

    /// <summary>Files are moved on another thread, which reports as well.</summary>
    static readonly ConcurrentQueue<string> _news = new();

    /// <summary>
    /// File names are appended directly, so the path has to end with a separator.
    /// </summary>
    static string Installed => ResUtility.LocalizedDataPath;

    public static void Open() => ResourceManagerExt.LoadAndInstantiate(Template);

    public void Close() => Node.Destroy();

    /// <summary>Lines of the list of installed files with a type.</summary>
    internal static List<string> GetFiles(string type) =>
        Utility.SafeReadAllLines(Installed + ResUtility.FilesName)
            .Where(line => line.Split(Separator) is [_, _, _, var its] && its == type).ToList();

    /// <summary>Deletes some files of a type, and takes them off the list.</summary>
    internal static int Delete(string type, int count)
    {
        // An array, because Shuffle reorders it in place; taking the first ones then gives a
        // random choice.
        var chosen = GetFiles(type).ToArray();
        Random.Shared.Shuffle(chosen);
        var gone = chosen.Take(count).ToHashSet();
        foreach (var line in gone)
            if (SafePath.TryJoin(Installed, line.Split(Separator)[0], out var file))
                Utility.SafeDeleteFile(file);
        // Reads the list again and compares whole lines, so entries of other types stay as they
        // are.
        if (gone.Count > 0)
            Utility.SafeWriteAllLines(Installed + ResUtility.FilesName,
                Utility.SafeReadAllLines(Installed + ResUtility.FilesName).Where(line => !gone.Contains(line)));
        // Counts the lines taken off the list, not the files that were really deleted.
        return gone.Count;
    }

    protected override void Init()
    {
        AddButton("Debug_OldVersion", "", static _ =>
        {
            // Keeps the form app:code:resources but lowers the code by one, so 120 becomes 119 and
            // the files seem to come from an older program.
            Utility.SafeWriteAllText(Installed + ResUtility.ResVerName,
                $"{AppUtil.GetAppVersion()}:{AppUtil.GetVersionCode() - 1}:{ResManager.StartResVer}");
            Say("修改AppVersion模拟大版本更新");
        });
        AddButton("Debug_DeletePrefs", "", static _ =>
        {
            // Clears all preferences, not only those about resources.
            Prefs.DeleteAll();
            Prefs.Save();
            Say("清除本地持久化数据");
        });
        // The text may be any part of the path; an empty one matches as soon as there is any file.
        AddButton("Debug_FindFile", "",
            static text => Say(FilesIn(Installed).Any(file => file.Contains(text)) ? $"+ {text}" : $"- {text}"));
        // int.MaxValue is more than the list can hold, so every file of the type goes.
        AddButton("Debug_DeleteHigh", "", static _ => Say($"清除所有本地高配资源: {Delete(High, int.MaxValue)}"));
        AddButton("Debug_DeleteSome", Few, static text => Say($"随机清除高配资源: {Delete(High, DebugValues.Number(text))}"));
        AddButton("Debug_ListInstalled", "", static _ => List(Installed));
        AddButton("Debug_ListDownloaded", "", static _ => List(ResUtility.ResDownloadTmpDataPath));
    }

    protected override void HookEnable()
    {
        Log.Written += Keep;
        // Otherwise Keep would go on filling the static queue with nobody to empty it.
        AtEnd(static () => Log.Written -= Keep);
    }

    protected override void HookUpdate()
    {
        // Empties the queue in one frame, in the order in which the lines were written.
        while (_news.TryDequeue(out var line))
            UIScreenLog.Log(line);
    }

    static void Keep(LogKind kind, string text, string? trace) =>
        _news.Enqueue(kind >= LogKind.Error ? $"<color=#ff7366>{text}</color>" : text);

    static void Say(string text) => UIPopupTips.Show(text);

    /// <summary>
    /// A folder that doesn't exist counts as empty, since GetFiles would throw.
    /// </summary>
    static string[] FilesIn(string folder) => Directory.Exists(folder) ? Directory.GetFiles(folder, "*", SearchOption.AllDirectories) : [];

    static void List(string folder)
    {
        var files = FilesIn(folder);
        UIScreenLog.Log($"{folder}: {files.Length}\n{string.Join('\n', files)}");
    }
}
