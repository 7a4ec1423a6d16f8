/*
 * Checks in the manager, without opening the mail window, that a mail received twice under one id
 * counts with its later state.
 */
namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class MailboxTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>The answer to "Collect" may have been lost with the connection.</summary>
    [Fact]
    public void AMailThatComesAgainIsUpToDate()
    {
        Receive(isTaken: false);
        // If the first copy stayed, its award would still wait to be collected and
        // CheckEmailCanGet would return true.
        Receive(isTaken: true);
        Assert.False(EmailDataMgr.Instance.CheckEmailCanGet());

        static void Receive(bool isTaken)
        {
            var news = new CSTcpMsg(CSMsgID.NtfMails);
            news.Ntf.Mails.Add(new CSDTMail { Id = 1, Title = "Hello", Content = "Here you are.",
                Awards = { new Award { Id = 1000, Count = 1 } }, IsGetAward = isTaken });
            HallConnector.Instance.Network.Pretend(news);
        }
    }
}
