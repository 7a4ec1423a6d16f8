namespace Mirevo.Client.Lobby;

/// <summary>Lets the player choose the friend who gets a line-up, and opens the chat with them.</summary>
public class LineUpForFriend : Singleton<LineUpForFriend>, IPlayerData
{
    public override void Initialize() => When(UIPicRecommendShare.FriendWanted, Choose);

    static void Choose(RecommendBaseItem lineUp, Node screen) => UIHallSocialPanel.Choose(screen,
        Localization.GetText("picBook_ChooseFriend"), player =>
    {
        ChatMgr.Instance.OnPrivateChatClick(player.UserId, lineUp);
        UIChat.OpenUI(player.UserId);
    });
}
