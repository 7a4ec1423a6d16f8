using System.Diagnostics;

namespace Mirevo.TestKit;

/// <summary>Runs frames by a clock of its own. Tests that use it belong to the collection of its name.</summary>
public sealed class Game : IDisposable
{
    double _now;

    public Game()
    {
        Time.Clock = () => _now;
        Time.Scale = 1;
    }

    public void Run(int frames = 1, float seconds = .02f)
    {
        for (var i = 0; i < frames; i++)
        {
            _now += seconds;
            Frame.Run();
        }
    }

    /// <summary>Runs frames until it has happened.</summary>
    public void Until(Func<bool> condition)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Yield())
        {
            Assert.True(watch.Elapsed.TotalSeconds < 60, "it never happened");
            Run();
        }
    }

    public void Dispose() => Scenes.Clear();
}
