/*
 * Carries the ids of the maps on one page and the page's place in the search; the maps themselves
 * have to be looked up by id.
 */
using System.Text.Json.Serialization;

namespace Mirevo.Client.Lobby;

/// <summary>One page of a search for maps.</summary>
public class WorkshopPageInfo
{
    /// <summary>Maps on all pages.</summary>
    [JsonPropertyName("total")] public int Total { get; set; }

    [JsonPropertyName("list")] public List<int> IdList { get; set; } = [];

    /// <summary>Counts from 1.</summary>
    [JsonPropertyName("pageNum")] public int PageNum { get; set; }

    [JsonPropertyName("pages")] public int Pages { get; set; }
    /// <summary>
    /// Read as sent, not worked out from PageNum and Pages, so whoever builds a page by hand has to
    /// set them to match.
    /// </summary>
    [JsonPropertyName("isFirstPage")] public bool IsFirstPage { get; set; }
    [JsonPropertyName("isLastPage")] public bool IsLastPage { get; set; }
    [JsonPropertyName("hasPreviousPage")] public bool HasPreviousPage { get; set; }
    [JsonPropertyName("hasNextPage")] public bool HasNextPage { get; set; }
}
