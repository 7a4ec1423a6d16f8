namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class RulesTests : IDisposable
{
    const string Link = "<a href=\"X\">here</a>";

    readonly GameContent _content = new();
    readonly List<string> _told = [];

    public void Dispose() => _content.Dispose();

    static UIPopupRules Rules => UIPopupRules.Instance;

    /// <summary>What the player reads from top to bottom; links in brackets.</summary>
    static string Shown => string.Join('/', Below(Rules.Node)
        .Where(node => node.ActiveInTree && node.Name is "textShow" or "textURL")
        .Select(node => node.Name == "textURL" ? $"[{node.Get<Text>()!.Content}]" : node.Get<Text>()!.Content));

    [Theory]
    [InlineData("one|two|three", "one/two/three")]
    [InlineData("", "")]
    [InlineData("one||two", "one/two")]
    [InlineData("some " + Link + "more", "some more/[here]")]
    [InlineData(Link + "|text", "text/[here]")]
    [InlineData("a  b c|d   e", "a\u3000b c/d\u3000 e")]
    public void LinesAreReadAndLinksListed(string lines, string shown)
    {
        UIPopupRules.Show("title", tips: lines.Split('|'));
        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void LaterTextsUseTheSameWindow()
    {
        UIPopupRules.ShowSpecial("title", false, () => _told.Add("old"), 18, false, 30, "one", "two", "three");
        var line = Below(Rules.Node).First(node => node.Name == "textShow" && node.ActiveInTree).Get<Text>()!;
        Assert.Equal((18f, 0f), (line.FontSize, line.Node.Parent!.Get<Image>()!.Color.A));
        UIPopupRules.Show("title", false, () => _told.Add("new"), "four", Link);
        Assert.Equal(("four/[here]", 22f, 1f), (Shown, line.FontSize, line.Node.Parent!.Get<Image>()!.Color.A));
        Assert.Equal(30, line.Node.Parent.Parent!.Get<ColumnLayout>()!.Spacing);
        _content.Game.Run(20);
        _content.Click(Below(Rules.Node).First(node => node.Name == "BtnClose"));
        Assert.Equal(["new"], _told);
        Assert.Empty(_content.Complaints);
    }

    [Fact]
    public void BackKeyClosesWithoutAnAnswer()
    {
        UIPopupRules.Show("title", false, () => _told.Add("closed"), "text");
        _content.Press(KeyCode.Escape);
        Assert.Equal((false, 0), (UIPopupRules.HasInstance, _told.Count));
    }

    [Fact]
    public void PageThatReturnsBelowDoesNotTakeTheBackKey()
    {
        UIPopupRules.Show("title", false, null, "text");
        var page = new RectNode("page");
        page.Add<Button>().OnClick.Add(() => _told.Add("page"));
        page.Add<UIEscapeKeyAction>();
        _content.Press(KeyCode.Escape);
        Assert.Equal((false, 0), (UIPopupRules.HasInstance, _told.Count));
        _content.Press(KeyCode.Escape);
        Assert.Equal(["page"], _told);
    }

    [Fact]
    public void TextsOfOneKeyBelongTogether()
    {
        Localization.Texts["rule_1"] = "one";
        Localization.Texts["rule_2"] = "two";
        UIPopupRules.ShowLocalized("title", "nothing", OnCloseCallback: () => _told.Add("closed"));
        Assert.False(UIPopupRules.HasInstance);
        UIPopupRules.ShowLocalized("title", "rule");
        Assert.Equal("one/two", Shown);
    }

    static IEnumerable<Node> Below(Node node) => node.Children.SelectMany(child => Below(child).Prepend(child));
}
