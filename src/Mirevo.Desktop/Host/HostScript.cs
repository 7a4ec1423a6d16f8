using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Desktop;

/// <summary>
/// Simulates rare answers and messages of a host, for tests. The file contains one JSON object per line:
/// <c>{"call":"doExit","answer":true}</c> replaces an answer; <c>{"after":5,"post":"onLogoutSuccess","text":""}</c> sends a message this
/// many seconds after the start; <c>{"after":5,"ask":"showUserCenter"}</c> makes a call as if it came from the client.
/// </summary>
sealed class HostScript
{
    readonly DesktopHost _host;
    readonly List<(double Time, JsonObject Step)> _waiting = [];

    /// <exception cref="FormatException">A line can't be read. The message is meant for the file's author.</exception>
    public HostScript(string file, DesktopHost host)
    {
        _host = host;
        foreach (var step in File.ReadLines(file).Where(line => line.Trim() != "").Select(Read))
            if (step["call"] is { } call)
                host.Replace($"{call}", step["answer"]);
            else
                _waiting.Add(((double?)step["after"] ?? 0, step));
        Frame.On(FrameStep.Input, Run);
    }

    void Run()
    {
        foreach (var due in _waiting.Where(next => next.Time <= Time.Real).ToList())
        {
            _waiting.Remove(due);
            if (due.Step["ask"] is { } call)
                _host.Call($"{call}", due.Step["args"]?.DeepClone() as JsonArray ?? []);
            else
                _host.Post($"{due.Step["post"]}", (string?)due.Step["text"]);
        }
    }

    static JsonObject Read(string line)
    {
        try
        {
            if (JsonNode.Parse(line) is JsonObject step && (step["call"] ?? step["post"] ?? step["ask"]) != null)
                return step;
        }
        catch (JsonException)
        {
            // Reported below.
        }
        throw new FormatException($"Can't read this line of the host script: {line}");
    }
}
