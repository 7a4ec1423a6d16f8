
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class LinkItemTests : BridgeFixture
{
    const string Page = "https://pages.example/terms";

    readonly List<string> opened = [];

    public LinkItemTests() => Device.Browser = address =>
    {
        opened.Add(address);
        return true;
    };

    public override void Dispose()
    {
        Device.Browser = null;
        base.Dispose();
    }

    /// <summary>One store wants its players to read the contract inside the game; a publisher without a site has no other.</summary>
    [Theory]
    [InlineData("maker", Page, "Terms of service", true)]
    [InlineData("maker", "/terms", "Terms of service", false)]
    [InlineData("oppo", Page, "Terms of service", false)]
    [InlineData("oppo", Page, "News", true)]
    public void TextOpensItsPage(string channel, string page, string label, bool opensBrowser)
    {
        Host[HostCalls.doGetDownloadChannelId] = channel;
        var node = new RectNode("item");
        node.SetActive(false);
        var text = new RectNode("textURL", node).Add<Text>();
        var item = node.Add<UIUrlItem>();
        LinkedRow.Fill(item, text.Node);
        item.InitUI($"{page}|{label}|more");
        Assert.Equal(label, text.Content);
        item.OnClickHyper();
        Assert.Equal(opensBrowser ? [Page] : [], opened);
        Assert.Equal(!opensBrowser,
            UIPopupLoginNotice.HasInstance && UIPopupLoginNotice.Instance.txtTitle.Content == label
                && UIPopupLoginNotice.Instance.txtContent.Content.Length > 100);
    }
}
