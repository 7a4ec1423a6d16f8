using Google.Protobuf;

namespace Mirevo.Client.Tests.Lobby;

/// <summary>Another player's program can send anything.</summary>
[Collection(nameof(Game))]
public sealed class ForeignWordsTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    static ChatMgr Chat => ChatMgr.Instance;

    public void Dispose()
    {
        Assert.All(_lobby.Content.Complaints, static complaint => Assert.Contains("can't be read", complaint));
        _lobby.Dispose();
    }

    [Fact]
    public void WordsStayWordsWithinTheirBubble()
    {
        foreach (var words in new[]
        {
            "<size=900>Pim</size>", "<Info>1;has won;<size=900>{1}</size>|", "{0} {7}", "one\ntwo\nthree", new string('W', 200),
        })
        {
            Hear(CSMsgID.NtfWorldChat,
                new CSNtfWorldChat { WorldChat =
                    new() { BaseInfo = new() { Id = "PIM", UsrName = words, ChatBubble = 99, HeadPicFrame = 99 }, Content = words } });
            Hear(CSMsgID.NtfTeamMsg, new CSNtfTeamMsg { Id = "PIM", Msg = words });
            Hear(CSMsgID.NtfChat, new CSNtfChat { SenderId = "PIM", Content = words });
            MatchChat.Instance.OnNtfPvpChat(new() { Id = "PIM", Content = words, Index = ChatMgr.NoPlayer });
            foreach (var channel in (EChatType[])[EChatType.WORLD_CHAT, EChatType.TEAM_CHAT,
                EChatType.PERSONAL_CHAT, EChatType.BATTLE_CHAT])
                Assert.Equal(words.Replace('<', '[').Replace('>', ']'), Chat.GetChatMsgDatas(channel, "PIM")[^1].Msg);
        }
        UIChat.OpenUI(EChatType.WORLD_CHAT);
        _lobby.Run(.5f);
        Assert.All(UIChat.Instance.Page.ScrollViewFiller.Node.GetAllBelow<WorldChatItem>(), static row =>
        {
            Assert.InRange(row.Others.Bubble.RectNode.Rect.Width, 1, row.RectNode.Rect.Width);
            Assert.InRange(row.Others.Bubble.RectNode.Rect.Height, 1, row.RectNode.Rect.Height);
        });
    }

    [Fact]
    public void AnInvitationIsReadableOrLeftOut()
    {
        string[] readable = ["{}", """{"InviteDes":null,"Key":null,"GuildId":null,"GuildName":null,"RoomType":-9}"""];
        var types = Enum.GetValues<INVITETYPE>();
        foreach (var content in (string[])["", "null", "[]", """{"RoomId":"x"}""", .. readable])
            foreach (var type in types)
                Hear(CSMsgID.NtfWorldInvite,
                    new CSNtfWorldInvite { Type = type, WorldInvite = new() { BaseInfo = new() { Id = "PIM" }, Content = content } });
        var invitations = Chat.GetChatMsgDatas(EChatType.INVITE_CHAT).ToList();
        Assert.Equal(readable.Length * types.Length, invitations.Count);
        UIChat.OpenUI(EChatType.INVITE_CHAT);
        _lobby.Run(.5f);
        foreach (var invitation in invitations)
            ChatActions.Do(invitation);
    }

    [Fact]
    public void WhoInvitesToWatchACupSaysSo()
    {
        const ulong FirstOfLantern = 501;
        Hear(CSMsgID.NtfWorldInvite, new CSNtfWorldInvite { Type = INVITETYPE.InviteObserve,
            WorldInvite = new() { BaseInfo = new() { Id = "PIM" },
                Content = RecordJson.Write(new InviteInfo { TournamentRoundId = FirstOfLantern }) } });
        Assert.Contains(Localization.GetText("Tournament_Lantern_Round_1"),
            ChatActions.AsText(Assert.Single(Chat.GetChatMsgDatas(EChatType.INVITE_CHAT))).Msg);
    }

    [Fact]
    public void ABrokenLineUpOrEmoteIsNoLineUp()
    {
        foreach (var lineup in new[] { "", "null", "{\"name\":null,\"chessIds\":[null,\"0\"]}" })
            Hear(CSMsgID.NtfWorldChat,
                new CSNtfWorldChat { WorldChat = new() { BaseInfo = new() { Id = "PIM" }, Content = lineup,
                    SourceType = CHATSOURCETYPE.RecommendShare } });
        Hear(CSMsgID.NtfWorldChat, new CSNtfWorldChat { WorldChat = new() { BaseInfo = new() { Id = "PIM" }, EmotionId = 99 } });
        UIChat.OpenUI(EChatType.WORLD_CHAT);
        _lobby.Run(.5f);
        Assert.Equal(4, UIChat.Instance.Page.ScrollViewFiller.Node.GetAllBelow<WorldChatItem>().Count());
    }

    static void Hear(CSMsgID id, IMessage news) => HallConnector.Instance.Network.Pretend(id, news);
}
