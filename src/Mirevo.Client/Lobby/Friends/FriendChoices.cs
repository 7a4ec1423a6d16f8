namespace Mirevo.Client.Lobby;

/// <summary>Lets the player choose the friend who gets a line-up, or who is asked into the guild.</summary>
public class FriendChoices : Singleton<FriendChoices>, IPlayerData
{
    public override void Initialize()
    {
        When(UIPicRecommendShare.FriendWanted, SendLineUp);
        When(UIHallGuildMain.FriendWanted, InviteToGuild);
    }

    /// <summary>And opens the chat with the friend.</summary>
    static void SendLineUp(RecommendBaseItem lineUp, Node screen) => UIHallSocialPanel.Choose(screen,
        Localization.GetText("picBook_ChooseFriend"), player =>
    {
        ChatMgr.Instance.OnPrivateChatClick(player.UserId, lineUp);
        UIChat.OpenUI(player.UserId);
    });

    static void InviteToGuild(Node screen) => UIHallSocialPanel.Choose(screen,
        Localization.GetText("Guild_ChooseFriend"), static player => GuildManager.Instance.ReqGuildInvite(player.UserId));
}
