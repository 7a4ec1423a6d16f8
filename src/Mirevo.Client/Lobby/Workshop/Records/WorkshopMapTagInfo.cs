using System.Text.Json.Serialization;

namespace Mirevo.Client.Lobby;

public class WorkshopMapTagInfo
{
    /// <summary>The type of the tag that names the map's mode.</summary>
    public const int ModeType = 3;

    [JsonPropertyName("id")] public int Id { get; set; }
    [JsonPropertyName("name")] public string Name { get; set; } = "";
    [JsonPropertyName("type")] public int Type { get; set; }
}
