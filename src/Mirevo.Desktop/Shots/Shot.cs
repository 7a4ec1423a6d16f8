using Mirevo.BattleCore;

namespace Mirevo.Desktop;

/// <summary>Draws single things into picture files, always at the same point in time.</summary>
static class Shot
{
    const float Step = 1 / 30f;

    static double _now;
    static Picture? _picture;

    public static int Take(Options options)
    {
        Time.Clock = static () => _now;
        Time.TargetRate = 0;
        MatchEnvironment.Clock = new ShotClock(static () => _now);
        if (options.IsRich)
            (Gpu.IsSoftware, Quality.Index) = (false, 3);
        Frame.On(FrameStep.Captures, static () => _picture = Screen.Capture());
        if (options.Shot!.Split(',') is { Length: > 1 } names)
            return TakeEach(names, options);
        if (options.Shot == ContactSheet.Name)
            _picture = ContactSheet.Paint(name => Take(name, options));
        else if (Take(options.Shot, options) == null)
            return Showcase.Unknown(options.Shot);
        File.WriteAllBytes(options.Picture, _picture!.ToPng());
        return 0;
    }

    /// <summary>Saves each in a file of its name, and prints which texts are hard to read.</summary>
    static int TakeEach(string[] names, Options options)
    {
        Directory.CreateDirectory(options.Picture);
        Backstage.Open(); // first, because a match begins it otherwise, and takes it along when it goes
        foreach (var name in names)
        {
            if (Take(name, options) is not { } taken)
                return Showcase.Unknown(name);
            var file = name.Replace('/', '-').Replace(':', '-') + ".png"; // "fight:h001/h002"
            File.WriteAllBytes(Path.Combine(options.Picture, file), taken.ToPng());
            foreach (var fault in TextCheck.Run())
                Console.WriteLine($"{name}: {fault}");
            for (BattleWorld.instance?.Dispose(); BattleWorld.instance != null;)
                RunFrame(); // a match ends step by step
            Backstage.Clear();
        }
        return 0;
    }

    /// <summary>Null if nothing has this name.</summary>
    static Picture? Take(string name, Options options)
    {
        if (options.Language != null)
        {
            Backstage.Open(); // first, because some windows close when the language changes
            Localization.SetLanguage(SystemLanguage.Of(options.Language));
        }
        if (!Showcase.Build(name))
            return null;
        for (var frame = 0; frame <= options.Moment / Step; frame++)
            RunFrame();
        return _picture;
    }

    static void RunFrame()
    {
        _now += Step;
        Frame.Run();
    }
}
