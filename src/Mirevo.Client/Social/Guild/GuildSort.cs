/*
 * Compares two rows of a guild or player list by the chosen column, then by name, then by id.
 */
namespace Mirevo.Client.Social;

public static class GuildSort
{
    /// <summary>Each column has one order: names from A to Z, first applicants first, and the highest first of everything else.</summary>
    public static int Compare(GuildListSortType column, IGuildComparer one, IGuildComparer other)
    {
        // Swapped operands put the highest first: for levels 5 and 3, 3.CompareTo(5) is negative,
        // so 5 leads. A column without a case counts as a tie.
        var order = column switch
        {
            GuildListSortType.Leader or GuildListSortType.Inviter =>
                string.Compare(one.Leader, other.Leader, StringComparison.CurrentCulture),
            GuildListSortType.Level => other.Level.CompareTo(one.Level),
            GuildListSortType.Count => other.Count.CompareTo(one.Count),
            GuildListSortType.Rank => other.Rank.CompareTo(one.Rank),
            GuildListSortType.WAU => other.WAU.CompareTo(one.WAU),
            GuildListSortType.LoginTime => other.LoginTime.CompareTo(one.LoginTime),
            GuildListSortType.ApplyTime => one.ApplyTime.CompareTo(other.ApplyTime),
            GuildListSortType.Role => ((int)other.Role).CompareTo((int)one.Role),
            _ => 0,
        };
        if (order == 0)
            order = string.Compare(one.Name, other.Name, StringComparison.CurrentCulture);
        // The ordinal id settles equal names, so rows with different ids never compare as equal
        // and keep a stable order.
        return order != 0 ? order : string.CompareOrdinal(one.Id, other.Id);
    }
}
