using Mirevo.Client.App;
using Mirevo.Client.Battle;
using Mirevo.Client.Framework;
using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>The running program: frame after frame until the player leaves.</summary>
static class Game
{
    public static int Run(Window window, HostSetup host, Options options)
    {
        BuiltInContent.Open(Utility.StreamingAssetsPath);
        options.ApplyLanguage();
        AutoCreateECSWorld.Initialize();
        Boot.Begin();
        window.IsFullScreen = options.IsFullScreen;
        using var speaker = options.IsMute ? null : new Speaker(Mixer.Game);
        var pace = new Pace();
        while (!window.CloseAsked && !host.IsOver)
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
