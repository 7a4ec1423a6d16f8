using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>All that the client knows of the program around it: login, payment, sharing, facts about the device.</summary>
public interface IHost
{
    /// <summary>Main thread only.</summary>
    /// <exception cref="HostCallException">The host has no such call, an argument is wrong, or the call failed.</exception>
    JsonNode? Call(string name, JsonArray args);

    /// <summary>What the host has to say, oldest first. Any of its threads may post.</summary>
    bool TryTake(out HostMessage message);
}
