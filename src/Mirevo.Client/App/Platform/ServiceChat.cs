namespace Mirevo.Client.App;

/// <summary>
/// The chat with customer service. Here it is a page of the host, which needs no account and never has unread
/// answers.
/// </summary>
public static class ServiceChat
{
    /// <param name="accelerateDomain">A faster address of the service.</param>
    public static void Init(string? appKey, string? domain, string? appId, string? accelerateDomain) { }

    /// <summary>Sets the player, and the name under which the service answers.</summary>
    public static void SetUser(string userId, string userName, string serviceName, string language) { }

    /// <summary>New answers are reported through <c>OnAIHelpMessageArrived</c>.</summary>
    public static void FetchUnread(string? userId) { }

    public static void ShowConversation(string playerName, string playerId) => Open(playerName, playerId, conversation: true);

    public static void ShowFAQ(string playerName, string playerId) => Open(playerName, playerId, conversation: false);

    static void Open(string playerName, string playerId, bool conversation) =>
        HostApi.Do(HostCalls.helpOpen, playerId, playerName, conversation);
}
