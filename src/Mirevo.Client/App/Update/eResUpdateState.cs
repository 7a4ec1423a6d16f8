namespace Mirevo.Client.App;

/// <summary>State of an update before the login.</summary>
public enum eResUpdateState
{
    Free = 0,
    Checking = 1,
    /// <summary>Comes with total and downloaded bytes.</summary>
    Downloading = 2,
    /// <summary>The next stage can start.</summary>
    Finish = 3,
    /// <summary>The server didn't answer or refused.</summary>
    CheckTimeOut = 4,
    CheckApk = 5,
    CheckApkSuccess = 6,
    /// <summary>The downloaded package was damaged and has been deleted.</summary>
    CheckApkFailed = 7,
    InstallApk = 8,
    /// <summary>The list of files couldn't be loaded. Start again.</summary>
    ListFileFailed = 9,
    NeedExtract = 10,
    /// <summary>Another server is responsible; comes with its address.</summary>
    NewAddress = 11,
    /// <summary>Bundles were downloaded. They can only be replaced while nothing is loaded, so log out and start again.</summary>
    Logout = 12,
    /// <summary>No connection to the server.</summary>
    Disconnect = 13,
}
