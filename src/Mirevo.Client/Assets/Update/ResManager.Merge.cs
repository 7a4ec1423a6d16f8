namespace Mirevo.Client.Assets;

/// <summary>Puts downloaded files in place.</summary>
public partial class ResManager
{
    /// <summary>An extraction asks for another merge.</summary>
    public bool PostExtractNeedCombine { get; set; }

    /// <summary>Merges what an earlier run has downloaded.</summary>
    /// <param name="callback">Files in all, files done, whether it has ended.</param>
    /// <returns>False when there is nothing to do; the callback is not called then.</returns>
    [Pending]
    public bool ProcessResCombine(Action<int, int, bool>? callback) => false;

    /// <summary>Sets up a fresh installation, or one of another version of the program.</summary>
    /// <returns>False: it is done at once.</returns>
    [Pending]
    public bool ProcessResExtract(Action<long, long, bool>? callback) => false;

    /// <summary>Records the version that has been downloaded and reads everything anew.</summary>
    /// <param name="bCombine">Merges the download first; otherwise the next login does.</param>
    [Pending]
    public bool MoveTempResAndMap(bool bCombine) => true;
}
