namespace Mirevo.Client.App;

/// <summary>One of several players of the same account, who has to choose one.</summary>
public class AccountViewInfo
{
    public string UserId = "";
    public string UserName = "";
    public uint headIconId;
    public uint HeadPicFrame;
    public uint Level;
    /// <summary>Rank score.</summary>
    public uint MMR;
}
