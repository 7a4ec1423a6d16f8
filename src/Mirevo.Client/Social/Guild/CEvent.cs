namespace Mirevo.Client.Social;

/// <summary>What happens to the player's guild, or on the way into one.</summary>
public static class CEvent
{
    /// <summary>The player has another guild than before.</summary>
    public readonly record struct GuildChange(bool isAutoJoin) : IEvent;

    /// <summary>The player has left the guild.</summary>
    public readonly record struct GuildExit : IEvent;

    public readonly record struct GuildInfoChanged : IEvent;

    public readonly record struct GuildMemberRoleChange(List<GuildPlayerRole> changedMembers) : IEvent;

    public readonly record struct GuildLogChanged : IEvent;

    public readonly record struct GuildListRefresh(GuildAttachTitleType listType) : IEvent
    {
        /// <summary>The player has asked for others: this is no news of those before.</summary>
        public bool HasOthers { get; init; }
    }

    /// <summary>A guild has taken the player's application.</summary>
    public readonly record struct GuildApplySucceed : IEvent;
}
