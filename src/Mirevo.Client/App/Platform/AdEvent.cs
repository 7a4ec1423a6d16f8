namespace Mirevo.Client.App;

/// <summary>What became of an advertisement of the host.</summary>
public enum AdEvent
{
    ShowSuccess = 0,
    ShowFailed = 1,
    ShowComplete = 2,
    Click = 3,
    Close = 4,
}
