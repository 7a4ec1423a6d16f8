namespace Mirevo.Client.Social;

/// <summary>The player's mail.</summary>
[Pending]
[AutoCreateSingleton]
public class EmailDataMgr : Singleton<EmailDataMgr>;
