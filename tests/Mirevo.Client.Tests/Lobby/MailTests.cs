/*
 * Sends mails to the lobby and checks the red dot, the mail window and the buttons of the open
 * mail. Receive wraps one mail in a NtfMails message and hands it to the network as if the server
 * had sent it. What the player would see is then read from the menu button, or from UIEmail and
 * its PnlEmailInfo.
 */
namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public class MailTests
{
    [Fact]
    public void NewMailIsAnnouncedAtOnceAndListedIfItSaysAnything()
    {
        using var lobby = new LobbyGame();
        var menu = lobby.Find("CitySwitchButton").GetBelow<CityCenterButton>()!;
        Assert.False(IsMarked());
        Receive(new CSDTMail { Id = 1, Title = "Hello", Content = "Here you are." });
        Assert.True(IsMarked());

        UIEmail.ShowUI(null);
        // The window is already open, so its list has to change by itself. Mail 2 has neither
        // title nor text and gets no row; mail 3 stands above mail 1.
        Receive(new CSDTMail { Id = 2 });
        Receive(new CSDTMail { Id = 3, Title = "Again", Content = "Here you are." });
        Assert.Equal([3ul, 1ul], UIEmail.Instance.ScrollView.ItemsParams!.Cast<EmailItem>().Select(row => row.ID));

        bool IsMarked() =>
            menu.Node.GetAllBelow<Component>()
                .Any(part => part.Node.Name.Contains("Redpoint", StringComparison.OrdinalIgnoreCase) && part.Node.ActiveInTree);
    }

    /// <summary>The server may know goods that this version of the game doesn't.</summary>
    [Fact]
    public void UnknownGoodsCanBeCollected()
    {
        using var lobby = new LobbyGame();
        // Reading Instance makes sure that the manager is there before the mail arrives.
        _ = EmailDataMgr.Instance;
        Receive(new CSDTMail { Id = ulong.MaxValue, Title = "Hello", Content = "Here you are.",
            Awards = { new Award { Id = 999_999_999, Count = 1 } } });
        UIEmail.ShowUI(null);
        Assert.True(UIEmail.Instance.PnlEmailInfo.btnAccept.ActiveSelf);
    }

    /// <summary>All mails come again after a reconnection, and their awards may have been collected elsewhere.</summary>
    [Fact]
    public void TheOpenMailIsTheNewestOne()
    {
        using var lobby = new LobbyGame();
        _ = EmailDataMgr.Instance;
        Receive(Gift(isTaken: false));
        UIEmail.ShowUI(null);
        // The id is the same, so this copy takes the place of the open mail, and the accept button
        // must go without the window being opened again.
        Receive(Gift(isTaken: true));
        Assert.False(UIEmail.Instance.PnlEmailInfo.btnAccept.ActiveSelf);

        static CSDTMail Gift(bool isTaken) => new()
        {
            Id = 1, Title = "Hello", Content = "Here you are.", Awards = { new Award { Id = 1000, Count = 1 } }, IsGetAward = isTaken,
        };
    }

    [Fact]
    public void AnAnsweredMailAsksNoMore()
    {
        using var lobby = new LobbyGame();
        _ = EmailDataMgr.Instance;
        Receive(new CSDTMail { Id = 9, Title = "Link", Content = "Do you want it?", WebOp = (WEBOP)1, IsRead = true });
        UIEmail.ShowUI(null);
        var letter = UIEmail.Instance.PnlEmailInfo;
        Assert.True(letter.ButtonOkCanCel.ActiveSelf);
        // The order matters: Confirm leads to a dialog, Yes closes it, and the server's reply
        // comes last, after which the buttons must be gone.
        letter.Confirm();
        UIPopupDialog.Close(ButtonType.Yes);
        HallConnector.Instance.Network.Pretend(CSMsgID.RspDealWebMail, new CSRspDealWebMail());
        Assert.Equal((false, "Confirmed"), (letter.ButtonOkCanCel.ActiveSelf, letter.textConfirmed.Content));
    }

    static void Receive(CSDTMail mail)
    {
        var news = new CSTcpMsg(CSMsgID.NtfMails);
        news.Ntf.Mails.Add(mail);
        HallConnector.Instance.Network.Pretend(news);
    }
}
