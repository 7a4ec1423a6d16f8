/*
 * Checks how the marquee window moves a message through its strip and how fading and closing show
 * from outside. The constructor puts the window together from bare nodes; the tests then open
 * messages through the static UIMarquee.Open, run frames and read the text, the alpha and the
 * flags. The window instance and the host are static state, so Dispose hides the one and clears
 * the other.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class MarqueeTests : IDisposable
{
    readonly Stage _stage = new();
    readonly UIMarquee _window;

    public MarqueeTests()
    {
        HostApi.Host = new TestHost();
        _window = Stage.Add("marquee", _stage.Root).Add<UIMarquee>();
        _window.Group = _window.Node.Add<CanvasGroup>();
        (_window.HallMainPos, _window.BattleNormal, _window.BattleFobbles) = (Part("hall"), Part("battle"), Part("stake"));
        _window.MarqueeTrans = Part("strip");
        (_window.StartPos, _window.EndPos) =
            (Stage.Add("start", _window.MarqueeTrans, x: 200), Stage.Add("end", _window.MarqueeTrans, x: -200));
        _window.TxtMsg = Stage.Add("text", _window.MarqueeTrans).Add<Text>();
        // With the pivot at the left end, the text's X is its left edge, which the travel time in
        // the first test relies on.
        _window.TxtMsg.RectNode.Pivot = new(0, .5f);
        _window.MoveSpeed = 100;

        RectNode Part(string name) => Stage.Add(name, _window.Node);
    }

    public void Dispose()
    {
        UIMarquee.Hide();
        _stage.Dispose();
        HostApi.Host = null;
    }

    [Fact]
    public void NewsRunOnceAndLetTheNextBegin()
    {
        ChatMgr.Instance.IsMarqueeShowing = true;
        UIMarquee.Open(new MarqueeData { ShowContent = "Common_Ok" });
        _stage.Game.Run(5);
        Assert.Equal(("Common_Ok", 460f), (_window.TxtMsg.Content, _window.MarqueeTrans.Size.X));
        Assert.InRange(_window.TxtMsg.RectNode.AnchoredPosition.X, 190, 200);
        // The left edge runs from 200 to -200 less the text's own width, so a text 50 wide would
        // cover 450 in 4.5 seconds at speed 100.
        var seconds = (400 + _window.TxtMsg.PreferredWidth) / 100;
        // Two steps short of that time the flag still stands; three more steps pass the end.
        _stage.Game.Run((int)(seconds * 10) - 2, .1f);
        Assert.True(ChatMgr.Instance.IsMarqueeShowing);
        _stage.Game.Run(3, .1f);
        Assert.False(ChatMgr.Instance.IsMarqueeShowing);

        UIMarquee.Open(new MarqueeData { ShowContent = "more" }); // in the last moment: the strip stays
        _stage.Game.Run(5, .1f);
        Assert.Equal("more", _window.TxtMsg.Content);
        _stage.Game.Run(80, .1f);
        Assert.False(UIMarquee.HasInstance);
    }

    [Fact]
    public void FadedStripIsThereButNotShown()
    {
        UIMarquee.Open(new MarqueeData { ShowContent = "x" });
        Assert.True(UIMarquee.IsShow);
        _window.FadeOut();
        _stage.Game.Run();
        Assert.Equal((false, 0f), (UIMarquee.IsShow, _window.Group.Alpha));
        _window.FadeIn();
        _stage.Game.Run();
        Assert.Equal((true, 1f), (UIMarquee.IsShow, _window.Group.Alpha));
        // A new message must bring a faded strip back without a call of FadeIn.
        _window.FadeOut();
        _stage.Game.Run();
        UIMarquee.Open(new MarqueeData { ShowContent = "news of another screen" });
        _stage.Game.Run();
        Assert.Equal((true, 1f), (UIMarquee.IsShow, _window.Group.Alpha));
        _window.Init(null);
        Assert.False(UIMarquee.HasInstance);
    }
}
