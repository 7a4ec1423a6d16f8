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
        var (annas, bens) = PlayedMatches.Meet(anna, annaLogin.Id, ben, benLogin.Id);
        using var annaPlays = PlayedMatches.Open(server, annas);
        using var benPlays = PlayedMatches.Open(server, bens);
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

        using var benReturns = PlayedMatches.Open(server, bens);
        Assert.Equal(["Good luck", "Good luck again"],
            PlayedMatches.WaitFor(benReturns, CSMsgID.NtfHistoyChatMsg).HistroyChatMsg.PvpChat.Select(line => line.Content));

        RESULT Say(string words) =>
            annaPlays.Ask(CSMsgID.ReqPvpChat, new() { PvpChat = new() { ChatType = CHATTYPE.Battle, Content = words } }).ErrCode;
    }
}
