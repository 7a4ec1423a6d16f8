using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Mirevo.Client.App;

namespace Mirevo.Desktop;

/// <summary>
/// What the client calls by name, and the messages that go back to it. The areas of the host (accounts, payment, sharing …) add their
/// calls when they are made.
/// </summary>
/// <param name="log">Gets names and lengths only: arguments and answers hold login data.</param>
sealed class DesktopHost(Action<string> log) : IHost
{
    readonly Dictionary<string, Delegate> calls = [];
    readonly Dictionary<string, JsonNode?> replaced = [];
    readonly ConcurrentQueue<HostMessage> messages = [];
    bool hasReceiver;

    public IReadOnlyCollection<string> Calls => calls.Keys;

    /// <param name="handler">Its parameters say what the call takes: numbers, truth values, texts and lists of texts.</param>
    public void On(string name, Delegate handler) => calls.Add(name, handler);

    /// <summary>Gives this answer from now on, whatever the arguments.</summary>
    public void Replace(string name, JsonNode? answer) => replaced[name] = answer;

    /// <summary>Any thread. The client gets it at the start of one of its next frames.</summary>
    public void Post(string name, string? text = null)
    {
        log($"-> {name} ({text?.Length ?? 0})");
        messages.Enqueue(new HostMessage(name, text));
    }

    /// <summary>From now on somebody takes the messages; those before have waited.</summary>
    public void Open() => hasReceiver = true;

    public bool TryTake(out HostMessage message)
    {
        message = default;
        return hasReceiver && messages.TryDequeue(out message);
    }

    public JsonNode? Call(string name, JsonArray args)
    {
        if (replaced.TryGetValue(name, out var fixedAnswer))
            return fixedAnswer?.DeepClone();
        if (!calls.TryGetValue(name, out var handler))
            throw new HostCallException($"This host has no call {name}.");
        var values = Read(name, handler.Method.GetParameters(), args);
        try
        {
            var answer = handler.Method.Invoke(handler.Target, BindingFlags.DoNotWrapExceptions, null, values, null);
            return answer == null ? null : JsonSerializer.SerializeToNode(answer, answer.GetType());
        }
        catch (Exception fault) when (fault is not HostCallException)
        {
            log($"{name} failed: {fault.Message}");
            throw new HostCallException($"{name} failed: {fault.Message}", fault);
        }
    }

    static object?[] Read(string name, ParameterInfo[] parameters, JsonArray args)
    {
        if (args.Count != parameters.Length)
            throw new HostCallException($"{name} takes {parameters.Length} arguments, not {args.Count}.");
        try
        {
            return [.. parameters.Select((parameter, i) => args[i].Deserialize(parameter.ParameterType))];
        }
        catch (JsonException fault)
        {
            throw new HostCallException($"An argument of {name} is of the wrong kind.", fault);
        }
    }
}
