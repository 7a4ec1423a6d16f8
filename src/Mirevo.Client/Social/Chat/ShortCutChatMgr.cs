namespace Mirevo.Client.Social;

/// <summary>The player's quick phrases.</summary>
[AutoCreateSingleton]
public class ShortCutChatMgr : Singleton<ShortCutChatMgr>, IPlayerData
{
    const int SIItemCount = 10;

    /// <summary>As the server keeps them.</summary>
    public readonly List<ChatItemData> ServerSIItems = [];

    /// <summary>Who has chosen fewer gets the first ones for the rest.</summary>
    public void Login(CSRspLogin reply)
    {
        ServerSIItems.Clear();
        foreach (var index in reply.FastChatList.Where(static index => index >= 0).Take(SIItemCount))
            ServerSIItems.Add(new(index));
        for (var next = 0; ServerSIItems.Count < SIItemCount; next++)
            ServerSIItems.Add(new(next));
    }

    public void Logout() => ServerSIItems.Clear();
}
