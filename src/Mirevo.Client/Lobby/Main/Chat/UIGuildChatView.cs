namespace Mirevo.Client.Lobby;

/// <summary>The latest messages beside the player's guild. It leads to the guild's own channel.</summary>
public class UIGuildChatView : UIHallMainLastChat
{
    public override void OpenChat()
    {
        if (!HallState.Instance.Fsm.IsTransition && GuildManager.Instance.HasGuild(showTips: true))
            UIChat.OpenUI(EChatType.GUILD_CHAT);
    }
}
