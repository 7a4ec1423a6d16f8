/*
 * Tests where links lead: to the device's browser or to a notice inside the game. The constructor
 * replaces the browser with a function that notes the address, and the edition and channel are set
 * as answers of the host. Item builds a link row from a string of parts divided by '|', and a
 * click on it must end in either an opened address or a filled notice.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class LinkItemTests : BridgeFixture
{
    const string Page = "https://pages.example/terms";

    readonly List<string> _opened = [];

    /// <summary>
    /// Returning true reports the address as opened, so no real browser is needed.
    /// </summary>
    public LinkItemTests() => Device.Browser = address =>
    {
        _opened.Add(address);
        return true;
    };

    public override void Dispose()
    {
        // Device.Browser is static and would otherwise go on noting addresses for later tests.
        Device.Browser = null;
        base.Dispose();
    }

    /// <summary>Whatever stands on the login screen leads to a whole address, or to something in the game.</summary>
    [Theory]
    [InlineData("sv")]
    [InlineData("google")]
    [InlineData("vietnam")]
    [InlineData("orsk")]
    public void EveryLinkOfTheLoginIsComplete(string edition)
    {
        Host[HostCalls.GetBuildChannelId] = edition;
        foreach (var (page, label) in (ReadOnlySpan<(string, string)>)[(LoginPages.TermsOfService, "Region_TermsOfService"),
            (LoginPages.PrivacyPolicy, "Region_TermsOfPrivacy")])
        {
            // A notice left from the page before could pass the length check in place of the new
            // one.
            UIPopupLoginNotice.DestroyInstance();
            _opened.Clear();
            Item($"{page}|{Localization.GetText(label)}").OnClickHyper();
            // With exactly one address opened, that address is checked; otherwise the notice must
            // hold a text of more than 100 characters.
            Assert.True(_opened is [var address] ? IsWhole(address) : UIPopupLoginNotice.Instance.txtContent.Content.Length > 100);
        }
        _opened.Clear();
        LoginPages.OpenHelp();
        Assert.True(_opened is [var help] ? IsWhole(help) : Host.Of(HostCalls.helpOpen).Count == 1);

        // The host is checked too, because on Unix a path such as "/terms" counts as an absolute
        // file address, but with an empty host.
        static bool IsWhole(string address) => Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Host != "";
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
        var item = Item($"{page}|{label}|more");
        Assert.Equal(label, item.Get("textURL")!.Get<Text>()!.Content);
        item.OnClickHyper();
        // The browser needs a whole address, so "/terms" opens the notice. On "oppo" the terms
        // stay in the game even with a whole address, while "News" still goes to the browser.
        Assert.Equal(opensBrowser ? [Page] : [], _opened);
        Assert.Equal(!opensBrowser,
            UIPopupLoginNotice.HasInstance && UIPopupLoginNotice.Instance.txtTitle.Content == label
                && UIPopupLoginNotice.Instance.txtContent.Content.Length > 100);
    }

    static UIUrlItem Item(string link)
    {
        var node = new RectNode("item");
        // Kept inactive so that the links are in place before the row could wake; InitUI needs
        // them to find the text.
        node.SetActive(false);
        var text = new RectNode("textURL", node).Add<Text>();
        var item = node.Add<UIUrlItem>();
        LinkedRow.Fill(item, text.Node);
        item.InitUI(link);
        return item;
    }
}
