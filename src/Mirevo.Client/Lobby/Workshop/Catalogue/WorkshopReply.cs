using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.Lobby;

/// <summary>An answer of the catalogue. What isn't as expected counts as a refusal.</summary>
/// <param name="Code">"200" for success.</param>
/// <param name="Message">Why not, for the log.</param>
public sealed record WorkshopReply(string Code, string Message, JsonNode? Data)
{
    const string Done = "200", Unreadable = "1";

    static readonly JsonSerializerOptions _settings = new(JsonSerializerDefaults.Web);

    public bool IsDone => Code == Done;

    public static WorkshopReply Read(string text)
    {
        try
        {
            var reply = JsonNode.Parse(text)!.AsObject();
            return new WorkshopReply(reply["code"]?.ToString() ?? "", reply["message"]?.ToString() ?? "", reply["data"]);
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or ArgumentException or NullReferenceException)
        {
            return new WorkshopReply(Unreadable, "the answer is no JSON object: " + fault.Message, null);
        }
    }

    /// <summary>What a text's address answers; null if it has none.</summary>
    public static string? ReadContent(string text)
    {
        try
        {
            return JsonNode.Parse(text)?["content"]?.ToString();
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    /// <param name="member">Of the data; empty for all of it.</param>
    /// <param name="fault">Why it can't be read; null if it just isn't there.</param>
    public T? Get<T>(string member, out string? fault) where T : class
    {
        fault = null;
        try
        {
            var part = member == "" ? Data : Data?[member];
            if (part != null)
                DropNulls(part);
            return part?.Deserialize<T>(_settings);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or ArgumentException)
        {
            fault = exception.Message;
            return null;
        }
    }

    /// <summary>So that records keep what they have from the start in place of a null.</summary>
    static void DropNulls(JsonNode node)
    {
        if (node is JsonObject members)
        {
            foreach (var name in members.Where(member => member.Value == null).Select(member => member.Key).ToList())
                members.Remove(name);
            foreach (var (_, value) in members)
                DropNulls(value!);
        }
        else if (node is JsonArray entries)
        {
            for (var i = entries.Count - 1; i >= 0; i--)
                if (entries[i] is { } entry)
                    DropNulls(entry);
                else
                    entries.RemoveAt(i);
        }
    }
}
