using System.Diagnostics;
using System.Text.Json;
using Mirevo.Desktop;

namespace Mirevo.Benchmarks.Start;

/// <summary>The game as its player sees it. The splash and the loading bar pass faster than usual, as in play tests.</summary>
sealed class StartedGame : IDisposable
{
    static readonly TimeSpan _patience = TimeSpan.FromMinutes(2);

    readonly Process _process;

    public StartedGame(string program, string folder)
    {
        _process = Process.Start(new ProcessStartInfo("dotnet",
            [program, "--drive", "--mute", "--no-open", "--no-tutorial", "--account", "benchmark", "--language", "en", "--data", folder])
        {
            RedirectStandardError = true, RedirectStandardInput = true, RedirectStandardOutput = true,
        })!;
        _process.ErrorDataReceived += static (_, _) => { };
        _process.BeginErrorReadLine();
    }

    /// <returns>Milliseconds from the start of the process until something with this text can be pressed.</returns>
    public double WaitFor(string text) => Find(text).Milliseconds;

    /// <summary>Once it has come to rest.</summary>
    public void Press(string text)
    {
        var seen = Find(text).Seen;
        while (Find(text).Seen is var next && next != seen)
            seen = next;
        Ask(new DriverRequest(DriverAct.Click, "", seen.MiddleX, seen.MiddleY));
    }

    /// <summary>Looks on at a match, and comes back to the lobby.</summary>
    /// <returns>Milliseconds from the last click until nothing covers the match any more.</returns>
    public double Watch()
    {
        Press("Watch");
        Press("UIHallSpectator/txtName");
        var asked = Find("UIPopupDialog/Btn1").Milliseconds;
        Press("UIPopupDialog/Btn1");
        var seen = WaitFor("Button_LeaveWatch");
        Press("Button_LeaveWatch");
        Press("UIPopupDialog/Btn1");
        WaitFor("Custom room");
        return seen - asked;
    }

    public void Dispose()
    {
        _process.StandardInput.Close();
        _process.WaitForExit();
        _process.Dispose();
    }

    (Sight Seen, double Milliseconds) Find(string text)
    {
        while (DateTime.Now - _process.StartTime is var passed && passed < _patience)
            if (Ask(new DriverRequest(DriverAct.Look, text)).Seen.FirstOrDefault(static seen => seen.IsFree) is { } found)
                return (found, passed.TotalMilliseconds);
        throw new TimeoutException($"'{text}' has not come.");
    }

    DriverReply Ask(DriverRequest request)
    {
        _process.StandardInput.WriteLine(JsonSerializer.Serialize(request));
        return JsonSerializer.Deserialize<DriverReply>(_process.StandardOutput.ReadLine()
            ?? throw new InvalidOperationException("The game has ended."))!;
    }
}
