using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Typed calls to the host. Without a host they fail like calls that it does not know.</summary>
public static class HostApi
{
    /// <summary>Set by the program before the client starts.</summary>
    public static IHost? Host { get; set; }

    /// <returns>Null when the host answers with nothing.</returns>
    public static string? Text(string name, params ReadOnlySpan<string?> args) => Call<string?>(name, args);

    public static bool Flag(string name, params ReadOnlySpan<string?> args) => Call<bool>(name, args);

    public static float Number(string name, params ReadOnlySpan<string?> args) => Call<float>(name, args);

    public static void Do(string name, params ReadOnlySpan<string?> args) => Call(name, args);

    static T? Call<T>(string name, ReadOnlySpan<string?> args)
    {
        var answer = Call(name, args);
        try
        {
            return answer == null ? default : answer.GetValue<T>();
        }
        catch (Exception exception) when (exception is InvalidOperationException or FormatException)
        {
            throw new HostCallException($"The host answered {name} with {answer}, which is no {typeof(T).Name}.", exception);
        }
    }

    static JsonNode? Call(string name, ReadOnlySpan<string?> args)
    {
        if (Host == null)
            throw new HostCallException($"There is no host to answer {name}.");
        var values = new JsonArray();
        foreach (var arg in args)
            values.Add(arg);
        return Host.Call(name, values);
    }
}
