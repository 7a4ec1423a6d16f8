namespace Mirevo.Client.Social;

/// <summary>Whom the player follows and blocks.</summary>
[Pending]
[AutoCreateSingleton]
public class FriendsDataMgr : Singleton<FriendsDataMgr>;
