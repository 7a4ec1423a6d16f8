/*
 * Adds to the list entry what a map's own page needs, so one JSON object fills the inherited
 * properties and these. Texts arrive as addresses and have to be fetched separately. A property
 * missing from the JSON keeps its default, but an explicit null replaces it.
 */
using System.Text.Json.Serialization;

namespace Mirevo.Client.Lobby;

/// <summary>Everything the catalogue knows about a map.</summary>
public class WorkshopMapDetailInfo : WorkshopMapBaseInfo
{
    /// <summary>1 if withdrawn.</summary>
    [JsonPropertyName("deleted")] public int Deleted { get; set; }

    [JsonPropertyName("createTime")] public long CreateTime { get; set; }
    /// <summary>
    /// Separate from the inherited UpdatedTime, which is read from "updatedTime"; the two names
    /// differ by one letter.
    /// </summary>
    [JsonPropertyName("updateTime")] public long UpdateTime { get; set; }
    [JsonPropertyName("onlineTime")] public long OnlineTime { get; set; }

    /// <summary>Shown while a match loads.</summary>
    [JsonPropertyName("loadingUrl")] public string LoadingUrl { get; set; } = "";

    [JsonPropertyName("introUrlList")] public List<string> IntroUrlList { get; set; } = [];

    /// <summary>Address of the text.</summary>
    [JsonPropertyName("introContent")] public string IntroContent { get; set; } = "";

    /// <inheritdoc cref="IntroContent"/>
    [JsonPropertyName("updateLog")] public string UpdateLog { get; set; } = "";

    [JsonPropertyName("authorPlayerId")] public string AuthorPlayerId { get; set; } = "";
    [JsonPropertyName("goodNum")] public int GoodNum { get; set; }
    [JsonPropertyName("badNum")] public int BadNum { get; set; }
    [JsonPropertyName("authorInfo")] public AuthorInfo AuthorData { get; set; } = new();
}
