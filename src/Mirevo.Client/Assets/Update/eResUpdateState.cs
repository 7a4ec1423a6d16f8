namespace Mirevo.Client.Assets;

/// <summary>What an update before the login reports.</summary>
public enum eResUpdateState
{
    Free = 0,
    Checking = 1,
    /// <summary>With the bytes in all and the bytes that are here.</summary>
    Downloading = 2,
    /// <summary>The next stage may begin.</summary>
    Finish = 3,
    /// <summary>The server did not answer or refused.</summary>
    CheckTimeOut = 4,
    CheckApk = 5,
    CheckApkSuccess = 6,
    /// <summary>The downloaded program was damaged and is gone.</summary>
    CheckApkFailed = 7,
    InstallApk = 8,
    /// <summary>The list of files can't be had: begin again.</summary>
    ListFileFailed = 9,
    NeedExtract = 10,
    /// <summary>With the address of the server to ask instead.</summary>
    NewAddress = 11,
    /// <summary>Bundles have come, which are only exchanged while nothing is loaded: log out and begin again.</summary>
    Logout = 12,
    /// <summary>There was no link to the server.</summary>
    Disconnect = 13,
}
