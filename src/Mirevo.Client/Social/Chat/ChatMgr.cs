namespace Mirevo.Client.Social;

[AutoCreateSingleton]
public class ChatMgr : Singleton<ChatMgr>
{
    [Pending]
    public void Logout() { }
}
