namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class GuildChatTests
{
    /// <summary>The chat may be open meanwhile.</summary>
    [Fact]
    public void ItsTabGoesWithTheGuild()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        GuildManager.Instance.ReqGuildCreate(new CSReqGuildCreate { Name = "Owls", Sign = 0 });
        game.Until(() => GuildManager.Instance.Guild.Validate);
        UIChat.OpenUI(EChatType.GUILD_CHAT);
        var (chat, tab) = (UIChat.Instance, UIChat.Instance.Tabs.Btns[^1].Node);
        Assert.True(tab.ActiveSelf && chat.Tabs.CurIndex == chat.Tabs.Btns.Length - 1);

        HallConnector.Instance.Network.Pretend(CSMsgID.NtfGuildKickoff, new CSNtfGuildKickoff());
        Assert.False(tab.ActiveSelf || chat.Tabs.CurIndex == chat.Tabs.Btns.Length - 1);
        chat.Close();
    }
}
