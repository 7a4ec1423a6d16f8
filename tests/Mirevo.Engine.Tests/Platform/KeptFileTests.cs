namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public sealed class KeptFileTests : IDisposable
{
    readonly TestFolder _folder = new();
    readonly Game _game = new();
    readonly KeptFile _file;
    string _now = "first";
    int _asked;

    public KeptFileTests() => _file = new(Path, () =>
    {
        _asked++;
        return [.. _now.Select(static letter => (byte)letter)];
    });

    string Path => _folder["kept/notes.txt"];

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void ChangesOfOneFrameAreWrittenOnceAndBesideTheGame()
    {
        Change("second");
        Change("third");
        Assert.False(File.Exists(Path));
        _game.Run();
        _game.Until(() => File.Exists(Path));
        _game.Run(3);
        Assert.Equal(("third", 1), (File.ReadAllText(Path), _asked));
    }

    [Fact]
    public void WhoeverEndsAtOnceLosesNothing()
    {
        Change("second");
        _game.Run(); // may still be writing
        Change("third");
        KeptFile.FinishAll();
        Assert.Equal("third", File.ReadAllText(Path));
        _file.Finish();
        Assert.Equal(2, _asked);
    }

    [Fact]
    public void WhatCouldNotBeWrittenIsTriedAgain()
    {
        var complaints = new List<string>();
        Log.Written += Keep;
        File.WriteAllText(_folder["kept"], "a file where the folder should be");
        Change("second");
        _game.Until(() => complaints.Count > 0);
        _game.Run(5);
        Assert.Equal(1, _asked); // a full disk isn't asked in every frame
        File.Delete(_folder["kept"]);
        KeptFile.FinishAll();
        Log.Written -= Keep;
        Assert.Equal("second", File.ReadAllText(Path));
        Assert.Single(complaints);

        void Keep(LogKind kind, string text, string? trace) => complaints.Add(text);
    }

    void Change(string text)
    {
        _now = text;
        _file.Change();
    }
}
