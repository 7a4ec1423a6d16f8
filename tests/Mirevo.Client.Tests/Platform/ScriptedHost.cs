using System.Text.Json.Nodes;

namespace Mirevo.Client.Tests.Platform;

/// <summary>A host that writes down what it is asked and answers what the test wants; a call without an answer gives nothing.</summary>
sealed class ScriptedHost : IHost
{
    readonly Queue<HostMessage> messages = [];

    public Dictionary<string, Func<JsonArray, JsonNode?>> Answers { get; } = [];

    /// <summary>Each as name and arguments.</summary>
    public List<string> Calls { get; } = [];

    public string this[string call] { set => Answers[call] = _ => value; }

    public void Post(string name, string? text = null) => messages.Enqueue(new(name, text));

    public void Fail(string call) => Answers[call] = _ => throw new HostCallException("It was told to fail.");

    /// <summary>Arguments of all calls of that name.</summary>
    public List<string> Of(string call) => [.. Calls.Where(made => made.StartsWith(call + "(", StringComparison.Ordinal)).Select(made => made[(call.Length + 1)..^1])];

    public JsonNode? Call(string name, JsonArray args)
    {
        Calls.Add($"{name}({args.ToJsonString()[1..^1]})");
        return Answers.TryGetValue(name, out var answer) ? answer(args) : null;
    }

    public bool TryTake(out HostMessage message) => messages.TryDequeue(out message);
}
