namespace Mirevo.Desktop.Tests.Host;

public sealed class HelpTests : HostFixture
{
    [Fact]
    public void MessagesOfOneSecondAreAllKept()
    {
        using var server = new GameServer("127.0.0.1:1", Folders, _ => { });
        _ = new Help(Host, Edition, Folders, new SystemOpener(true, _ => { }), new Accounts(Host, Edition, Folders, server), (_, _) => { });
        Call("doFeedBack", "1", "7", "bug", "The shop is empty");
        Call("doFeedBack", "1", "7", "bug", "And so is the bench");
        Assert.Equal(["The shop is empty", "And so is the bench"],
            Directory.GetFiles(Folders.Feedback).Order(StringComparer.Ordinal).SelectMany(File.ReadLines));
    }
}
