using Mirevo.Client.Battle;
using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>The running program: frame after frame until the player closes the window.</summary>
static class Game
{
    public static int Run(Window window)
    {
        AutoCreateECSWorld.Initialize();
        using var speaker = new Speaker(Mixer.Game);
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
