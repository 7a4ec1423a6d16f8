using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Merges files into the installed resources one per step, so that the login can show the progress.</summary>
public class ResRoutineCombineHandler
{
    /// <summary>A merge failed, so installed files can't be used until the next start.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Merges the files, then deletes the download.</summary>
    /// <param name="callback">Called with total files, finished files and whether it is done. The first call is immediate.</param>
    public void CombineFiles(CombineType type, Action<int, int, bool> callback)
    {
        HasFailed = false;
        if (ResMerge.Begin(type) is { } merge)
            Scheduler.Instance.StartRoutine(Run(merge, callback));
        else
            callback(1, 1, true);
    }

    IEnumerator Run(ResMerge merge, Action<int, int, bool> callback)
    {
        var count = merge.Files.Length;
        for (var i = 0; i < count && !HasFailed; i++)
        {
            Try(() => merge.Copy(merge.Files[i]));
            callback(count, i, false);
            yield return null;
        }
        yield return null;
        if (!HasFailed)
            Try(() =>
            {
                merge.Finish();
                ResMerge.DeleteDownload();
            });
        callback(count, count, true);
    }

    /// <summary>If merging fails, for example on a full disk, the game uses its packaged files and tries again at the next start.</summary>
    void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            HasFailed = true;
            LogHandler.Instance.AddException(exception);
        }
    }
}
