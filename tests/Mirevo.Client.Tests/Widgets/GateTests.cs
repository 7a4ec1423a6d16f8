/*
 * Tests components that decide which nodes are seen or which controls get a value: by platform, by
 * channel, by slot, and by the height of a win. Nodes are made directly or on the stage, the
 * component's public fields are filled, and the tests then read ActiveSelf or the text contents.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class GateTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Without lists the part is seen. A list of visible platforms that lacks the current one hides
    /// it, so the second row needs tests that do not run on an iPhone. A platform in both lists
    /// counts as visible.
    /// </summary>
    public static TheoryData<RuntimePlatform[], RuntimePlatform[], bool> Systems => new()
    {
        { [], [], true },
        { [RuntimePlatform.IPhone], [], false },
        { [RuntimePlatforms.Current], [RuntimePlatforms.Current], true },
        { [], [RuntimePlatforms.Current], false },
    };

    [Theory, MemberData(nameof(Systems))]
    public void PartsAreSeenOnTheirSystems(RuntimePlatform[] visible, RuntimePlatform[] invisible, bool isSeen)
    {
        var node = new Node("part");
        // The gate judges when its node becomes active, so both lists have to be filled before
        // that.
        node.SetActive(false);
        var gate = node.Add<NodePlatformVisibility>();
        (gate.VisiblePlatforms, gate.InvisiblePlatforms) = (visible, invisible);
        node.SetActive(true);
        Assert.Equal(isSeen, node.ActiveSelf);
    }

    [Fact]
    public void EveryEditionShowsTheSameChannel()
    {
        var (shown, hidden) = (new Node("a"), new Node("b"));
        var gate = new Node("gate").Add<UIChannelNode>();
        // No channel is set here, and "vietnam" is shown all the same. The null among the nodes
        // must be passed over.
        gate.ChannelNodes = [new() { ChannelId = "vietnam", Nodes = [shown] }, new() { ChannelId = "google", Nodes = [hidden, null] }];
        gate.Refresh();
        Assert.Equal((true, false), (shown.ActiveSelf, hidden.ActiveSelf));
    }

    [Fact]
    public void ValuesGoIntoTheirPlaces()
    {
        var slots = Stage.Add("slots", _stage.Root).Add<UITextValueElement>();
        for (var i = 0; i < 3; i++)
            slots.Texts.Add(Stage.Add("slot", slots.Node).Add<Text>());
        slots.Texts[1]!.Content = "old";
        // Values go to the slots by position: null leaves "old" in the second, and the fourth
        // value has no slot and is dropped.
        slots.SetValue(1, null, 'a', "too many");
        Assert.Equal(["1", "old", "a"], slots.Texts.Select(text => text!.Content));
    }

    [Fact]
    public void PraiseTakesItsLastLookForHigherOnes()
    {
        var praise = Stage.Add("praise", _stage.Root).Add<UIWinToolTips>();
        // These four arrays run in parallel: index 2 is the same look in all of them, with its
        // animator, node, text and number.
        praise.SubAnims = [.. Enumerable.Range(0, 3).Select(_ => Stage.Add("look", praise.Node).Add<Animator>())];
        praise.WinTools = [.. praise.SubAnims.Select(look => look!.RectNode)];
        praise.TipsTxt = [.. praise.SubAnims.Select(look => Stage.Add("text", look!.Node).Add<Text>())];
        praise.WinNumTxt = [.. praise.SubAnims.Select(look => Stage.Add("number", look!.Node).Add<Text>())];
        praise.IsOffect = true;
        praise.Init("won", 5, 7, xOffect: 20);
        // Both 5 and 6 are past the three looks and use the last. The offset replaces the earlier
        // one, so X is 30 and not 50.
        praise.Init("won again", 6, 7, xOffect: 30);
        Assert.Equal([false, false, true], praise.SubAnims.Select(look => look!.Node.ActiveSelf));
        Assert.Equal(("won again", "6", 30f),
            (praise.TipsTxt[2]!.Content, praise.WinNumTxt[2]!.Content, praise.WinTools[2]!.AnchoredPosition.X));
    }
}
