/*
 * Defines the messages that CEventManager delivers by type: a handler registered for one of these
 * structs receives only that one. As structs, they reach handlers of their own type without
 * boxing. Those without fields merely signal that something happened, so their handlers must get
 * any details elsewhere.
 */
namespace Mirevo.Client.Framework;

/// <summary>The events of the event bus. All of them are about guilds.</summary>
public static class CEvent
{
    public readonly record struct GuildDismissEvent : IEvent;

    public readonly record struct GuildSetRole : IEvent;

    public readonly record struct GuildChat(ChatMsgData msg) : IEvent;

    /// <summary>The player has joined another guild.</summary>
    public readonly record struct GuildChange(bool isAutoJoin) : IEvent;

    public readonly record struct GuildKickoff : IEvent;

    /// <summary>The player has left the guild.</summary>
    public readonly record struct GuildExit : IEvent;

    /// <summary>
    /// Doesn't tell which members changed, unlike GuildMemberRoleChange, which brings a list.
    /// </summary>
    public readonly record struct GuildMemberChange : IEvent;

    public readonly record struct GuildInfoChanged : IEvent;

    /// <summary>
    /// The handlers share this one list: if one changes it, those in later slots see the change.
    /// </summary>
    public readonly record struct GuildMemberRoleChange(List<GuildPlayerRole> changedMembers) : IEvent;

    public readonly record struct GuildLogChanged : IEvent;

    public readonly record struct GuildLookOhterInfo(CGuild.Brief brief, bool isInvite) : IEvent;

    /// <summary>
    /// The list is shared by the handlers, so treat it as read-only.
    /// </summary>
    public readonly record struct GuildSearchResult(List<CGuild.Brief> guildBriefs) : IEvent;

    public readonly record struct GuildListRefresh(GuildAttachTitleType listType) : IEvent;

    public readonly record struct GuildSelectPlayer(PlayerInfo playerInfo) : IEvent;

    public readonly record struct GuildLookPlayerDetailInfo(PlayerInfo playerInfo) : IEvent;

    /// <summary>The minimum rank to join.</summary>
    public readonly record struct SelectLimitCup(uint cupId) : IEvent;

    public readonly record struct GuildChangeCountry(CountryData countryData) : IEvent;

    /// <summary>
    /// Copying the event doesn't copy the list, so a handler that keeps the tags should take its
    /// own copy.
    /// </summary>
    public readonly record struct GuildChangeTags(List<int> tags) : IEvent;

    public readonly record struct GuildLogoChanged(int logoId) : IEvent;

    public readonly record struct GuildSelectListViewItem(UIGuildListItemBase item) : IEvent;

    public readonly record struct GuildApplySucceed : IEvent;
}
