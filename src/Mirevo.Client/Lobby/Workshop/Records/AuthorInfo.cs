/*
 * Carries the author's id, picture address and name from JSON; a property the answer omits stays
 * an empty string.
 */
using System.Text.Json.Serialization;

namespace Mirevo.Client.Lobby;

/// <summary>Who made a map.</summary>
public class AuthorInfo
{
    [JsonPropertyName("playerId")] public string PlayerId { get; set; } = "";
    [JsonPropertyName("headPicUrl")] public string HeadPicUrl { get; set; } = "";
    [JsonPropertyName("nickName")] public string NickName { get; set; } = "";
}
