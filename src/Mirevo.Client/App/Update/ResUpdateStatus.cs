namespace Mirevo.Client.App;

public enum ResUpdateStatus
{
    None = 0,
    WaitUpdate = 1,
    Suspend = 2,
    DownLoading = 3,
    Error = 4,
    /// <summary>Downloaded, not merged.</summary>
    WaitCombine = 5,
    /// <summary>Merged, used after a restart.</summary>
    WaitReStart = 6,
    Finished = 7,
}
