namespace Mirevo.Client.App;

/// <summary>One of several players among whom an account must choose.</summary>
public class AccountViewInfo
{
    public string UserId = "";
    public string UserName = "";
    public uint headIconId;
    public uint HeadPicFrame;
    public uint Level;
    /// <summary>Decides the rank that is shown.</summary>
    public uint MMR;
}
