using Msg;

namespace Mirevo.LocalServer.Tests;

public class MatchChatTests
{
    [Fact]
    public void OnlyTheOwnSideHearsWhatIsSaidToItNowOrLater()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var room = anna.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = new() } }).TeamGame;
        ben.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = room.TeamId, JoinType = JOINTEAMTYPE.Num } });
        ben.Ask(CSMsgID.ReqTeamReady, new() { TeamReady = new() { IsReady = true } });
        anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Custom } });

        var (annas, bens) = (PlayedMatches.WaitFor(anna, CSMsgID.NtfPvp).Pvp.PvpId, PlayedMatches.WaitFor(ben, CSMsgID.NtfPvp).Pvp.PvpId);
        BareClient Enter(ulong match, string id)
        {
            var link = server.Connect();
            link.ChangeKey(link.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = match, Id = id } }).PvpLogin.TcpKey);
            return link;
        }
        using var annaPlays = Enter(annas, annaLogin.Id);
        using var benPlays = Enter(bens, benLogin.Id);
        benPlays.Ask(CSMsgID.ReqPvpClientReady, new());

        Assert.Equal(RESULT.Fail, annaPlays.Ask(CSMsgID.ReqPvpChat, new() { PvpChat = new() { ChatType = CHATTYPE.Battle } }).ErrCode);
        Assert.Equal(RESULT.Fail,
            annaPlays.Ask(CSMsgID.ReqPvpChat, new() { PvpChat = new() { ChatType = (CHATTYPE)99, Content = "Without a pause" } }).ErrCode);
        foreach (var (channel, words) in new[] { (CHATTYPE.Camp, "I go for frost"), (CHATTYPE.Battle, "Good luck") })
            Assert.True(annaPlays.Ask(CSMsgID.ReqPvpChat,
                new() { PvpChat = new() { ChatType = channel, Content = words } }).PvpChat.NextSendTime > 0);
        Assert.Equal(RESULT.Fail, Say("Good luck again"));
        server.Clock.Advance(2);
        Assert.Equal(RESULT.Success, Say("Good luck again"));
        Assert.Equal("I go for frost", PlayedMatches.WaitFor(annaPlays, CSMsgID.NtfPvpChat).PvpChat.Content);
        Assert.Equal("Good luck", PlayedMatches.WaitFor(benPlays, CSMsgID.NtfPvpChat).PvpChat.Content);

        using var benReturns = Enter(bens, benLogin.Id);
        Assert.Equal(["Good luck", "Good luck again"],
            PlayedMatches.WaitFor(benReturns, CSMsgID.NtfHistoyChatMsg).HistroyChatMsg.PvpChat.Select(line => line.Content));

        RESULT Say(string words) =>
            annaPlays.Ask(CSMsgID.ReqPvpChat, new() { PvpChat = new() { ChatType = CHATTYPE.Battle, Content = words } }).ErrCode;
    }
}
