using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Desktop;

/// <summary>
/// Dispatches the client's calls by name, and queues messages for it. The parts of the host (accounts, payment, sharing …) register their
/// calls in their constructors.
/// </summary>
/// <param name="log">Receives only names and lengths, because arguments and answers contain login data.</param>
sealed class DesktopHost(Action<string> log) : IHost
{
    readonly Dictionary<string, Delegate> _calls = [];
    readonly Dictionary<string, JsonNode?> _replaced = [];
    readonly ConcurrentQueue<HostMessage> _messages = [];
    bool _hasReceiver;

    public IReadOnlyCollection<string> Calls => _calls.Keys;

    public bool Knows(string name) => _calls.ContainsKey(name) || _replaced.ContainsKey(name);

    /// <param name="handler">Its parameters define the arguments: numbers, booleans, texts and lists of texts.</param>
    public void On(string name, Delegate handler) => _calls.Add(name, handler);

    /// <summary>From now on returns this answer, whatever the arguments.</summary>
    public void Replace(string name, JsonNode? answer) => _replaced[name] = answer;

    /// <summary>Can be called from any thread. The client receives it at the start of a later frame.</summary>
    public void Post(string name, string? text = null)
    {
        log($"-> {name} ({text?.Length ?? 0})");
        _messages.Enqueue(new HostMessage(name, text));
    }

    /// <summary>The client is ready to receive messages. Earlier ones were kept.</summary>
    public void Open() => _hasReceiver = true;

    public bool TryTake(out HostMessage message)
    {
        message = default;
        return _hasReceiver && _messages.TryDequeue(out message);
    }

    public JsonNode? Call(string name, JsonArray args)
    {
        if (_replaced.TryGetValue(name, out var fixedAnswer))
            return fixedAnswer?.DeepClone();
        if (!_calls.TryGetValue(name, out var handler))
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
            throw new HostCallException($"An argument of {name} has the wrong type.", fault);
        }
    }
}
