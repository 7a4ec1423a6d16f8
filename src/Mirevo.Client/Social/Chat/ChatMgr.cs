namespace Mirevo.Client.Social;

[AutoCreateSingleton]
public class ChatMgr : Singleton<ChatMgr>
{
    /// <summary>News run across the screen.</summary>
    [Pending]
    public bool IsShowMarquee { get; set; }

    /// <summary>One of them runs now: the next waits for it.</summary>
    [Pending]
    public bool IsMarqueeShowing { get; set; }

    [Pending]
    public void Logout() { }

    /// <summary>Forgets what belongs to the lobby.</summary>
    [Pending]
    public void CleraData() { }
}
