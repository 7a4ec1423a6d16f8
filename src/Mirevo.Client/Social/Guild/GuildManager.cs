namespace Mirevo.Client.Social;

/// <summary>The player's guild.</summary>
[Pending]
[AutoCreateSingleton]
public class GuildManager : Singleton<GuildManager>;
