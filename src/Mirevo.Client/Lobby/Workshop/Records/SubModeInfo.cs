using System.Text.Json.Serialization;

namespace Mirevo.Client.Lobby;

/// <summary>A variant of a map, with its own rules and ticket.</summary>
public class SubModeInfo
{
    [JsonPropertyName("id")] public int Id { get; set; }
    [JsonPropertyName("name")] public string Name { get; set; } = "";
    [JsonPropertyName("ticketType")] public int TicketType { get; set; }

    /// <summary>Goods id.</summary>
    [JsonPropertyName("ticketId")] public int TicketId { get; set; }

    /// <summary>Tickets for one match; 0 if it is free.</summary>
    [JsonPropertyName("ticketNum")] public int TicketNum { get; set; }

    [JsonPropertyName("rankRewardList")] public List<int> RankRewardList { get; set; } = [];

    /// <summary>The same as the map's.</summary>
    [JsonPropertyName("langType")] public int LangType { get; set; }

    [JsonPropertyName("customGameRule")] public string CustomGameRule { get; set; } = "";

    /// <summary>Whether players can choose it.</summary>
    [JsonPropertyName("showFlag")] public bool ShowFlag { get; set; }

    /// <summary>Its texts are text keys.</summary>
    [JsonIgnore] public bool IsLocalTxt => LangType == (int)MapLangugeType.Key;
}
