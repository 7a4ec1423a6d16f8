using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.Framework;

/// <summary>Typed calls to the host, by the names of <see cref="HostCalls"/>. Without a host every call throws.</summary>
public static class HostApi
{
    /// <summary>Set by the program before the client starts.</summary>
    public static IHost? Host { get; set; }

    /// <returns>Null when the host answers with nothing.</returns>
    public static string? Text(string name, params ReadOnlySpan<JsonNode?> args) => Call<string?>(name, args);

    public static bool Flag(string name, params ReadOnlySpan<JsonNode?> args) => Call<bool>(name, args);

    public static float Number(string name, params ReadOnlySpan<JsonNode?> args) => Call<float>(name, args);

    public static int[]? Numbers(string name) => Call<int[]?>(name, []);

    public static void Do(string name, params ReadOnlySpan<JsonNode?> args) => Call(name, args);

    static T? Call<T>(string name, ReadOnlySpan<JsonNode?> args)
    {
        var answer = Call(name, args);
        try
        {
            return answer == null ? default : answer.Deserialize<T>();
        }
        catch (JsonException exception)
        {
            throw new HostCallException($"The host answered {name} with a value that isn't a {typeof(T).Name}.", exception);
        }
    }

    static JsonNode? Call(string name, ReadOnlySpan<JsonNode?> args)
    {
        if (Host == null)
            throw new HostCallException($"No host is set to answer {name}. Set HostApi.Host before the client starts.");
        return Host.Call(name, new JsonArray([.. args]));
    }
}
