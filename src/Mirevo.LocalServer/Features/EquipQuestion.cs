using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mirevo.LocalServer.Features;

/// <summary>The client's question which items suit pieces, or which pieces suit items.</summary>
sealed record EquipQuestion
{
    [JsonPropertyName("chess_list")]
    public uint[]? Pieces { get; init; }

    [JsonPropertyName("equip_list")]
    public uint[]? Items { get; init; }

    /// <summary>Null for a text that isn't one.</summary>
    public static EquipQuestion? Read(string json)
    {
        try
        {
            return JsonSerializer.Deserialize<EquipQuestion>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
