/*
 * Picks a group of guild tags; CfgDataMgr casts it to int, so the numbers must match PatternType
 * in the table.
 */
namespace Mirevo.Client.Config;

public enum GuildTagType
{
    Logo = 1,
    Tag = 2,
}
