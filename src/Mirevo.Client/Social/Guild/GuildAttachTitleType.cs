namespace Mirevo.Client.Social;

/// <summary>The lists of the guild windows.</summary>
public enum GuildAttachTitleType
{
    GuildRecommend = 0,
    GuildInvite = 1,
    GuildMember = 2,
    GuildApply = 3,
    GuildPlayerInvite = 4,
}
