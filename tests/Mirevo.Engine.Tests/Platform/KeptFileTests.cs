namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public sealed class KeptFileTests : IDisposable
{
    readonly TestFolder folder = new();
    readonly Game game = new();
    readonly KeptFile file;
    string now = "first";
    int asked;

    public KeptFileTests() => file = new(Path, () =>
    {
        asked++;
        return [.. now.Select(static letter => (byte)letter)];
    });

    string Path => folder["kept/notes.txt"];

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void ChangesOfOneFrameAreWrittenOnceAndBesideTheGame()
    {
        Change("second");
        Change("third");
        Assert.False(File.Exists(Path));
        game.Run();
        game.Until(() => File.Exists(Path));
        game.Run(3);
        Assert.Equal(("third", 1), (File.ReadAllText(Path), asked));
    }

    [Fact]
    public void WhoeverEndsAtOnceLosesNothing()
    {
        Change("second");
        game.Run(); // may still be writing
        Change("third");
        KeptFile.FinishAll();
        Assert.Equal("third", File.ReadAllText(Path));
        file.Finish();
        Assert.Equal(2, asked);
    }

    [Fact]
    public void WhatCouldNotBeWrittenIsTriedAgain()
    {
        var complaints = new List<string>();
        Log.Written += Keep;
        File.WriteAllText(folder["kept"], "a file where the folder should be");
        Change("second");
        game.Until(() => complaints.Count > 0);
        game.Run(5);
        Assert.Equal(1, asked); // a full disk isn't asked in every frame
        File.Delete(folder["kept"]);
        KeptFile.FinishAll();
        Log.Written -= Keep;
        Assert.Equal("second", File.ReadAllText(Path));
        Assert.Single(complaints);

        void Keep(LogKind kind, string text, string? trace) => complaints.Add(text);
    }

    void Change(string text)
    {
        now = text;
        file.Change();
    }
}
