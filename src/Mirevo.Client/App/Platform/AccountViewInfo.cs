namespace Mirevo.Client.App;

/// <summary>A player of another account, as the server describes him.</summary>
public class AccountViewInfo
{
    public string UserId = "", UserName = "";
    public uint headIconId, HeadPicFrame, Level, MMR;
}
