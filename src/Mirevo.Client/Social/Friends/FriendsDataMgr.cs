namespace Mirevo.Client.Social;

/// <summary>Players that the local player follows or blocks.</summary>
[AutoCreateSingleton]
public partial class FriendsDataMgr : Singleton<FriendsDataMgr>, IPlayerData
{
    [Order(-3)]
    void IPlayerData.Logout() => Clear();

    [Pending]
    public void Clear() { }

    [Pending]
    public bool CheckFriendStatuByIdByType(string userId, FRIENDTYPE type) => false;

    /// <summary>Raised when the lists of followed or blocked players have changed.</summary>
    [Pending]
    public readonly Signal OnFriendDataChange = new();

    /// <param name="allCount">Total number, including those who are offline.</param>
    [Pending]
    public int GetFriendsOnlineCnt(FRIENDTYPE type, out int allCount) => allCount = 0;

    [Pending]
    public void OnReqFollowPlayerById(string userId) { }

    [Pending]
    public bool IsPlayerInBlacklist(string userId) => false;

    [Pending]
    public List<string> GetFriendIdsByType(FRIENDTYPE type) => [];
}
