/*
 * Checks that pictures land in the tester's folder, that stopped staging is undone, and that a
 * saved choice can be read back. Routines run on the shared Scheduler, and the first test drives
 * frames through _game until its routine is over. The constructor moves the static
 * Device.DataFolder into a temporary folder.
 */
namespace Mirevo.Client.Tests.Tools;

[Collection(nameof(Game))]
public sealed class PhotographTests : IDisposable
{
    readonly TestFolder _folder = new();
    readonly Game _game = new();

    public PhotographTests() => Device.DataFolder = _folder["client"];

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    /// <summary>Names of pictures come from tables.</summary>
    [Theory]
    [InlineData("Award/ride:cloud.jpg", "Award/ride_cloud.jpg")]
    [InlineData("Award/../../../stolen.jpg", null)]
    public void PicturesStayInTheirFolder(string name, string? file)
    {
        var tester = Tester.Get<TesterConfig>()!;
        var steps = Scheduler.Instance.StartRoutine(tester.SaveScreen(name, hight: false))!;
        _game.Until(() => steps.IsOver);
        // The search covers the whole temporary folder, so a picture written beside the intended
        // directory would show up too. A colon becomes an underscore, and a name that climbs out
        // yields no file.
        Assert.Equal(file == null ? [] : [Path.GetFullPath($"{tester.DefaltSaveDirectory}/{file}")],
            Directory.GetFiles(_folder.Path, "*.jpg", SearchOption.AllDirectories));
    }

    [Fact]
    public void WhatIsGivenUpLeavesTheGameAsItWas()
    {
        var (seen, unseen) = (new Node("seen"), new Node("unseen"));
        unseen.SetActive(false);
        // StartRoutine runs Run up to its first yield at once, so the staging shows without a
        // frame.
        var steps = Scheduler.Instance.StartRoutine(Run())!;
        Assert.Equal((30f, false), (Time.Scale, seen.ActiveSelf));
        // Stopping ends the iterator and with it the using block, whose disposal undoes the
        // staging. "unseen" was inactive before Hide and has to stay so.
        steps.Stop();
        Assert.Equal((1f, true, false), (Time.Scale, seen.ActiveSelf, unseen.ActiveSelf));

        System.Collections.IEnumerator Run()
        {
            using var stage = new Staging(timeScale: 30);
            stage.Hide(seen);
            stage.Hide(unseen);
            yield return Wait.Seconds(5);
        }
    }

    [Fact]
    public void AChoiceIsKept()
    {
        var chosen = new TesterConfig();
        chosen.SelectChessmans.UnionWith(["30", "4", "100"]);
        chosen.SaveConfig();
        var later = new TesterConfig();
        later.LoadConfig();
        Assert.Equal(["100", "30", "4"], later.SelectChessmans);
        Assert.Empty(later.SelectPlayerSkins);
        Assert.False(later.CheckCapturesSrc(ScreenCapturesSrc.Book)); // it was saved before anything had been loaded
    }
}
