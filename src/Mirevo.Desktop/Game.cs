using Mirevo.Client.Battle;
using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>The running program: frame after frame until the player closes the window.</summary>
static class Game
{
    public static int Run(Window window, Options options)
    {
        using var driver = options.Drive == null ? null : new Driver(window);
        AutoCreateECSWorld.Initialize();
        using var speaker = new Speaker(Mixer.Game);
        if (options.Show != null)
        {
            if (!Showcase.Build(options.Show)) return Showcase.Unknown(options.Show);
            if (EventSystem.Current == null) new Node("events").Add<EventSystem>();
        }
        var pace = new Pace();
        while (!window.CloseAsked)
        {
            Frame.Run();
            pace.Wait(unseen: window.IsMinimised);
        }
        Scenes.Clear();
        World.Default?.Dispose();
        Prefs.Save();
        return 0;
    }
}
