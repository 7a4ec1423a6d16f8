namespace Mirevo.Client.App;

/// <summary>The player's profile at a messenger.</summary>
public class ParloOrCRInfo
{
    public string openId = "";
    public string unionID = "";
    public string nickName = "";
    public string headIconUrlLarge = "";
    public string headIconUrlMiddle = "";
    public string headIconUrlSmall = "";

    public void ResetInfo() => openId = unionID = nickName = headIconUrlLarge = headIconUrlMiddle = headIconUrlSmall = "";
}
