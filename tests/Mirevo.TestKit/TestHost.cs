using System.Text.Json.Nodes;

namespace Mirevo.TestKit;

/// <summary>
/// The program around the client, for as long as the test wants it. It writes down what it is asked and answers what the test has told
/// it; a call without an answer gives nothing.
/// </summary>
public sealed class TestHost : IHost, IDisposable
{
    readonly IHost? _before = HostApi.Host;
    readonly Queue<HostMessage> _messages = [];
    readonly HashSet<string> _failing = [];

    public TestHost()
    {
        HostApi.Host = this;
        Forget();
    }

    public Dictionary<string, Func<JsonArray, JsonNode?>> Answers { get; } = [];

    /// <summary>Each as name and arguments.</summary>
    public List<string> Calls { get; } = [];

    public string this[string call] { set => Answers[call] = _ => value; }

    public void Post(string name, string? text = null) => _messages.Enqueue(new(name, text));

    public void Fail(string call)
    {
        _failing.Add(call);
        Answers[call] = _ => throw new HostCallException("It was told to fail.");
    }

    public bool Knows(string name) => !_failing.Contains(name);

    /// <summary>Arguments of all calls of that name.</summary>
    public List<string> Of(string call) =>
        [.. Calls.Where(made => made.StartsWith(call + "(", StringComparison.Ordinal)).Select(made => made[(call.Length + 1)..^1])];

    public JsonNode? Call(string name, JsonArray args)
    {
        Calls.Add($"{name}({args.ToJsonString()[1..^1]})");
        return Answers.TryGetValue(name, out var answer) ? answer(args) : null;
    }

    public bool TryTake(out HostMessage message) => _messages.TryDequeue(out message);

    public void Dispose()
    {
        HostApi.Host = _before;
        Forget();
    }

    /// <summary>The client remembers what its host has said about itself.</summary>
    static void Forget()
    {
        AppUtil.Reset();
        GlobalConfig.ForgetChannel();
    }
}
