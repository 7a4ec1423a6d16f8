using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Desktop;

/// <summary>
/// Answers and messages that a host seldom gives, for tests and for trying them out. A file of JSON lines:
/// <c>{"call":"doExit","answer":true}</c> replaces an answer, <c>{"after":5,"post":"onLogoutSuccess","text":""}</c> says something
/// so many seconds after the start.
/// </summary>
static class HostScript
{
    /// <exception cref="FormatException">With a sentence for who wrote it.</exception>
    public static void Run(string file, DesktopHost host)
    {
        foreach (var line in File.ReadLines(file).Where(line => line.Trim() != ""))
        {
            var step = Read(line);
            if (step["call"] is { } call)
                host.Replace((string)call!, step["answer"]);
            else
                _ = PostLater(host, (double?)step["after"] ?? 0, (string?)step["post"] ?? throw Wrong(line), (string?)step["text"]);
        }
    }

    static JsonObject Read(string line)
    {
        try
        {
            return JsonNode.Parse(line) as JsonObject ?? throw Wrong(line);
        }
        catch (JsonException)
        {
            throw Wrong(line);
        }
    }

    static async Task PostLater(DesktopHost host, double seconds, string name, string? text)
    {
        await Task.Delay(TimeSpan.FromSeconds(seconds));
        host.Post(name, text);
    }

    static FormatException Wrong(string line) => new($"This line of the host's script is none: {line}");
}
