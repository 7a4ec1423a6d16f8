using System.Text.Json.Nodes;

namespace Mirevo.Desktop.Tests.Net;

/// <summary>A host that takes every call and has nothing to say.</summary>
sealed class SilentHost : IHost
{
    public JsonNode? Call(string name, JsonArray args) => null;

    public bool TryTake(out HostMessage message)
    {
        message = default;
        return false;
    }
}
