namespace Mirevo.Client.App;

public enum eSDKLoginResult
{
    Success = 0,
    Failed = 1,
    Cancel = 2,
    /// <summary>The player chose another account in the host.</summary>
    Switch = 3,
}
