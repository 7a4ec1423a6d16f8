using System.Text.Json.Serialization;

namespace Mirevo.Client.Lobby;

/// <summary>A player's map as the catalogue sends it. <see cref="WorkshopMapBaseData"/> is what the client keeps.</summary>
public class WorkshopMapBaseInfo
{
    [JsonPropertyName("id")] public int Id { get; set; }

    /// <summary>A number such as "1.2".</summary>
    [JsonPropertyName("version")] public string Version { get; set; } = "";

    /// <summary>A text key if <see cref="LangType"/> says so.</summary>
    [JsonPropertyName("name")] public string Name { get; set; } = "";

    /// <summary>1 if published.</summary>
    [JsonPropertyName("online")] public int Online { get; set; }

    /// <summary>A <see cref="TagType"/>, or 0.</summary>
    [JsonPropertyName("popular")] public int Poular { get; set; }

    [JsonPropertyName("langType")] public int LangType { get; set; }

    /// <summary>1 if it can be played.</summary>
    [JsonPropertyName("open")] public int Open { get; set; }

    /// <summary>A full address or a path on the content network.</summary>
    [JsonPropertyName("coverUrl")] public string CoverUrl { get; set; } = "";

    /// <summary>Players at the moment.</summary>
    [JsonPropertyName("currentNum")] public int CurrentNum { get; set; }

    /// <summary>Players who have it among their favourites.</summary>
    [JsonPropertyName("collectionNum")] public int CollectionNum { get; set; }

    [JsonPropertyName("reviewTime")] public long ReviewTime { get; set; }
    [JsonPropertyName("updatedTime")] public long UpdatedTime { get; set; }

    /// <summary>Tenths of a star.</summary>
    [JsonPropertyName("score")] public int Score { get; set; }

    [JsonPropertyName("tagList")] public List<WorkshopMapTagInfo> TagList { get; set; } = [];
    [JsonPropertyName("subList")] public List<SubModeInfo> SubList { get; set; } = [];
}
