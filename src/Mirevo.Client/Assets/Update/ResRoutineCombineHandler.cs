using System.Collections;

namespace Mirevo.Client.Assets;

/// <summary>Merges files into the installed resources one by one, so that the login can show how far it is.</summary>
public class ResRoutineCombineHandler
{
    /// <summary>A merge broke off: until the next start the installed files don't fit together.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Deletes the download at the end.</summary>
    /// <param name="callback">Files in all, files done, whether it has ended. The first call comes at once.</param>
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

    /// <summary>A full disk must not keep the player out: the game goes on with its packaged files, and the next start tries again.</summary>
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
