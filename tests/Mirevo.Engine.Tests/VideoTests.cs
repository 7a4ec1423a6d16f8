namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class VideoTests
{
    const string Film = """
        video hills 1
        back leaf
        layer hill 0 0 400 400
          move 0:-400,0 1:400,0
          fade .9:1 1:0
        say .2 Story_1 .3 -400
        """;

    [Fact]
    public void EventsComeInLaterFramesAndEachRoundEnds()
    {
        using var game = new Game();
        var (player, heard) = (new Node("film").Add<VideoPlayer>(), new List<string>());
        player.Prepared += () => heard.Add("prepared");
        player.Started += () => heard.Add("started");
        player.Ended += () => heard.Add("ended");
        (player.Story, player.Loops) = (Read(), true);
        game.Run();
        player.Play();
        Assert.Empty(heard);
        game.Run(10, .25f);
        Assert.Equal(["prepared", "started", "ended", "ended"], heard);
        Assert.InRange(player.Time, .4f, .6f);
    }

    /// <summary>Else all its sounds would be heard at once.</summary>
    [Fact]
    public void AFilmWaitsForAMachineThatSleeps()
    {
        using var game = new Game();
        var player = new Node("film").Add<VideoPlayer>();
        player.Story = Read();
        player.Play();
        game.Run();
        game.Run(1, 3600);
        Assert.True(player.IsPlaying);
        Assert.InRange(player.Time, .1f, .3f);
    }

    [Fact]
    public void AMissingFilmFails()
    {
        using var game = new Game();
        var player = new Node("film").Add<VideoPlayer>();
        var reason = "";
        player.Failed += text => reason = text;
        player.Address = "nowhere.mp4";
        player.Play();
        game.Run(2);
        Assert.Contains("nowhere.mp4", reason);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void LayersMove()
    {
        VideoPlayer player = null!;
        Picture start = null!, middle = null!;
        Display.Run(() =>
        {
            using var game = new Game();
            player = new Node("film").Add<VideoPlayer>();
            player.Story = Read();
            player.Prepare();
            game.Run(2);
            start = player.Texture!.Read();
            player.Time = .5f;
            game.Run(2);
            middle = player.Texture!.Read();
        });
        Assert.Equal((255, 92), (start[100, 375].R, start[667, 375].R)); // white hill at the left, green ground in the middle
        Assert.Equal(255, middle[667, 375].R);
    }

    [Fact]
    public void ATextIsSaidInItsTimeAndPlace()
    {
        var film = Read();
        Assert.Equal(("Story_1", -400f), (film.CaptionAt(.49f)!.Text, film.CaptionAt(.2f)!.Middle));
        Assert.Equal((null, null), (film.CaptionAt(.19f), film.CaptionAt(.51f)));
    }

    static Storyboard Read() =>
        new StoryboardReader(static _ => Texture.White, static _ => null).Read(RecipeLine.ReadAll(new StringReader(Film), "hills.vid"));
}
