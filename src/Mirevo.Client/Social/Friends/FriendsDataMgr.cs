namespace Mirevo.Client.Social;

/// <summary>Whom the player follows and blocks.</summary>
[AutoCreateSingleton]
public class FriendsDataMgr : Singleton<FriendsDataMgr>
{
    [Pending]
    public bool CheckFriendStatuByIdByType(string userId, FRIENDTYPE type) => false;
}
