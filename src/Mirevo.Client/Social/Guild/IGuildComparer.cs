namespace Mirevo.Client.Social;

/// <summary>What the lists of guilds and their players can be sorted by.</summary>
public interface IGuildComparer
{
    string Id { get; }

    string Name { get; }

    string Leader => "";

    int Level => 0;

    int Count => 0;

    uint Rank => 0;

    /// <summary>Activity of this week.</summary>
    int WAU => 0;

    long LoginTime => 0;

    long ApplyTime => 0;

    GUILDROLETYPE Role => GUILDROLETYPE.Roletypenull;

    string Country => "";

    uint Province => 0;
}
