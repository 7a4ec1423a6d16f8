/*
 * Kinds of follow page; ChannelFollowConfig pairs one with its address.
 */
namespace Mirevo.Client.Config;

public enum FollowType
{
    Unknow = 0,
    SinaWeibo = 1,
    Facebook = 2,
    Twitter = 3,
    Vk = 4,
    Youtube = 5,
    Parlo = 13,
    Cr = 14,
}
