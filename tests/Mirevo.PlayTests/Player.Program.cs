using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Mirevo.Desktop;

namespace Mirevo.PlayTests;

public sealed partial class Player
{
    const int KeptLines = 30;

    /// <summary>
    /// As the build has left it, with its packed content. MIREVO_GAME=Release plays what players get, which needs less of the machine.
    /// </summary>
    internal static readonly string GameFile = Path.GetFullPath(
        Path.Combine(AppContext.BaseDirectory, "../../../../../src/Mirevo.Desktop/bin",
            Environment.GetEnvironmentVariable("MIREVO_GAME") ?? Path.GetFileName(Path.GetFullPath(AppContext.BaseDirectory + "..")), "net10.0/mirevo.dll"));

    readonly Queue<string> _log = new();

    Process Open()
    {
        var start =
            new ProcessStartInfo("dotnet", [GameFile, "--drive", "--data", _folder, .. _isNewcomer ? _options : ["--no-tutorial", .. _options]])
            { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = VirtualScreen.Name;
        start.Environment["LANG"] = start.Environment["LANGUAGE"] = "en";
        var opened = Process.Start(start)!;
        opened.ErrorDataReceived += (_, line) => Keep(line.Data);
        opened.BeginErrorReadLine();
        return opened;
    }

    DriverReply Ask(DriverRequest request)
    {
        try
        {
            _game.StandardInput.WriteLine(JsonSerializer.Serialize(request));
            _game.StandardInput.Flush();
        }
        catch (IOException) { } // it has ended, and there is no reply either
        return Hear();
    }

    DriverReply Hear()
    {
        string? line;
        try { line = _game.StandardOutput.ReadLineAsync().WaitAsync(_standstill).GetAwaiter().GetResult(); }
        catch (TimeoutException) { throw Failure("The game stands still."); }
        if (line == null)
            throw Failure("The game has ended.");
        var reply = JsonSerializer.Deserialize<DriverReply>(line)!;
        var errors = reply.Errors.Where(error => !Expected.Exists(error.Contains)).ToArray();
        return errors.Length == 0 ? reply : throw Failure($"The game logged an error: {string.Join('\n', errors)}");
    }

    [DoesNotReturn]
    void Fail(string reason)
    {
        if (_game.HasExited)
            throw Failure(reason);
        var texts = Look("").Select(sight => $"  {sight.Path}: {sight.Text}");
        throw Failure($"{reason} The screen ({Picture("failed-" + Guid.NewGuid().ToString("N")[..6])}) shows:\n{string.Join('\n', texts)}");
    }

    Exception Failure(string reason)
    {
        lock (_log)
            return new Xunit.Sdk.XunitException($"{reason}\nThe program's last lines:\n{string.Join('\n', _log)}");
    }

    void Keep(string? line)
    {
        if (line == null || line.StartsWith("ALSA lib", StringComparison.Ordinal))
            return; // no sound card, told at length
        lock (_log)
        {
            _log.Enqueue(line);
            if (_log.Count > KeptLines)
                _log.Dequeue();
        }
    }
}
