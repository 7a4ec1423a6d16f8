namespace Mirevo.Client.Social;

/// <summary>The link to the chat server.</summary>
[AutoCreateSingleton]
public class ChatConnector : Singleton<ChatConnector>
{
    /// <summary>Requests a chat server from the lobby server, unless already connected.</summary>
    [Pending]
    public void Login() { }
}
