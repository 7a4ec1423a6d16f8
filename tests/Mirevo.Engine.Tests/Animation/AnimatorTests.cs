namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class AnimatorTests
{
    readonly Animator _animator;
    readonly Ear _ear;

    sealed class Ear : Component
    {
        public List<string> Heard { get; } = [];

        void Landed(string text) => Heard.Add(text);
        void Struck() => Heard.Add("struck");
    }

    public AnimatorTests()
    {
        var node = new Node("figure");
        _ = new Node("arm", node);
        _ = new Node("leg", node);
        _ear = node.Add<Ear>();
        _animator = node.Add<Animator>();
        _animator.Graph = new FigureGraph("toy",
        [
            Clip("idle", 1, loops: true), Clip("run", 1, loops: true, new ClipEvent(.25f, "Struck", "")), Clip("jump", .4f, loops: true),
            Clip("attack01", .5f, loops: false, new ClipEvent(.25f, "Struck", "")),
            Clip("born", .5f, loops: false, new ClipEvent(.3f, "Landed", "born_down")),
            Clip("death", .5f, loops: false),
            new Clip("relax", 1, loops: true, [new Track("leg", Channel.PositionX, [(0, 1)])], []),
        ]);

        static Clip Clip(string name, float length, bool loops, params ClipEvent[] events)
            => new(name, length, loops, [new Track("arm", Channel.PositionX, [(0, 0), (length, 1)])], events);
    }

    [Fact]
    public void AFailingListenerFreezesNoOtherFigure()
    {
        using var game = new Game();
        var other = _animator.Node.Copy().Get<Animator>()!;
        other.AfterPose += static () => throw new InvalidOperationException("broken");
        game.Run(5, .1f);
        Assert.InRange(_animator.Present.Time, .4f, .6f);
    }

    /// <summary>As when an avatar in the middle of a movement is dressed again, time after time.</summary>
    [Fact]
    public void AFigureThatIsBoundAgainKeepsItsRest()
    {
        using var game = new Game();
        for (var i = 0; i < 3; i++)
        {
            game.Run(2, .2f);
            _animator.Rebind();
        }
        Assert.Equal(0, _animator.Node.Find("arm")!.LocalPosition.X, .001f);
    }

    public static TheoryData<string, string> Stories => new()
    {
        { "", "idle" },
        { "+run", "run" },
        { "+run -run", "idle" },
        { "play:attack01", "attack01" },
        { "play:attack01 wait", "idle" },
        { "+run play:attack01 wait", "run" },
        { "+run +jump -jump", "run" },
        { "play:jump;+jump", "jump" }, // both for one movement, as the game does it
        { "play:death wait +run", "death" },
        { "play:attack02", "attack02" }, // uses the first attack's clip
        { "play:death hide show", "idle" },
        { "+run hide show", "idle" },
    };

    /// <summary>Each word is a frame; ";" joins calls of one frame.</summary>
    [Theory, MemberData(nameof(Stories))]
    public void ItGoesWhereCallsAndFlagsLead(string story, string state)
    {
        using var game = new Game();
        foreach (var frame in story.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            foreach (var call in frame.Split(';'))
                Do(call);
            game.Run(frame == "wait" ? 40 : 1);
        }
        Assert.Equal((NameHash)state, _animator.Next.Name);

        void Do(string call)
        {
            if (call == "hide")
                _animator.Node.SetActive(false);
            else if (call == "show")
                _animator.Node.SetActive(true);
            else if (call.StartsWith("play:"))
                _animator.Play(call[5..]);
            else if (call != "wait")
                _animator.SetBool(call[1..], call[0] == '+');
        }
    }

    [Fact]
    public void TimeGoesOnPastTheEndAndFreezes()
    {
        using var game = new Game();
        _animator.SetBool("run", true);
        game.Run(61);
        Assert.InRange(_animator.Next.Time, 1.18f, 1.24f);
        Assert.True(_animator.Next.Loops);
        Assert.InRange(_animator.Node.Find("arm")!.LocalPosition.X, 0, .3f);
        _animator.Speed = 0;
        var before = _animator.Next.Time;
        game.Run(5);
        Assert.Equal(before, _animator.Next.Time);
        _animator.Speed = 2;
        game.Run(5);
        Assert.Equal(before + .2f, _animator.Next.Time, .001f);
        Assert.Equal(.5f, _animator.Next.Length);
    }

    /// <summary>In the lobby of who never closes the game.</summary>
    [Fact]
    public void FiguresMoveAsEvenlyAfterWeeks()
    {
        const float Weeks = 30 * 86400;
        using var game = new Game();
        var player = new Node("banner").Add<ClipPlayer>();
        _ = new Node("arm", player.Node);
        player.Add(new Clip("wave", 1, loops: true, [new Track("arm", Channel.PositionX, [(0, 0), (1, 1)])], []));
        player.Play();
        player.Time = Weeks;
        _animator.Advance(Weeks);
        game.Run(30, 1 / 60f);
        Assert.All([_animator.Node, player.Node], static node => Assert.Equal(.5f, node.Find("arm")!.LocalPosition.X, .01f));
    }

    [Fact]
    public void FadesMixTheirPoses()
    {
        using var game = new Game();
        var arm = _animator.Node.Find("arm")!;
        _animator.Play("death");
        game.Run(40);
        Assert.Equal(1, arm.LocalPosition.X, 3);
        _animator.CrossFade("born", .2f);
        game.Run(5);
        Assert.InRange(arm.LocalPosition.X, .4f, .7f); // halfway from 1 to the beginning of the other clip
        Assert.True(_animator.IsFading);
    }

    [Fact]
    public void FadesMoveWhatHasNeverMovedBefore()
    {
        using var game = new Game();
        game.Run(1);
        _animator.CrossFade("relax", .2f);
        game.Run(5);
        Assert.InRange(_animator.Node.Find("leg")!.LocalPosition.X, .3f, .6f);
    }

    [Fact]
    public void ARectangleStaysAtItsEdgeWhenTheWindowGrows()
    {
        using var game = new Game();
        var window = new RectNode("window") { SizeDelta = new Vector2(400, 200) };
        var shelf = new RectNode("shelf", window) { AnchorMin = new Vector2(.5f, 0), AnchorMax = new Vector2(.5f, 0),
            AnchoredPosition = new Vector2(0, 20) };
        window.Add<Animator>().Graph =
            new FigureGraph("sinks", [new Clip("idle", 1, loops: true, [new Track("shelf", Channel.PositionY, [(0, -5)])], [])]);
        game.Run(1);
        window.SizeDelta = new Vector2(400, 300);
        game.Run(2);
        Assert.Equal((15, -135), (shelf.AnchoredPosition.Y, shelf.LocalPosition.Y));
    }

    [Theory]
    [InlineData("attack01", 1, .24f, 0)]
    [InlineData("attack01", 1, .26f, 1)]
    [InlineData("attack01", 1, 3, 1)] // a long frame passes it once
    [InlineData("attack01", 30, .02f, 1)]
    [InlineData("run", 110, .02f, 2)]
    [InlineData("run", 2, 1.3f, 3)]
    public void EventsAreHeardOnceInEachRound(string state, int frames, float seconds, int times)
    {
        using var game = new Game();
        _animator.Play(state);
        _animator.Advance(0);
        for (var i = 0; i < frames; i++)
            _animator.Advance(seconds);
        Assert.Equal(times, _ear.Heard.Count);
    }

    [Fact]
    public void EventsGiveTheirText()
    {
        using var game = new Game();
        _animator.Play("born");
        game.Run(20);
        Assert.Equal(["born_down"], _ear.Heard);
        game.Run(60);
        _animator.Play("born");
        game.Run(20);
        Assert.Equal(["born_down", "born_down"], _ear.Heard);
    }

    [Fact]
    public void HashesOfNamesNeverMeanFirstOrNone()
    {
        Assert.Equal(unchecked((int)0xCBF43926), ((NameHash)"123456789").Value); // the usual check value
        Assert.NotEqual(0, ((NameHash)"").Value);
    }
}
