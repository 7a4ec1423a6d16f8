namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class MarqueeTests : IDisposable
{
    readonly Stage stage = new();
    readonly UIMarquee window;

    public MarqueeTests()
    {
        HostApi.Host = new TestHost();
        window = Stage.Add("marquee", stage.Root).Add<UIMarquee>();
        window.Group = window.Node.Add<CanvasGroup>();
        (window.HallMainPos, window.BattleNormal, window.BattleFobbles) = (Part("hall"), Part("battle"), Part("stake"));
        window.MarqueeTrans = Part("strip");
        (window.StartPos, window.EndPos) =
            (Stage.Add("start", window.MarqueeTrans, x: 200), Stage.Add("end", window.MarqueeTrans, x: -200));
        window.TxtMsg = Stage.Add("text", window.MarqueeTrans).Add<Text>();
        window.TxtMsg.RectNode.Pivot = new(0, .5f);
        window.MoveSpeed = 100;

        RectNode Part(string name) => Stage.Add(name, window.Node);
    }

    public void Dispose()
    {
        UIMarquee.Hide();
        stage.Dispose();
        HostApi.Host = null;
    }

    [Fact]
    public void NewsRunOnceAndLetTheNextBegin()
    {
        ChatMgr.Instance.IsMarqueeShowing = true;
        UIMarquee.Open(new MarqueeData { ShowContent = "Common_Ok" });
        stage.Game.Run(5);
        Assert.Equal(("Common_Ok", 460f), (window.TxtMsg.Content, window.MarqueeTrans.Size.X));
        Assert.InRange(window.TxtMsg.RectNode.AnchoredPosition.X, 190, 200);
        var seconds = (400 + window.TxtMsg.PreferredWidth) / 100;
        stage.Game.Run((int)(seconds * 10) - 2, .1f);
        Assert.True(ChatMgr.Instance.IsMarqueeShowing);
        stage.Game.Run(3, .1f);
        Assert.False(ChatMgr.Instance.IsMarqueeShowing);

        UIMarquee.Open(new MarqueeData { ShowContent = "more" }); // in the last moment: the strip stays
        stage.Game.Run(5, .1f);
        Assert.Equal("more", window.TxtMsg.Content);
        stage.Game.Run(80, .1f);
        Assert.False(UIMarquee.HasInstance);
    }

    [Fact]
    public void FadedStripIsThereButNotShown()
    {
        UIMarquee.Open(new MarqueeData { ShowContent = "x" });
        Assert.True(UIMarquee.IsShow);
        window.FadeOut();
        stage.Game.Run();
        Assert.Equal((false, 0f), (UIMarquee.IsShow, window.Group.Alpha));
        window.FadeIn();
        stage.Game.Run();
        Assert.Equal((true, 1f), (UIMarquee.IsShow, window.Group.Alpha));
        window.FadeOut();
        stage.Game.Run();
        UIMarquee.Open(new MarqueeData { ShowContent = "news of another screen" });
        stage.Game.Run();
        Assert.Equal((true, 1f), (UIMarquee.IsShow, window.Group.Alpha));
        window.Init(null);
        Assert.False(UIMarquee.HasInstance);
    }
}
