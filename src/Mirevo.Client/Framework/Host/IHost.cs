using System.Text.Json.Nodes;

namespace Mirevo.Client.Framework;

/// <summary>The program around the client: login, payment, sharing and device information.</summary>
public interface IHost
{
    /// <summary>Whether a call can work here, for those that need preparation.</summary>
    bool Knows(string name) => true;

    /// <summary>Main thread only.</summary>
    /// <exception cref="HostCallException">The host doesn't know the call, an argument is wrong, or the call failed.</exception>
    JsonNode? Call(string name, JsonArray args);

    /// <summary>Takes the host's oldest waiting message. The host may post from any thread.</summary>
    bool TryTake(out HostMessage message);
}
