using System.Text.Json.Serialization;

namespace Mirevo.Client.Lobby;

/// <summary>A mode to filter maps by.</summary>
public class WorkshopFilterModeTagData
{
    [JsonPropertyName("id")] public int Id { get; set; }
    [JsonPropertyName("name")] public string Name { get; set; } = "";
}
