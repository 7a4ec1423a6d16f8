namespace Mirevo.Client.Social;

/// <summary>The link to the chat server.</summary>
[AutoCreateSingleton]
public class ChatConnector : Singleton<ChatConnector>
{
    /// <summary>Asks the lobby for a chat server, unless there is a link already.</summary>
    [Pending]
    public void Login() { }
}
