/*
 * Describes one finer tag as JSON, whose ParentId refers to the entry it belongs below.
 */
using System.Text.Json.Serialization;

namespace Mirevo.Client.Lobby;

/// <summary>A finer filter below a mode.</summary>
public class WorkshopFilterStrategyTagData
{
    [JsonPropertyName("id")] public int Id { get; set; }
    [JsonPropertyName("name")] public string Name { get; set; } = "";
    [JsonPropertyName("parentId")] public int ParentId { get; set; }
}
