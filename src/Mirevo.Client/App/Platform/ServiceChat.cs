namespace Mirevo.Client.App;

/// <summary>
/// The player's talk with the people who help. Here it is a page of the host, which needs no account of its own and never has unread
/// answers.
/// </summary>
public static class ServiceChat
{
    /// <param name="accelerateDomain">A nearer way to the service.</param>
    public static void Init(string? appKey, string? domain, string? appId, string? accelerateDomain) { }

    /// <summary>Who will ask, and under what name the service greets.</summary>
    public static void SetUser(string userId, string userName, string serviceName, string language) { }

    /// <summary>New answers are told by <c>OnAIHelpMessageArrived</c>.</summary>
    public static void FetchUnread(string? userId) { }

    public static void ShowConversation(string playerName, string playerId) => Open(playerName, playerId, conversation: true);

    public static void ShowFAQ(string playerName, string playerId) => Open(playerName, playerId, conversation: false);

    static void Open(string playerName, string playerId, bool conversation) => HostApi.Do(HostCalls.helpOpen, playerId, playerName, conversation);
}
