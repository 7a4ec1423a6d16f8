namespace Mirevo.Client.App;

/// <summary>Merges files into the installed resources in a single step.</summary>
public class ResCombineHandler
{
    /// <param name="bClearSource">Deletes the download afterwards.</param>
    /// <exception cref="IOException">A file can't be written. The download is kept.</exception>
    public void CombineFiles(CombineType type, bool bClearSource)
    {
        if (ResMerge.Begin(type) is not { } merge)
            return;
        foreach (var name in merge.Files)
            merge.Copy(name);
        merge.Finish();
        if (bClearSource)
            ResMerge.DeleteDownload();
    }
}
