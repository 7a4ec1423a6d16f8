using System.Collections;

namespace Mirevo.Client.App;

/// <summary>
/// The splash: films, then logos, until the host's own splash has finished. Ends after <see cref="Longest"/> seconds at the latest.
/// </summary>
public class InitState : GameStateSingleton<InitState>
{
    const float Longest = 15;
    const float LongestFilm = 12;
    const float LongestHost = 10;

    /// <summary>Default time per logo, in seconds.</summary>
    const float LogoTime = 1.3f;

    const string _defaultSplash = "svlogocn.png;tibbowix.png;vosk.png";

    Routine? _routine;

    public override void OnEnterState(object? arg)
    {
        Pace.Hurry();
        UIInit.CreateInstance();
        UIInit.Instance?.SetHealTipsVisible(false);
        StandFirstLogo();
        Scheduler.Instance.StartRoutine(PlayFilms(), ref _routine);
        Scheduler.Instance.AddSingleTask(Finish, Longest);
    }

    public override void OnLeaveState()
    {
        Scheduler.Instance.RemoveTask(Finish);
        Scheduler.Instance.StopRoutine(ref _routine);
        UIInit.DestroyInstance();
    }

    /// <summary>Goes on to the login, unless the splash was left already.</summary>
    public void Finish()
    {
        if (!Active)
            return;
        Pace.Hurry();
        StartLog.Note("splash");
        ParentFsm!.EnterState(LoginState.Name);
    }

    IEnumerator PlayFilms()
    {
        PlatformBridge.Instance.ReadyDoSplash();
        var splash = Splash();
        yield return null;
        foreach (var name in splash)
        {
            if (!Path.GetExtension(name).Equals(".mp4", StringComparison.OrdinalIgnoreCase))
                continue;
            UIInit.Instance?.HideSplash();
            yield return PlayFilm(name);
        }
        Scheduler.Instance.StartRoutine(ShowLogos(), ref _routine);
    }

    static IEnumerator PlayFilm(string name)
    {
        if (UIInit.Instance is not { } window)
            yield break;
        var downloaded = $"{ResUtility.LocalizedDataPath}GameOpenVideo/{name}";
        var film = window.Node.Add<VideoPlayer>();
        film.Address = File.Exists(downloaded) ? downloaded : $"{Utility.StreamingAssetsPath}/splash/{name}";
        var isOver = false;
        film.Prepared += film.Play;
        film.Started += () => window.ShowFilm(film.Texture);
        film.Ended += () => isOver = true;
        film.Failed += _ => isOver = true;
        film.Prepare();
        for (var end = Time.Real + LongestFilm; !isOver && Time.Real < end;)
            yield return null;
        window.HideSplash();
        film.DestroyNow();
    }

    IEnumerator ShowLogos()
    {
        var splash = Splash();
        yield return null;
        foreach (var entry in splash)
        {
            var (name, seconds) = Timed(entry);
            if (Path.GetExtension(name).ToLowerInvariant() is not (".png" or ".jpg"))
                continue;
            using var file = Utility.ReadStreamingAssetsWww("splash/" + name);
            yield return file;
            if (file.Bytes.Length == 0)
                continue;
            var logo = Texture.Load(file.Bytes, name);
            yield return null;
            UIInit.Instance?.ShowSplash(logo, seconds);
            yield return Wait.Seconds(seconds / 2);
            // Loading drops frames, which doesn't show while the logo stands still.
            EngineResLoader.LoadAsset(ResourceConfigAttribute.GetResouceKey(typeof(UILogin)));
            yield return Wait.Seconds(seconds / 2);
            logo.Destroy();
        }
        for (var end = Time.Real + LongestHost; !PlatformBridge.Instance.TagSplashFinish && Time.Real < end;)
        {
            PlatformBridge.Instance.CheckSplashState();
            yield return null;
        }
        Finish();
    }

    /// <summary>The program's first frame may have shown it already.</summary>
    static void StandFirstLogo()
    {
        if (Splash() is [var first, ..] && Timed(first).Name is var name && name.EndsWith(".png", StringComparison.OrdinalIgnoreCase)
            && Utility.ReadStreamingAssetsBytes("splash/" + name) is { } file)
            UIInit.Instance?.StandSplash(Texture.Load(file, name));
    }

    static string[] Splash() => (PlatformBridge.IsForceChineseMainland ? _defaultSplash : AppUtil.GetSplashList() ?? "")
        .Split(';', StringSplitOptions.RemoveEmptyEntries);

    /// <param name="entry">"file" or "file:seconds".</param>
    static (string Name, float Seconds) Timed(string entry) =>
        entry.Split(':') is [var name, var time, ..]
            ? (name, float.TryParse(time, System.Globalization.CultureInfo.InvariantCulture, out var seconds) ? seconds : LogoTime)
            : (entry, LogoTime);
}
