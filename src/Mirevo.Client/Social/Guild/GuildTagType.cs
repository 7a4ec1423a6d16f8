/*
 * Tells emblems from tags when a default id is looked up.
 */
namespace Mirevo.Client.Social;

public enum GuildTagType
{
    Logo = 1,
    Tag = 2,
}
