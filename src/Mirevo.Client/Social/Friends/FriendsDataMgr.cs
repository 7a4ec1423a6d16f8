namespace Mirevo.Client.Social;

/// <summary>Whom the player follows and blocks.</summary>
[AutoCreateSingleton]
public partial class FriendsDataMgr : Singleton<FriendsDataMgr>
{
    [Pending]
    public void Clear() { }

    [Pending]
    public bool CheckFriendStatuByIdByType(string userId, FRIENDTYPE type) => false;

    /// <summary>Whom the player follows or blocks has changed.</summary>
    [Pending]
    public Action? OnFriendDataChange;

    /// <param name="allCount">With those who are away.</param>
    [Pending]
    public int GetFriendsOnlineCnt(FRIENDTYPE type, out int allCount) => allCount = 0;

    [Pending]
    public void OnReqFollowPlayerById(string userId) { }
}
