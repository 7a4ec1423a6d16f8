namespace Mirevo.Client.Social;

/// <summary>Chat channels.</summary>
public enum EChatType
{
    BATTLE_CHAT = 0,
    WATCH_CHAT = 1,
    CAMP_CHAT = 2,
    WORLD_CHAT = 3,
    INVITE_CHAT = 4,
    TEAM_CHAT = 5,
    PERSONAL_CHAT = 6,
    WORKSHOP_CHAT = 7,
    GUILD_CHAT = 8,
    ALL = 9,
}
