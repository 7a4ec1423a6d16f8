using System.Text.Json.Nodes;

namespace Mirevo.Client.Tests.Framework;

/// <summary>Answers what a test wants, and notes what it was asked to do.</summary>
sealed class FakeHost : IHost, IDisposable
{
    readonly IHost? before = HostApi.Host;

    public FakeHost()
    {
        HostApi.Host = this;
        Forget();
    }

    public Dictionary<string, JsonNode?> Answers { get; } = [];

    /// <summary>Calls that fail.</summary>
    public HashSet<string> Refused { get; } = [];

    /// <summary>Each call with its arguments, spaces between them.</summary>
    public List<string> Calls { get; } = [];

    public bool Knows(string name) => !Refused.Contains(name);

    public JsonNode? Call(string name, JsonArray args)
    {
        Calls.Add(string.Join(' ', [name, .. args.Select(arg => $"{arg}")]));
        if (Refused.Contains(name))
            throw new HostCallException($"{name} is refused.");
        return Answers.TryGetValue(name, out var answer) ? answer?.DeepClone() : null;
    }

    public bool TryTake(out HostMessage message)
    {
        message = default;
        return false;
    }

    public void Dispose()
    {
        HostApi.Host = before;
        Forget();
    }

    static void Forget()
    {
        AppUtil.Reset();
        GlobalConfig.ForgetChannel();
    }
}
