namespace Mirevo.Client.Social;

/// <summary>A column of a list.</summary>
public enum GuildListSortType
{
    Name = 0,
    Leader = 1,
    Inviter = 2,
    Level = 3,
    Count = 4,
    Rank = 5,
    WAU = 6,
    LoginTime = 7,
    ApplyTime = 8,
    Role = 9,
}
