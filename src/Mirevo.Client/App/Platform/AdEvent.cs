namespace Mirevo.Client.App;

/// <summary>What happened to an advertisement shown by the host.</summary>
public enum AdEvent
{
    ShowSuccess = 0,
    ShowFailed = 1,
    ShowComplete = 2,
    Click = 3,
    Close = 4,
}
