using System.Text.Json;
using System.Text.Json.Nodes;
using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>
/// Answers and messages that a host seldom gives, for tests and for trying them out. A file of JSON lines:
/// <c>{"call":"doExit","answer":true}</c> replaces an answer; <c>{"after":5,"post":"onLogoutSuccess","text":""}</c> says something so
/// many seconds after the start; <c>{"after":5,"ask":"showUserCenter"}</c> makes a call in place of the client.
/// </summary>
sealed class HostScript
{
    readonly DesktopHost host;
    readonly List<(double Time, JsonObject Step)> waiting = [];

    /// <exception cref="FormatException">With a sentence for who wrote it.</exception>
    public HostScript(string file, DesktopHost host)
    {
        this.host = host;
        foreach (var step in File.ReadLines(file).Where(line => line.Trim() != "").Select(Read))
            if (step["call"] is { } call)
                host.Replace($"{call}", step["answer"]);
            else
                waiting.Add(((double?)step["after"] ?? 0, step));
        Frame.On(FrameStep.Input, Run);
    }

    void Run()
    {
        foreach (var due in waiting.Where(next => next.Time <= Time.Real).ToList())
        {
            waiting.Remove(due);
            if (due.Step["ask"] is { } call)
                host.Call($"{call}", due.Step["args"]?.DeepClone() as JsonArray ?? []);
            else
                host.Post($"{due.Step["post"]}", (string?)due.Step["text"]);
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
            // It is told below.
        }
        throw new FormatException($"This line of the host's script is none: {line}");
    }
}
