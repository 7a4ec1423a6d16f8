namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class ChatProfileTests
{
    /// <summary>The chat would cover it.</summary>
    [Fact]
    public void TheOwnFaceLeadsFromTheChatToTheProfile()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        UIChat.OpenUI(EChatType.WORLD_CHAT);
        ChatMgr.Instance.ReqSendWorldChat(new("Who plays?"));
        game.Until(() => ChatMgr.Instance.GetChatMsgDatas(EChatType.WORLD_CHAT).Exists(line => line.Msg == "Who plays?"));
        UIPopupPlayerMenu.ShowMenu(SelfPlayerInfo.PlayerInfo, GroupType.Filter, UIChat.Instance.frame, null,
            ChatMgr.Instance.GetChatMsgDatas(EChatType.WORLD_CHAT)[^1]);
        game.Until(() => UIHallMainPlayer.HasInstance);
        Assert.False(UIChat.HasInstance);
    }
}
